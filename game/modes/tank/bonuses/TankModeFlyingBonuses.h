#pragma once
#include <memory>

#include "game/modes/tank/bonuses/TankModeFlyingBonus.h"
#include "runtime/object/SceneObject.h"

// Sends a bird or an air ship across the view now and then, until the finish is near.
class TankModeFlyingBonuses : public std::enable_shared_from_this<TankModeFlyingBonuses> {
 public:
  enum Side { Right = 0, Left = 1 };  // towards which it flies

  TankModeFlyingBonuses();

  void Launch();
  void SpawnBonus(std::optional<BonusType> type);
  std::optional<BonusType> GetBonusType() const;  // by chance, of those that this level may have
  static Vector3 GetSpawnPosition(int side);
  Ref<SceneObject> GetBonusPrefab(BonusType type) const;

 private:
  static Routine SpawnNowAndThen(std::shared_ptr<TankModeFlyingBonuses> bonuses);
  bool IsFinishNear() const;

  Ref<TankModeFlyingBonus> data;
  std::vector<Ref<SceneObject>> bonusesPrefab;  // by kind
  int amountSpawnedBonuses = 0;
};
