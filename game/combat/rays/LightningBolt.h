#pragma once
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

// Bends the lines on its object into a jagged bolt between two things, anew many times a second.
class LightningBolt : public Component {
 public:
  Ref<Transform> StartObject, EndObject;
  int pieces = 12;
  float chaos = 0.08f;      // how far it strays, as a share of its length
  float duration = 0.05f;   // of one shape, in seconds
  bool ManualMode = false;  // only Trigger touches its lines
  FIELDS(LightningBolt, Component, StartObject, EndObject, pieces, chaos, duration, ManualMode)

  void Trigger();  // a new shape at once

  void OnCreated() override { random.Seed(static_cast<uint64_t>(Id())); }
  void OnLateFrame() override;

 private:
  void Stretch();

  std::vector<Vector2> corners;  // along and across, in shares of its length
  double nextShape = 0;
  Random random;  // its own: what is only seen must not change what happens
};
