/*
 * Remembers the tilt and height that the part has when enabled, and on each frame compares the
 * present ones with them. Too much tilt for too long, or too deep a fall, breaks the part.
 */
#include "game/modes/tank/player/drive/CheckAngle.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/achievements/AchievementToNotRollOver.h"
#include "runtime/time/Time.h"

// Of the two quaternions that mean one rotation, always the same.
float CheckAngle::Roll() const { return std::sin(DeltaAngle(0, transform.Angle()) / 2 * DegreesToRadians); }

// Enabling again takes new reference values, so a part enabled on a slope is judged from that
// slope.
void CheckAngle::OnEnabled() {
  defaultRotation = Roll();
  defaultPositionY = transform.Position().y;
  secondsTipped = 0;
}

void CheckAngle::OnFrame() {
  // Counts to both sides. From a level start, 40 degrees gives sin 20 = 0.34, which is over 0.3;
  // 30 degrees gives 0.26, which is not.
  bool isTipped = std::fabs(Roll() - defaultRotation) >= angleValueToDeath;
  // One frame back within the limit starts the count again. With a patience of 0 the first tipped
  // frame is enough.
  secondsTipped = isTipped ? secondsTipped + Time::frame : 0;
  bool hasRolled = isTipped && secondsTipped >= patience;
  bool hasFallen = isCheckPosition && transform.Position().y <= defaultPositionY - posValueToDeath;
  Ref<WeaponPart> part = hasRolled || hasFallen ? Get<WeaponPart>() : nullptr;
  // Keeps a part that still lies tipped from being broken again on each later frame.
  if (!part || part->IsDestroyed()) return;
  // The cause is noted before the part breaks, so it is already there for whatever the break sets
  // off. A fall without a roll notes none.
  if (hasRolled && part->GetWeaponSide() == GameSide::Player1 && IsActiveScene(SceneIndex::TankMode)) {
    Logic::Global::StatisticController::Instance().SetLostCause(LostCause::TankRolledOver);
    AchievementToNotRollOver::TankWasRolledOver();
  }
  part->PartDestroyed(false);
}
