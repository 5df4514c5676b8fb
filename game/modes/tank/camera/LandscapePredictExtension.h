#pragma once
#include "runtime/graphics/follow/CameraExtension.h"

class Hashtable;

// Sets the camera's height by the lowest ground ahead, but never far from the tank.
class LandscapePredictExtension : public CameraExtension {
 public:
  float groundOffset = 14.5f;       // from that ground up to the lower edge of the view
  float maxOffsetViewport = 0.45f;  // the farthest from the tank, in half heights of the view
  float nearRayOffsetViewportX = 0.5f, farRayOffsetViewportX = 0.85f;
  float damping = 0;  // seconds in which it all but catches up with that height
  Ref<Transform> playerTransform;
  FIELDS(LandscapePredictExtension, CameraExtension, groundOffset, maxOffsetViewport, nearRayOffsetViewportX,
         farRayOffsetViewportX, damping, playerTransform)

  // Frozen, it finds its height once more and then holds it.
  void ToggleFreezeYPos(bool state);

  void OnEnabled() override;
  void OnDisabled() override;
  void AfterStage(VirtualCamera& camera, CameraStage stage, CameraState& state, float seconds) override;

 private:
  void OnPlayerSpawned(const Hashtable& message);
  static float LowerToGround(float y, float viewportX, Vector2& lastPoint);
  float GlideTo(float height, float shown, float seconds);

  bool isFreezeYPos = false;
  float fixedYPos = -INFINITY;
  float climb = 0;  // units a second
  Vector2 lastNearPoint, lastFarPoint;
};
