#pragma once
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile::Additional {

// Keeps the line of its object stretched between two things: a rope, a chain.
class DynamicLine : public Component {
 public:
  std::vector<Ref<SceneObject>> stringAnchors;
  FIELDS(DynamicLine, Component, stringAnchors)

  void OnCreated() override {
    lineRenderer = Get<LineRenderer>();
    lineRenderer->inWorld = true;
  }
  void OnPhysicsStep() override {
    lineRenderer->points = {stringAnchors.at(0)->transform.Position(), stringAnchors.at(1)->transform.Position()};
  }

 private:
  Ref<LineRenderer> lineRenderer;
};

}  // namespace Logic::Projectile::Additional
