#pragma once
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Towers {
class TowerWeapon;
}

namespace Logic::Boosters::Implementations::Model {

// A factor on the time that the living weapons of a tower take to reload.
class BoosterImpl_TowerWeaponCooldown : public IBoosterImplementation, public Interfaces::IBoosterActivationCallback {
 public:
  BoosterImpl_TowerWeaponCooldown(int id, std::vector<Ref<Towers::TowerWeapon>> weapons)
      : id(id), weapons(std::move(weapons)) {}

  bool UseSameCooldownScaler = true;
  RangedFloat CooldownScaler = 0.5f;
  EffectsType Effect = EffectsType::None;

  void Activate() override;
  void Dispose() override;

 private:
  int id;
  std::vector<Ref<Towers::TowerWeapon>> weapons;
};

}  // namespace Logic::Boosters::Implementations::Model
