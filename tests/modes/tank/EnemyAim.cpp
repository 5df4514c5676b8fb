/*
 * Checks that the target zones of enemies join up outward from the middle, scale with the given
 * factor and give way to the other side where theirs is empty.
 */
#include "game/modes/tank/enemies/TankModeTargetZones.h"
#include "game/modes/tank/enemies/ZoneType.h"
#include "runtime/object/Search.h"
#include "tests/ExpectError.h"
#include "tests/modes/garage/ModeTest.h"

class TargetZones : public ModeTest {};

TEST_F(TargetZones, FollowEachOtherOutwardAndFallBackToTheOtherSide) {
  using enum ZoneType;
  auto& zones = SceneObject::Create("Zones").Add<TankModeTargetZones>();
  zones.zoneRange = {{0, 0.5f}, {-0.5f, 1}, {0, 2}};
  struct Case {
    ZoneType band;
    bool isLeft;
    float scale, outer, inner;
  };
  // One unit of range is 12 wide. Red on the right ends at 6, so yellow runs from there to 18, or
  // from 3.9 to 11.7 at scale 0.65. Red has no width on the left, so its right side is given.
  for (Case c : {Case{Yellow, false, 1, 18, 6},
                 {Yellow, true, 1, -6, 0},
                 {Yellow, false, 0.65f, 11.7f, 3.9f},
                 {Red, true, 0.65f, 6, 0},
                 {Green, true, 1, -6, -6}}) {
    TankModeTargetZones::Zone zone = zones.GetZone(c.band, c.isLeft, c.scale);
    // The left bound holds the outer edge, which on the right side is the larger x.
    EXPECT_NEAR(zone.leftBound.x, c.outer, 1e-4);
    EXPECT_NEAR(zone.rightBound.x, c.inner, 1e-4);
    EXPECT_EQ(zone.leftBound.y, -3.5f);
  }

  zones.zoneRange[0] = {0, 0};
  ExpectError("empty on both sides");
  EXPECT_EQ(zones.GetZone(Red, true, 1).RandomPoint().x, 0);
}
