#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Path.h"

// Leads the particles of its object along a soft curve through some places, at the speed that they start with.
class ParticlePath : public Component {
 public:
  std::vector<Ref<Transform>> points;  // start, middle, end
  float scatter = 0;                   // how far a particle may stray half way, in units
  FIELDS(ParticlePath, Component, points, scatter)

  // After the points were moved.
  void Recompute();
  float TotalLength() const { return path ? path->Length() : 0; }

  void OnLateFrame() override;

 private:
  std::optional<Path> path;
};
