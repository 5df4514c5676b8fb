#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/modes/tank/enemies/ground/ITankModeGroundUnitMovingLogic.h"

namespace Logic::Weapon {

// A long, low crawler. Each upgrade has its lights in other places.
class EnemyGroundCrawlingTank : public GroundWeaponGeneric,
                                public ITankModeGroundUnitMovingLogicStateMachineInitializer {
 public:
  std::vector<Ref<WeaponPart>> brokeWhenDestroyed;
  std::vector<Ref<SceneObject>> lightsFx;
  Ref<Transform> fxPositionsProvider;  // a child for each upgrade: the place of one light, or the parent of several
  FIELDS(EnemyGroundCrawlingTank, GroundWeaponGeneric, brokeWhenDestroyed, lightsFx, fxPositionsProvider)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void Initialize(TankModeGroundUnitMovingLogic& logic) override;
  Ref<Character::CharacterBase> Char() const { return weaponCharacters.front(); }

 private:
  void PlaceLights();
};

}  // namespace Logic::Weapon
