#pragma once
#include "game/core/values/ExtraValuesCollection.h"
#include "runtime/object/SceneObject.h"

class Image;
class TowerSpecialWeaponData;
namespace Logic::Shield {
class ShieldBase;
}

// The button that sets off one special weapon of the tower, which listens to the events that it raises. Its overlay
// empties while the weapon works and fills while it recharges.
class LevelScene_TowerSpecialControlSlot : public Component {
 public:
  int slotIndex = 0;
  Ref<Image> shieldImage, fillImage;
  FIELDS(LevelScene_TowerSpecialControlSlot, Component, slotIndex, shieldImage, fillImage)

  ExtraValuesCollection CooldownMultipliers;  // on the time of a recharge

  void InitializeSlot();
  void DisableSlot() { object.SetActive(false); }
  void ActivateSlot();
  OPERATIONS(Component, ActivateSlot)
  void DeactivateSlot();
  void ReenableButton();

  void WeaponDestroyed(int weaponIndex);
  void WeaponrepairedHandler(int weaponIndex);
  void EndGame(bool isWin);
  void ContinueGame();
  void TowerShieldDisabled(Ref<Logic::Shield::ShieldBase> shield);

  void OnCreated() override;
  void OnStart() override { InitializeSlot(); }
  void OnDestroyed() override;

 private:
  Ref<TowerSpecialWeaponData> MountedWeapon() const;
  Routine UseTimer();
  Routine RechargeTimer();
  void GreyOut();

  float activeTime = 0, rechargeTime = 0;
  bool isActive = false;  // working, or recharging
  bool isDestroyed = false, isGameEnded = false;
  RoutineHandle timer;
};
