#pragma once
#include "runtime/object/SceneObject.h"

class SpriteRenderer;
namespace View {
class ObjectDisabler;
}

namespace Logic::Additional::Obstacle {

class ObstaclePartDebris;

// A piece of a broken obstacle. Its object has the tag "DestroyedObstaclePart".
class ObstaclePartDebrisParticle : public Component {
  FIELDS(ObstaclePartDebrisParticle, Component)

 public:
  void InitializeParticle(Ref<ObstaclePartDebris> debris);
  void ActivateParticle();
  void ReturnToParent();

 private:
  void ResetParticle();

  Vector3 initialPosition;
  Quaternion initialRotation;
  Ref<Transform> initialParent;
  Ref<View::ObjectDisabler> relatedDisabler;
  Ref<SpriteRenderer> spriteRenderer;
  Ref<ObstaclePartDebris> baseDebris;
};

}  // namespace Logic::Additional::Obstacle
