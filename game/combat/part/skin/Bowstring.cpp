/*
 * Moves the pulled point beside its siblings on each physics step and draws the line through it in
 * world space on each late frame. The player's string follows the force it is given until the
 * launch, while others go by their state. InitString has to come first, for it finds the renderer
 * and notes the pose and colours that ResetString returns to. Without a renderer the point still
 * moves, but nothing is drawn.
 */
#include "game/combat/part/skin/Bowstring.h"

#include "runtime/physics/Smoothing.h"

void Bowstring::InitString(bool isPlayerWeapon) {
  isPlayer = isPlayerWeapon;
  lineRenderer = Get<LineRenderer>();
  initialPosition = playerPos = transform.LocalPosition();
  initialRotation = transform.LocalRotation();
  pullMultiplier = 1;
  if (!lineRenderer) return;
  lineRenderer->inWorld = true;
  initialLineRendererColor = lineRenderer->color;
  initialEndColor = lineRenderer->endColor;
}

void Bowstring::EnableString() { Switch(true); }

void Bowstring::DisableString() { Switch(false); }

void Bowstring::Switch(bool on) {
  // Stays false without a renderer, which lets OnLateFrame use the renderer unchecked.
  isEnabled = on && lineRenderer;
  projectileState = State::Idle;
  if (!lineRenderer) return;
  // All three points start at the string's own place, until OnLateFrame spreads them.
  lineRenderer->points.assign(on ? 3 : 0, transform.Position());
  lineRenderer->SetEnabled(on);
}

void Bowstring::ResetString() {
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalRotation(initialRotation);
  UnfreezeString();
}

void Bowstring::FreezeString() {
  if (lineRenderer) lineRenderer->color = lineRenderer->endColor = frozenColor;
}

void Bowstring::UnfreezeString() {
  if (!lineRenderer) return;
  lineRenderer->color = initialLineRendererColor;
  lineRenderer->endColor = initialEndColor;
}

void Bowstring::SetPlayerShootForce(float force) {
  // Force 0 is the rest, 1 the full draw and 0.5 halfway. Clearing isLaunched lets a new pull take
  // over from the snap back.
  playerPos = Lerp(launchPos->LocalPosition(), loadingPos->LocalPosition(), force);
  isLaunched = false;
}

void Bowstring::OnPhysicsStep() {
  constexpr float snapSpeed = 35, drawSpeed = 10;
  // An idle string that is not the player's stays where it is. The multiplier is stored inverted:
  // setting 2 keeps 0.5, so the draw runs at 5 instead of 10, while the snap back is unaffected.
  if (isPlayer)
    MoveTo(isLaunched ? launchPos->LocalPosition() : playerPos, snapSpeed);
  else if (projectileState == State::Loading)
    MoveTo(loadingPos->LocalPosition(), drawSpeed * pullMultiplier);
  else if (projectileState == State::Launched)
    MoveTo(launchPos->LocalPosition(), snapSpeed);
}

void Bowstring::MoveTo(Vector2 target, float speed) {
  transform.SetLocalPosition(MoveTowards(Vector2(transform.LocalPosition()), target, speed * Time::step));
}

// Its ends are places in the world, and the bow may drive on: they lie where that is drawn.
void Bowstring::OnLateFrame() {
  if (!isEnabled) return;
  auto anchor = [this](int index) { return Smoothing::PlaceOf(*stringAnchors[index]); };
  Vector3 shift{linerendererXOffset, 0, 0};
  // The third anchor becomes the middle of the line, hence the order 0, 2, 1. With two anchors the
  // pulled point takes that place; with another number the points stay as they were.
  if (stringAnchors.size() == 3) lineRenderer->points = {anchor(0), anchor(2) - shift, anchor(1) - shift};
  if (stringAnchors.size() == 2) lineRenderer->points = {anchor(0), Smoothing::PlaceOf(transform), anchor(1)};
}
