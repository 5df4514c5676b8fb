#pragma once
#include "runtime/object/SceneObject.h"

// An endless layer of the backdrop: three pieces that go a share of the camera's way, and leapfrog when it passes them.
class ParallaxBackground : public Component {
 public:
  Vector2 parallaxEffectMultiplier;   // 0 stands still in the world, 1 on the screen
  std::vector<Ref<Transform>> parts;  // from left to right
  float backgroundSize = 108.5f;      // the width of one
  FIELDS(ParallaxBackground, Component, parallaxEffectMultiplier, parts, backgroundSize)

  // The enabled ones.
  static const std::vector<Ref<ParallaxBackground>>& Instances() { return bg; }
  // The whole world was moved by this, and the camera with it.
  void Wrap(Vector3 offset);
  // Who moves the camera within a frame, and draws before its end, has the layer catch up.
  void FollowCamera();

  void OnCreated() override;
  void OnEnabled() override { bg.push_back(this); }
  void OnDisabled() override { std::erase(bg, Ref(this)); }
  void OnPhysicsStep() override { FollowCamera(); }
  // The camera moves in every frame: a layer that went by the physics steps alone would tremble.
  void OnLateFrame() override { FollowCamera(); }

 private:
  void Recycle(float cameraX);

  static inline std::vector<Ref<ParallaxBackground>> bg;
  Ref<Transform> cameraTransform;
  Vector3 lastCameraPosition;
};
