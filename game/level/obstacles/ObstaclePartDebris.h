#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Additional::Obstacle {

class ObstaclePart;
class ObstaclePartDebrisParticle;

// The pieces into which one part of an obstacle breaks.
class ObstaclePartDebris : public Component {
 public:
  std::vector<Ref<ObstaclePartDebrisParticle>> partDebrisParticles;
  FIELDS(ObstaclePartDebris, Component, partDebrisParticles)

  Ref<ObstaclePart> BasePart() const { return basePart; }
  void InitializeDebris(Ref<ObstaclePart> part);
  void ActivateDebris();
  // They may lie anywhere in the scene, and would outlive their obstacle.
  void DestroyParticles();

 private:
  Ref<ObstaclePart> basePart;
};

}  // namespace Logic::Additional::Obstacle
