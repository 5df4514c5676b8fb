/*
 * Tries two props of a level on bare objects: a charge that explodes without its contacts
 * detector, and a body that is driven along a path and reports its arrival.
 */
#include "game/level/objects/Explosive.h"
#include "game/level/paths/FollowTweenPathByPhysics.h"
#include "tests/ExpectError.h"
#include "tests/combat/CombatTest.h"

namespace {

class Props : public CombatTest {};

// Counts the arrivals that the follower reports, and offers its own object as the one to be moved.
class PathRider : public Component, public Logic::Additional::IFollowTweenPathBase {
  FIELDS(PathRider, Component)

 public:
  Ref<SceneObject> GetContainer() override { return object; }
  void OnTweenPathCompleted() override { arrivals++; }

  int arrivals = 0;
};

}  // namespace

TEST_F(Props, AChargeWithoutADetectorStillGoesOff) {
  ExpectError("Contacts detector not found");
  auto& charge = SceneObject::Create("Charge").Add<Logic::Additional::Explosive>();
  charge.InitExplosive(nullptr, GameSide::AI);
  charge.Explode(true, 1, -1);
  Wait(0.2f);
  EXPECT_FALSE(charge.object.IsActive());
}

TEST_F(Props, APathIsFollowedToItsEndUnlessItIsStoppedBeforeItsStart) {
  SceneObject& object = SceneObject::Create("Rider");
  Body& body = object.Add<Body>();
  PathRider& rider = object.Add<PathRider>();
  auto& follower = object.Add<Logic::Additional::FollowTweenPathByPhysics>();
  follower.SetBaseController(rider);
  // The path is 10 units long, so at speed 20 a ride takes half a second. Each Wait(1) outlasts
  // it, and 0 arrivals after the first can only come from StopMoving.
  follower.SetPath({{0, 10, 0}, {10, 10, 0}}).SetSpeed(20).SetBodyType(BodyKind::Kinematic);
  follower.StartMoving(body, 1);
  follower.StopMoving();
  Wait(1);
  EXPECT_EQ(rider.arrivals, 0);

  // Path, speed and controller survive the stop, so a new start needs nothing but the body.
  follower.StartMoving(body, 1);
  Wait(1);
  EXPECT_EQ(rider.arrivals, 1);
  EXPECT_NEAR(object.transform.Position().x, 10, 0.01);
}
