#pragma once
#include "runtime/graphics/follow/CameraState.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class VirtualCamera;

// Stands beside a Camera and gives it the view of the leading virtual camera, gliding from one to the next. Disabled,
// it leaves the camera alone.
class CameraBrain : public Component {
 public:
  float blendSeconds = 2;
  bool updatesByHand = false;
  FIELDS(CameraBrain, Component, blendSeconds, updatesByHand)

  // The new one, and the one before it, if any.
  Event<Ref<VirtualCamera>, Ref<VirtualCamera>> cameraActivated;

  Ref<VirtualCamera> ActiveCamera() const { return active; }
  bool IsBlending() const { return blendLeft > 0; }
  // What each frame does by itself.
  void Update();

  void OnLateFrame() override;

 private:
  void Activate(Ref<VirtualCamera> next);
  CameraState Blended();
  void Show(const CameraState& state);

  Ref<VirtualCamera> active;
  Ref<VirtualCamera> leaving;  // still moves while the blend lasts
  CameraState blendFrom, shown;
  float blendLeft = 0;
};
