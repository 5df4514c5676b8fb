/*
 * Sets the camera's height from the track ahead instead of from the tank alone. After the body
 * stage it looks up the track at two places across the view, takes the lower ground, glides
 * towards the height that suits it and keeps within reach of the tank. It does nothing until a
 * spawned tank is known.
 */
#include "game/modes/tank/camera/LandscapePredictExtension.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/math/Spline.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/follow/VirtualCamera.h"
#include "runtime/physics/Smoothing.h"

void LandscapePredictExtension::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &LandscapePredictExtension::OnPlayerSpawned);
}

void LandscapePredictExtension::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &LandscapePredictExtension::OnPlayerSpawned);
}

void LandscapePredictExtension::OnPlayerSpawned(const Hashtable& message) {
  if (auto tank = message.Get<Ref<TankModeTankFacade>>("tankFacade"))
    playerTransform = tank->Mover()->PositionProvider();
}

void LandscapePredictExtension::ToggleFreezeYPos(bool state) {
  isFreezeYPos = state;
  // Infinity marks the height as unset, so even a frozen camera works it out once more and then
  // holds that value.
  fixedYPos = INFINITY;
}

void LandscapePredictExtension::AfterStage(VirtualCamera& camera, CameraStage stage, CameraState& state,
                                           float seconds) {
  if (stage != CameraStage::Body || !playerTransform) return;
  float ground = LowerToGround(state.position.y, nearRayOffsetViewportX, lastNearPoint);
  ground = LowerToGround(ground, farRayOffsetViewportX, lastFarPoint);
  if (!isFreezeYPos || fixedYPos == INFINITY) {
    // As it is drawn: else the camera would tremble whenever the tank holds it back.
    float tank = Smoothing::PlaceOf(*playerTransform).y, reach = state.size * maxOffsetViewport;
    float height = GlideTo(ground + state.size + groundOffset, camera.transform.Position().y, seconds);
    // With the tank at 10 and a reach of 4, a height of 17 becomes 14. When the limit bites, the
    // speed is dropped, so the glide does not push on against it.
    fixedYPos = std::max(std::min(height, tank + reach), tank - reach);
    if (fixedYPos != height) climb = 0;
  }
  state.position.y = fixedYPos;
}

// The lowest ground changes over from one place to another at each crest, where the camera would turn round at once.
float LandscapePredictExtension::GlideTo(float height, float shown, float seconds) {
  if (damping <= 0 || fixedYPos == -INFINITY) return height;
  // A critically damped spring, solved exactly for the time passed, so the frame rate does not
  // change the path. From rest, after damping seconds, (1 + 6.6) * exp(-6.6) or about 1% of the
  // way is left.
  float pull = 6.6f / damping, way = shown - height, swing = climb + pull * way;
  float left = std::exp(-pull * seconds);
  climb = (climb - pull * swing * seconds) * left;
  return height + (way + swing * seconds) * left;
}

// Where there is no track, the point that lowered the camera last stands in.
float LandscapePredictExtension::LowerToGround(float y, float viewportX, Vector2& lastPoint) {
  Ref<Camera> camera = Camera::Main();
  if (!camera || !Spline::Current) return lastPoint.y;
  std::vector<Vector2> found = Spline::Current->EvaluateWorldSpace(camera->ViewportToWorld({viewportX, 1}).x);
  if (found.empty()) return lastPoint.y;
  // Ground that is no lower changes nothing, and lastPoint keeps its old value. Where the track
  // has several points at this x, the first one counts.
  if (found.front().y >= y) return y;
  lastPoint = found.front();
  return lastPoint.y;
}
