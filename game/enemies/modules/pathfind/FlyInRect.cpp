/*
 * Moves its object a little each frame towards a random point of AllowedRect, then draws another.
 * StartFlying sets isMoving and starts the Movement routine, which runs until that flag is
 * cleared.
 */
#include "game/enemies/modules/pathfind/FlyInRect.h"

#include "game/level/LevelView.h"
#include "runtime/math/Random.h"

namespace Logic::Pathfind {

void FlyInRect::StartFlying(int, int) {
  // The exchange lets the conversion happen once; a second one would take world coordinates for
  // shares of the view.
  if (AutoInitRect && !std::exchange(rectInitialized, true)) FitRectToView();
  isMoving = true;
  // Two routines at once would both move the object.
  mover.Stop();
  mover = StartRoutine(Movement());
}

void FlyInRect::FitRectToView() {
  AllowedRect = Rect::Between(LevelView::ToWorld(AllowedRect.Min()), LevelView::ToWorld(AllowedRect.Max()));
}

void FlyInRect::OnEnabled() {
  // OnDisabled stops the routine but leaves the flag, so an interrupted flight goes on here.
  if (isMoving) mover = StartRoutine(Movement());
}

Routine FlyInRect::Movement() {
  while (isMoving) {
    Vector2 destination = AllowedRect.Min() + Vector2{Random::Shared().Range(0.0f, AllowedRect.width),
                                                      Random::Shared().Range(0.0f, AllowedRect.height)};
    bool hasFlown = false;
    while (isMoving && Distance(Vector2(transform.Position()), destination) > DestinationReachedRange) {
      SteerTo(destination);
      hasFlown = true;
      co_await NextFrame();
    }
    OnDestinationAchieved();
    if (!hasFlown) co_await NextFrame();  // in a tiny rectangle every point is within reach
  }
}

void FlyInRect::SteerTo(Vector2 destination) {
  Vector2 wanted = (destination - Vector2(transform.Position())).Normalized() * flySpeed;
  // The velocity changes by at most flySpeed in a second, so a standstill takes one second to
  // overcome and a full reversal two.
  currentSpeed = MoveTowards(currentSpeed, wanted, flySpeed * Time::frame);
  transform.SetPosition(transform.Position() + Vector3(currentSpeed * Time::frame));
}

}  // namespace Logic::Pathfind
