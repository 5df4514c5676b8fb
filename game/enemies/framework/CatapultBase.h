#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

class Body;
class SpringJoint;

namespace Logic::Weapon::Catapult {

// Who draws which spoon: the whole crew the only one, or each his own.
ENUM(SpoonCharacterAccordance, OneSpoonMultipleCharacters = 0, MultipleSpoonsMultipleCharacters = 1,
     MultipleSpoonsOneCharacter = 2)

// An arm on a hinge. Its spring swings it forward, and what it throws lies on its seat.
struct Spoon {
  Ref<Transform> arm;
  Ref<Body> body;
  Ref<SpringJoint> spring;
  Ref<Transform> seat;
  Ref<Projectile::BaseProjectile> projectile;  // what is loaded
  bool canShoot = true;                        // neither it nor who serves it is lost
  // In degrees: at rest, and the limits of its hinge.
  float defaultRotation = 0, minRotate = 0, maxRotate = 0;
  float angleToRotate = 0;  // how far it is drawn
};

// A unit that throws with spoons, and its crew. With the last man or the last spoon the unit is lost.
// The object of a spoon has a Body, a HingeJoint with limits, a SpringJoint and a WeaponPart.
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
  // Whatever is loaded falls where it is: nobody has thrown it.
  virtual void FreeLoadedCatapult();

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return weaponCharacters; }
  void LauncherDestroyed(SceneObject& arm) override;
  void CharacterKilled(Character::CharacterBase& character) override;

 protected:
  std::vector<Spoon> spoons;
  SpoonCharacterAccordance accordance = SpoonCharacterAccordance::OneSpoonMultipleCharacters;
  int currentWeaponSpoons = 0;

 private:
  Spoon MakeSpoon(size_t index) const;
  void SettleAccordance();
  static void Release(Spoon& spoon);
};

}  // namespace Logic::Weapon::Catapult
