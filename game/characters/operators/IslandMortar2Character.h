#pragma once
#include "game/characters/operators/SteerCharacter.h"

class BundleLoadedAnimation;

namespace Logic::Character {

// Loads a mortar from a chest.
class IslandMortar2Character : public SteerCharacter {
 public:
  std::vector<Ref<WeaponPart>> animDependencyParts;  // what he handles: he waits while one is frozen
  FIELDS(IslandMortar2Character, SteerCharacter, animDependencyParts)

  const std::vector<Ref<WeaponPart>>& AnimDependencyParts() const { return animDependencyParts; }
  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  bool CanPlayPreShootAnimation() override;

  void Callback();
  OPERATIONS(SteerCharacter, Callback)

 private:
  void OnAnimatorControllerLoaded(Ref<BundleLoadedAnimation> loader);
};

}  // namespace Logic::Character
