#pragma once
#include "game/player/tower/specials/SpecialWeaponGates.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"

namespace Logic::Towers {

// A slot of the tower for a special weapon, which sleeps behind its gates until the player presses its button.
class TowerSpecialWeaponController : public Component {
 public:
  int specialWeaponSlotIndex = 0;
  Ref<Transform> specialWeaponSlotPosition;
  SpecialWeaponGates weaponGates;
  FIELDS(TowerSpecialWeaponController, Component, specialWeaponSlotIndex, specialWeaponSlotPosition, weaponGates)

  void SpawnCurrentWeapon(int slotIndex, Tower& tower);
  void SpawnBonusLevelWeapon(int slotIndex, Tower& tower, Ref<TowerSpecialWeaponData> data, int upgrade);
  void CancelWeaponPreview(int slotIndex, Tower& tower);
  void OpenGate(int index);
  void CloseGate(int index);
  bool CanGetDamage() const { return !isInvulnerability && weaponGates.DamageCanBypassGates(); }
  bool IsInvulnerability() const { return isInvulnerability; }
  bool IsBarrierActive() const;  // its weapon is the energetic barrier, and that is up

  void OnEnabled() override;
  void OnDisabled() override;

  Ref<TowerSpecialWeapon> relatedWeapon;

 private:
  bool Place(Ref<SceneObject> pattern);
  void OnDowngraded();
  Routine StartOnceOpen();
  void OnMainGatePartRepaired(TowerPart::RepairedEventArgs);
  Routine RehangGate();
  void RepairedHandler(TowerWeapon::RapairedEventArgs) { weaponGates.ResetGatesState(); }
  void OnShieldEnabled(Ref<Shield::ShieldBase> shield);
  void OnShieldDisabled(Ref<Shield::ShieldBase> shield);

  RoutineHandle opening;
  bool isInvulnerability = false;  // under a full shield of the player's
};

}  // namespace Logic::Towers
