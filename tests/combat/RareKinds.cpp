/*
 * Shoots a real ball at units whose parts pass hits on: a group, where one part's hit is dealt to
 * the others too, and a router, which answers for the part of the unit's present form. BareUnit
 * makes a unit without parts, the test adds them with Box, and BringIn then initializes and spawns
 * it. ShootAtTheMiddle therefore comes last.
 */
#include "game/combat/part/GroupWeaponPart.h"
#include "game/combat/part/IGroupPartController.h"
#include "game/combat/part/RouterMixWeaponPart.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"
#include "game/enemies/framework/mixed/FlyWeaponGenericSubmodule.h"
#include "game/enemies/framework/mixed/GroundWeaponGenericSubmodule.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"
#include "tests/combat/CombatTest.h"

namespace {

// Each of its parts suffers what any of them is dealt.
class SharedFateUnit : public Logic::Weapon::SimpleWeaponGeneric, public IGroupPartController {
  FIELDS(SharedFateUnit, SimpleWeaponGeneric)

 public:
  // The struck part is in this loop too and takes its own loss here, which is why the healths stay
  // equal.
  void OnPartHit(WeaponPart&, float hitForce) override {
    for (const auto& part : GetAllBelow<GroupWeaponPart>()) part->GiveDamage(hitForce);
  }
  void OnPartDestroyed(WeaponPart&) override {}
  void OnPartFrozen(WeaponPart&, float) override {}
};

class RareKinds : public CombatTest {
 protected:
  static SceneObject& Box(Ref<Transform> parent, Vector2 place) {
    SceneObject& box = SceneObject::Create("Part", parent);
    box.SetTag("CatapultPart");
    box.SetLayer(Layers::Number("EnemyWeaponLayer"));
    box.transform.SetPosition(place);
    box.Add<BoxCollider>().SetSize({2, 2});
    return box;
  }
  // The side is set and the unit given to its controller here, but nothing is initialized yet, so
  // that a test can still add parts.
  template <class Unit>
  static Unit& BareUnit() {
    SceneObject& object = SceneObject::Create("Unit");
    EnemyWeaponController& controller = object.Add<EnemyWeaponController>();
    controller.weaponSide = GameSide::AI;
    Unit& made = object.Add<Unit>();
    controller.weapon = made;
    return made;
  }
  void BringIn(Component& unit) {
    unit.Get<EnemyWeaponController>()->InitializeWeapon(nullptr, projectiles);
    unit.Get<EnemyWeaponController>()->SpawnWeapon({});
  }
  void ShootAtTheMiddle() {
    Ref<BaseProjectile> ball = Load(ProjectileType::Steel, {-8, 0});
    // Shoot takes an impulse, so the mass is multiplied in to get a speed of 40. From -8 the ball
    // needs about 0.175 seconds to the near side of a box at the origin, well within the wait.
    ball->Shoot({40 * ball->GetBody()->Mass(), 0}, true);
    Wait(0.4f);
  }
};

}  // namespace

TEST_F(RareKinds, APartOfAGroupHandsAShotToItsUnit) {
  auto& unit = BareUnit<SharedFateUnit>();
  auto& struck = Box(unit.transform, {0, 0}).Add<GroupWeaponPart>();
  // At a height of 15 it is out of the ball's way, so it can lose health only through the group.
  auto& far = Box(unit.transform, {0, 15}).Add<GroupWeaponPart>();
  BringIn(unit);
  float whole = far.GetHealth();
  ShootAtTheMiddle();
  EXPECT_LT(far.GetHealth(), whole);
  EXPECT_EQ(struck.GetHealth(), far.GetHealth());
}

TEST_F(RareKinds, ARouterHandsAShotToThePartOfThePresentForm) {
  auto& unit = BareUnit<Logic::Weapon::MixWeaponGeneric>();
  unit.object.Add<Logic::Weapon::UnitGroundMoving>();
  auto& driving = unit.object.Add<Logic::Weapon::GroundWeaponGenericSubmodule>();
  auto& flying = unit.object.Add<Logic::Weapon::FlyWeaponGenericSubmodule>();
  SceneObject& hull = Box(unit.transform, {0, 0});
  auto& router = hull.Add<RouterMixWeaponPart>();
  auto& inTheAir = hull.Add<SimpleWeaponPart>();
  auto& onTheGround = hull.Add<SimpleWeaponPart>();
  // Both lists name the flying form first and the ground form second.
  router.subModulesPart = {inTheAir, onTheGround};
  unit.subControllers = {flying, driving};
  unit.weaponStatus = MixWeaponStatus::Fly;
  unit.weaponParts = {router};
  flying.weaponParts = {inTheAir};
  driving.weaponParts = {onTheGround};
  BringIn(unit);
  unit.ChangeWeaponStatus(MixWeaponStatus::Ground);
  // The large value keeps the ground part from breaking and tells it apart from the flying one: a
  // router still tied to the old form would report the wrong health below.
  onTheGround.SetCurrentHealth(10000);
  float whole = inTheAir.GetHealth();
  ShootAtTheMiddle();
  EXPECT_LT(onTheGround.GetHealth(), 10000);
  EXPECT_EQ(router.GetHealth(), onTheGround.GetHealth());
  EXPECT_EQ(inTheAir.GetHealth(), whole);

  hull.transform.SetParent(nullptr);  // as a wreck, which outlasts its unit
  Destroy(Ref<SceneObject>(unit.object));
  Wait(0.1f);
  // The router outlives its unit here and must answer None instead of asking a unit that is gone.
  EXPECT_EQ(router.GetWeaponSide(), GameSide::None);
}
