#pragma once
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/player/tower/weapons/TowerWeapon.h"

namespace Logic::Boosters::Implementations::Model {

// Brings back weapons of the tower, and shows the blocks that come back with them.
class BoosterImpl_ReviveTowerWeapon : public BoosterImpl_HealAlive {
 public:
  explicit BoosterImpl_ReviveTowerWeapon(const std::vector<Ref<Towers::TowerWeapon>>& weapons);
  ~BoosterImpl_ReviveTowerWeapon() override;

  EffectsType EffectForTowerPart = EffectsType::None;

 private:
  void OnRepaired(Towers::TowerWeapon::RapairedEventArgs repair);

  std::vector<Ref<Towers::TowerWeapon>> weapons;
};

}  // namespace Logic::Boosters::Implementations::Model
