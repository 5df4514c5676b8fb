/*
 * Checks the lob solver by flying its answer: angle and speed from the origin must carry a shot,
 * under gravity of 9.81, through targets above and below.
 */
#include "game/player/tower/weapons/TowerGunnery.h"
#include "gtest/gtest.h"

TEST(TowerGunnery, ALobComesDownOnItsTarget) {
  using namespace Logic::Towers::Gunnery;
  Vector2 highAndNear{20, 18};
  for (Vector2 target : {Vector2{30, 0}, Vector2{50, -12}, Vector2{40, 15}, highAndNear, highAndNear, highAndNear}) {
    float angle = LobAngle({}, target);
    Vector2 velocity = Direction(angle) * LaunchSpeed({}, target, angle);
    float seconds = target.x / velocity.x;
    EXPECT_NEAR(velocity.y * seconds - 9.81f * seconds * seconds / 2, target.y, 0.01f);
  }
}
