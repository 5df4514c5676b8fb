#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

class SpringJoint;

namespace Logic::Weapon::Hwacha {

// A rack of arrows that one operator sends off all at once, with a spoon on a spring.
class HwachaBase : public WeaponGeneric, public ICharacterInWeapon {
 public:
  Ref<Character::CharacterBase> weaponCharacter;
  Ref<SceneObject> catapultSpoon;
  std::vector<Ref<Transform>> projectilePositions;  // one for each arrow of a volley
  int currentWeaponSpoons = 0;
  float projectileScaleFactor = 1;
  FIELDS(HwachaBase, WeaponGeneric, weaponCharacter, catapultSpoon, projectilePositions, currentWeaponSpoons,
         projectileScaleFactor)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override;
  void CharacterKilled(Character::CharacterBase& character) override;

  virtual void Shoot(int spoonIndex) = 0;
  virtual void FreeLoadedCatapult() = 0;
  virtual void SpoonDestroyed(SceneObject& spoon);

 protected:
  static constexpr float noAim = -1;
  ExtraValuesCollection* InternalDamageMultipliers() override { return &volleyMultipliers; }

  Ref<SpringJoint> catapultSpoonSpring;
  std::vector<Ref<Projectile::BaseProjectile>> projectiles;
  float angleToRotateSpoon = noAim;  // of the rack
  int currentWeaponCharacters = 0;

 private:
  ExtraValuesCollection volleyMultipliers;
  mutable std::vector<Ref<Character::CharacterBase>> crew;
};

}  // namespace Logic::Weapon::Hwacha
