/*
 * Works the tank's two pedals from the lookout's chosen target and the tank's own headway. Act
 * asks Decide for a pedal at most once every quarter second and hands it to Hold, which turns it
 * into touches. Decide puts a steep tilt first, then a run-up already begun, then the target, then
 * the free road. It reads the lookout's last choice, so the look has to come before Act.
 */
#include "tools/source/player/Driver.h"

#include "game/combat/part/WeaponPart.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "tools/source/player/Hands.h"
#include "tools/source/player/Sight.h"

namespace AutoPlay {

namespace {
constexpr float reactionTime = 0.25f;
constexpr float rammingRange = 24, firingRange = 52, nearestToBoss = 32;
constexpr float longestHalt = 12, charge = 2.5f;
constexpr float steepestTilt = 50;

// In an arena the edge of the screen is a wall.
bool HasRoomBehind() {
  constexpr float brakingWay = 16;
  float x = TankModeLevelLogic::Instance->CurrentPlayerTank->Center().x;
  return Camera::Main()->View().Contains({x - brakingWay, Camera::Main()->View().Center().y});
}
}  // namespace

void Driver::Act(float now) {
  if (now < nextDecision) return;
  nextDecision = now + reactionTime;
  Hold(Decide(now));
}

Driver::Pedal Driver::Decide(float now) {
  const TankModeTankFacade& tank = *TankModeLevelLogic::Instance->CurrentPlayerTank;
  if (DeltaAngle(0, tank.MainCaterpillarPart()->transform.Angle()) > steepestTilt) return Pedal::None;
  if (IsStuck(tank.Center().x, now)) {
    // Within 10 units of the last stuck place the count goes 1, 2, 3, 4 and back to 1; elsewhere
    // it starts at 1. The third time at one place means 3 seconds back, then 5.5 forward.
    runUps = std::abs(tank.Center().x - std::exchange(stuckX, tank.Center().x)) < 10 ? runUps % 4 + 1 : 1;
    backsUntil = now + static_cast<float>(runUps);
    chargesUntil = backsUntil + charge + static_cast<float>(runUps);
  }
  if (now < backsUntil) return Pedal::Back;
  if (now < chargesUntil) return Pedal::Forward;

  const std::optional<Target>& target = lookout.Chosen();
  if (target && !target->isBonus && target->place.x - tank.Center().x < firingRange)
    return Face(*target, target->place.x - tank.Center().x, now);
  roadWasFree = now;
  return Pedal::Forward;
}

Driver::Pedal Driver::Face(const Target& target, float ahead, float now) {
  if (target.isBoss) return ahead < nearestToBoss && HasRoomBehind() ? Pedal::Back : Pedal::None;
  if (target.isUnit && target.isOnGround && ahead < rammingRange) return Pedal::Forward;
  // The charge itself begins with the next decision. Setting roadWasFree anew gives the next halt
  // its full 12 seconds.
  if (now > roadWasFree + longestHalt) {
    chargesUntil = now + charge;
    roadWasFree = now;
  }
  return Pedal::None;
}

bool Driver::IsStuck(float x, float now) {
  constexpr float leastHeadway = 2, seconds = 3;
  // Any other pedal renews the mark below, so a halt never counts as being stuck.
  if (held == Pedal::Forward && x < headwayX + leastHeadway) return now > headwayTime + seconds;
  headwayX = x;
  headwayTime = now;
  return false;
}

// The thumb needs a moment from one pedal to the other.
void Driver::Hold(Pedal pedal) {
  if (pedal == held) return;
  // Letting go takes up this whole call; the next one presses the new pedal.
  if (std::exchange(held, Pedal::None) != Pedal::None) return Input::Release(Hands::PedalThumb);
  Ref<SceneObject> button = Sight::Find(pedal == Pedal::Forward ? "Pedals/Forward" : "Pedals/Back");
  if (!Sight::CanTouch(button)) return;
  Input::Press(Hands::PedalThumb, Sight::PixelOf(*button));
  held = pedal;
}

}  // namespace AutoPlay
