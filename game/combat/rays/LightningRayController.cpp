/*
 * Runs a pooled ray from its taking to its return. InitOnGotFromPool makes the two end markers and
 * hands them to the bolts, SetSides then moves the markers, and the bolts read their positions.
 * The first strike starts the countdown back to the pool.
 */
#include "game/combat/rays/LightningRayController.h"

#include "game/combat/rays/LightningBolt.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/graphics/renderers/LineRenderer.h"

void LightningRayController::OnCreated() {
  lightnings = GetAllBelow<LightningBolt>(Inactive::Include);
  SetWidth(widthLine);
}

void LightningRayController::InitOnGotFromPool() {
  // Must be cleared for each use, or ScheduleReturn would do nothing and the ray would never go
  // back.
  autoDestroyCalled = false;
  if (!start) start = SceneObject::Create("start", transform).transform;
  if (!end) end = SceneObject::Create("end", transform).transform;
  for (const Ref<LightningBolt>& bolt : lightnings) {
    bolt->StartObject = start;
    bolt->EndObject = end;
    bolt->Trigger();
  }
  cancellationTokenSource = {};
  Got();
}

void LightningRayController::SetSides(Transform& startTransform, Transform& endTransform, float width) {
  start->SetParent(startTransform);
  // Zero in the new parent's space puts the marker right on the thing, and it then moves along
  // with it.
  start->SetLocalPosition({});
  end->SetParent(endTransform);
  end->SetLocalPosition({});
  Strike(width);
}

void LightningRayController::SetSides(Vector3 startPosition, Vector3 endPosition, float width) {
  start->SetParent(nullptr);
  start->SetPosition(startPosition);
  end->SetParent(nullptr);
  end->SetPosition(endPosition);
  Strike(width);
}

void LightningRayController::Strike(float width) {
  SetWidth(width);
  ScheduleReturn();
  // The shapes are redrawn at once, so no line is left lying between the former ends.
  for (const Ref<LightningBolt>& bolt : lightnings) bolt->Trigger();
}

void LightningRayController::SetWidth(float width) {
  for (const Ref<LineRenderer>& line : lines) line->width = line->endWidth = width;
}

void LightningRayController::OnFrame() {
  // With a limit of 3 the ray holds up to a distance of 6; beyond that, or when an end is gone, it
  // goes on to the lines below.
  if (start && end && Distance(Vector2(start->Position()), Vector2(end->Position())) <= 2 * maxDistane) return;
  if (InfoGameplayController::instance) InfoGameplayController::instance->isTeslaProjectileExplosion = true;
  ScheduleReturn();
}

void LightningRayController::ScheduleReturn() {
  // The exchange lets only the first call of a use through, so later strikes neither return the
  // ray twice nor prolong its stay.
  if (!std::exchange(autoDestroyCalled, true)) ObjectPools::ReturnDelayed(object, DelayToDestroy);
}

void LightningRayController::DisposeOnReturnedToPool() {
  // Takes the markers back from whatever they were hung on, so that they stay with the ray and not
  // with its last target.
  if (start) start->SetParent(transform);
  if (end) end->SetParent(transform);
  cancellationTokenSource.Cancel();
  Returned();
}
