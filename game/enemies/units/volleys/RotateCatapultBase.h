#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

class Animator;

namespace Logic::Weapon::Rotate {

// A catapult whose spoons sit on a wheel, which the Animator of its own object turns. It stands as long as it has a
// spoon and a man.
class RotateCatapultBase : public WeaponGeneric, public ICharacterInWeapon {
 public:
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;  // by spoon; the first one leads
  std::vector<Ref<SceneObject>> launchers;
  float projectileScaleFactor = 1;
  std::vector<Ref<Transform>> projectilePositions;
  FIELDS(RotateCatapultBase, WeaponGeneric, weaponCharacters, launchers, projectileScaleFactor, projectilePositions)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject& launcher) override;
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return weaponCharacters; }
  void CharacterKilled(Character::CharacterBase& character) override;
  void FreeLoadedCatapult(int launcherIndex);  // -1: all

 protected:
  ExtraValuesCollection* InternalDamageMultipliers() override { return &turnMultipliers; }
  void SetLaunchersKind(BodyKind kind);

  Ref<Animator> animatorController;
  std::vector<Ref<Projectile::BaseProjectile>> loadedProjectiles;
  std::vector<bool> isLauncherEnabled;
  int launcherCount = 0, characterCount = 0;

 private:
  ExtraValuesCollection turnMultipliers;
};

}  // namespace Logic::Weapon::Rotate
