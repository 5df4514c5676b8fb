#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

class SpringJoint;

namespace Logic::Weapon::Catapult {

// Who draws which spoon: the whole crew the only one, or each his own.
ENUM(SpoonCharacterAccordance, OneSpoonMultipleCharacters = 0, MultipleSpoonsMultipleCharacters = 1,
     MultipleSpoonsOneCharacter = 2)

// A unit that throws with spoons, and its crew. With the last man or the last spoon the unit is lost.
// The object of a spoon has a Body, a HingeJoint with limits, a SpringJoint that swings it forward, and a WeaponPart.
class CatapultBase : public WeaponGeneric, public ICharacterInWeapon {
 public:
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;  // all below it, unless content names them
  std::vector<Ref<SceneObject>> catapultSpoons;
  std::vector<Ref<Transform>> projectilePositions;  // the seats, one a spoon
  float projectileScaleFactor = 1;                  // of what it throws, and of the throw
  float weaponShootSpeedMultiplier = 1;
  FIELDS(CatapultBase, WeaponGeneric, weaponCharacters, catapultSpoons, projectilePositions, projectileScaleFactor,
         weaponShootSpeedMultiplier)

  virtual void Shoot(int spoonIndex) = 0;
  virtual void FreeLoadedCatapult() = 0;  // whatever is loaded falls where it is

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return weaponCharacters; }
  void LauncherDestroyed(SceneObject& spoon) override;
  void CharacterKilled(Character::CharacterBase& character) override;

 protected:
  int SpoonCount() const { return static_cast<int>(canSpoonShoot.size()); }
  Ref<Body> SpoonBody(int index) const;
  void SetSpoonsMass(float mass);
  Ref<Character::CharacterBase> Operator(int index) const;  // may be missing

  // By spoon
  std::vector<Ref<SpringJoint>> catapultSpoonSprings;
  std::vector<Ref<Projectile::BaseProjectile>> projectiles;                 // what is loaded
  std::vector<bool> canSpoonShoot;                                          // neither it nor who serves it is lost
  std::vector<float> spoonDefaultRotation, minSpoonRotate, maxSpoonRotate;  // at rest, and the limits of its hinge
  std::vector<float> angleToRotateSpoon;                                    // how far it is drawn

  SpoonCharacterAccordance accordance = SpoonCharacterAccordance::OneSpoonMultipleCharacters;
  int currentWeaponCharacters = 0, currentWeaponSpoons = 0;

 private:
  void MeasureSpoon(const SceneObject& spoon);
  void SettleAccordance();
};

}  // namespace Logic::Weapon::Catapult
