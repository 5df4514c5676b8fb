/*
 * Lets guided shots fly in simulated physics and checks where they end. A homing shot must turn
 * without changing its speed, a curved flight must end where a destroyed target last stood, and a
 * broken chain link must get back its joint and its mass. The tests let time pass with Wait and
 * then read the bodies, so the lengths of the waits are part of what they check.
 */
#include "game/combat/homing/ExBezierHomingProjectile.h"
#include "game/combat/homing/HomingProjectile.h"
#include "game/combat/special/ChainPartProjectile.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "tests/combat/CombatTest.h"

namespace {
using Guided = CombatTest;

TEST_F(Guided, AFastShotBendsToThePartInItsConeAndKeepsItsSpeed) {
  struct Case {
    float speed, partHeight;
    bool bends;
  };
  // The unit stands 55 ahead of the stone, so a part 6 up lies about 6 degrees off the line of
  // flight and one 16 up about 16. Only the fast shot at the lower part may bend.
  for (auto [speed, partHeight, bends] : {Case{60, 6, true}, {25, 6, false}, {60, 16, false}}) {
    InfoGameplayController::instance->enemys = {MakeUnit({{35, partHeight}})->Get<EnemyWeaponController>()};
    Ref<BaseProjectile> stone = Load(ProjectileType::Stone, {-20, 0});
    stone->object.Add<Logic::Projectile::Extensions::HomingProjectile>();
    stone->Shoot({speed * stone->GetBody()->Mass(), 0}, false);
    Wait(0.3f);
    EXPECT_EQ(stone->GetBody()->Velocity().y > 1, bends) << speed << " " << partHeight;
    EXPECT_NEAR(stone->GetBody()->Velocity().Length(), speed, 0.5);
    Destroy(Ref(stone->object));
    Wait(0.05f);
  }
}

TEST_F(Guided, ABowEndsWhereItsTargetWasSeenLast) {
  SceneObject &ball = SceneObject::Create("Ball"), &target = SceneObject::Create("Target");
  ball.Add<Body>();
  target.transform.SetPosition({40, 0});
  auto& mover = ball.Add<Logic::Projectile::Extensions::ExBezierHomingProjectile>();
  mover.TargetProvider = target.transform;
  int arrivals = 0;
  mover.ArrivedDestinationPoint.Add(Ref(mover), [&](auto&) { arrivals++; });
  mover.Fly();
  Wait(0.5f);
  EXPECT_NEAR(ball.transform.Position().y, 8, 1);
  // This place holds for just 0.1 seconds before the target is destroyed, so the flight must
  // remember it and not {40, 0}.
  target.transform.SetPosition({30, -5});
  Wait(0.1f);
  Destroy(Ref(target));
  Wait(1);
  EXPECT_EQ(arrivals, 1);
  EXPECT_LT(Distance(ball.Get<Body>()->Position(), {30, -5}), 0.01);
}

TEST_F(Guided, ABrokenLinkIsWholeAgainAndUndoesOnlyItsOwnSlowMotion) {
  SceneObject& shot = SceneObject::Create("Shot");
  SceneObject& object = SceneObject::Create("Link", shot.transform);
  Body& body = object.Add<Body>();
  body.SetMass(4);
  object.Add<HingeJoint>().SetConnectedBody(shot.Add<Body>());
  auto& link = object.Add<ChainPartProjectile>();
  link.InitPart();
  Destroy(Ref<Component>(object.Get<HingeJoint>()));
  Wait(0.1f);
  EXPECT_FALSE(object.transform.Parent());
  link.ResetPart();
  EXPECT_EQ(object.Get<HingeJoint>()->ConnectedBody(), shot.Get<Body>());

  for (BodyKind kind : {BodyKind::Dynamic, BodyKind::Kinematic}) {
    body.SetKind(kind);
    Time::scale = 0.5f;
    InitController::instance->isSlowmotionActive = true;
    EventManager::slowMotionStarted();
    // At half speed the mass of 4 becomes 2 for a dynamic body only. The end must not double the
    // mass of the kinematic one, which was never halved.
    EXPECT_EQ(body.Mass(), kind == BodyKind::Dynamic ? 2 : 4);
    Time::scale = 1;
    EventManager::slowMotionEnded();
    EXPECT_EQ(body.Mass(), 4);
  }
}
}  // namespace
