#pragma once
#include "game/player/tower/weapons/TowerWeapon.h"

class TowerSpecialWeaponData;

namespace Logic::Towers {

// A slot of the tower for a special weapon.
// Least form: what the tower calls, still abstract.
class TowerSpecialWeaponController : public Component {
  FIELDS(TowerSpecialWeaponController, Component)

 public:
  virtual void SpawnCurrentWeapon(int slotIndex, Tower& tower) = 0;
  virtual void SpawnBonusLevelWeapon(int slotIndex, Tower& tower, Ref<TowerSpecialWeaponData> data, int upgrade) = 0;
  virtual void CancelWeaponPreview(int slotIndex, Tower& tower) = 0;
  virtual bool IsBarrierActive() const = 0;  // its weapon is the energetic barrier, and that is up

  Ref<TowerWeapon> relatedWeapon;
};

}  // namespace Logic::Towers
