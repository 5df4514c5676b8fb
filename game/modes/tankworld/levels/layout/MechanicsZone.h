#pragma once
#include "game/modes/tankworld/models/TankModeAdditionalMechanicModel.h"

// One trap or device that a level is to get.
struct TankModeAdditionalMechanicInstance {
  Ref<TankModeAdditionalMechanicModel> MechanicModel;
  int Upgrade;       // counted from 0
  int Order = -999;  // in blocks from the middle of its zone, once that is chosen

  TankModeAdditionalMechanicInstance(Ref<TankModeAdditionalMechanicModel> model, int upgrade)
      : MechanicModel(model), Upgrade(std::min(upgrade, model->MaxAmountUpgrade())) {}
};

// A cluster of traps on the blocks around a middle one, no two on the same.
class MechanicsZone {
 public:
  using Mechanics = std::vector<TankModeAdditionalMechanicInstance>;

  explicit MechanicsZone(int index) : index(index) {}
  int Index() const { return index; }

  void AddLeftSideMechanic(const TankModeAdditionalMechanicInstance& instance) { leftMechanics.push_back(instance); }
  void AddRightSideMechanic(const TankModeAdditionalMechanicInstance& instance) { rightMechanics.push_back(instance); }
  void CalculateOrders();

  // Once the orders are calculated
  const Mechanics& MechanicsToSpawn() const { return mechanics; }  // from left to right
  int MinOffset() const { return leftMechanics.empty() ? 0 : leftMechanics.front().Order; }
  int MaxOffset() const { return rightMechanics.empty() ? 0 : rightMechanics.back().Order; }

  static void SelectOrder(Mechanics& side, bool& isCentreTaken);
  static const TankModeAdditionalMechanicInstance* GetMechanicByOrder(const Mechanics& side, int order);

 private:
  int index;
  Mechanics mechanics, leftMechanics, rightMechanics;
};
