/*
 * Builds a unit with two catapult arms and checks that losing one arm, or the character who serves
 * it, disables that arm alone, and that the unit is destroyed once both are out of service. The
 * arms are added before InitializeWeapon and SpawnWeapon, which work on the finished lists.
 * PlayerTest supplies the running level and the projectile pool.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/part/SimpleWeaponPart.h"
#include "game/enemies/framework/CatapultBase.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "tests/player/PlayerTest.h"

using Logic::Character::CharacterBase;

namespace {
// Supplies the hooks that the base class asks for. The empty ones keep shooting and hits out of
// the test; the destruction hook just notes that it was called.
class TwoSpoons : public Logic::Weapon::Catapult::CatapultBase {
  FIELDS(TwoSpoons, CatapultBase)

 public:
  void PartDestroyed(bool) override {}
  void Shoot(int) override {}
  void OnHitPart(WeaponPart&, float) override {}
  void FreeLoadedCatapult() override {}
  void WeaponDestroyed() override { isDestroyed = true; }
  using CatapultBase::canSpoonShoot, CatapultBase::projectiles;

  void AddSpoon() {
    SceneObject& arm = SceneObject::Create("Arm", transform);
    arm.Add<Body>();
    arm.Add<HingeJoint>();
    arm.Add<SpringJoint>();
    arm.Add<SimpleWeaponPart>();
    // Arm, projectile place and character are added together, so one index means the same arm in
    // all three lists.
    catapultSpoons.push_back(arm);
    projectilePositions.push_back(arm.transform);
    weaponCharacters.push_back(
        Copy(Content::LoadTemplate("Characters/CatapultOperator"), transform)->Get<CharacterBase>());
  }
};
}  // namespace

using Spoons = PlayerTest;

TEST_F(Spoons, AreLostOneByOneWithWhoServesThem) {
  SceneObject& object = SceneObject::Create("Unit");
  auto& controller = object.Add<WeaponController>();
  auto& unit = object.Add<TwoSpoons>();
  unit.AddSpoon();
  unit.AddSpoon();
  unit.InitializeWeapon(nullptr, controller);
  unit.SpawnWeapon();
  auto stone = FindAny<Logic::Global::LevelProjectileControll>()->GetProjectileFromPlayerPool();
  stone->SpawnProjectileAtCatapult(GameSide::AI, unit.projectilePositions[1], 1);
  // Puts the stone on the second arm by hand, since Shoot does nothing here.
  unit.projectiles[1] = stone;

  unit.catapultSpoons[1]->Get<WeaponPart>()->PartDestroyed(false);
  EXPECT_TRUE(unit.canSpoonShoot[0]);
  EXPECT_FALSE(unit.canSpoonShoot[1]);
  EXPECT_FALSE(unit.projectiles[1]);
  // A stone dropped by a lost arm belongs to no side any more.
  EXPECT_EQ(stone->Side(), GameSide::None);
  EXPECT_FALSE(unit.weaponCharacters[0]->IsEscaping());
  // The character of the broken arm flees, while the one at the whole arm stays.
  EXPECT_TRUE(unit.weaponCharacters[1]->IsEscaping());

  // The first arm is whole, but useless without its character.
  unit.weaponCharacters[0]->CharacteKilled();
  EXPECT_FALSE(unit.canSpoonShoot[0]);
  // Gives the fleeing character time to leave the unit.
  Wait(3);
  EXPECT_TRUE(unit.IsDestroyed()) << "the other one has jumped off";
}
