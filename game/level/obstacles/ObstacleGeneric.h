#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Additional::Obstacle {

class ObstaclePart;

// Something built in the way of both sides. It is gone with the last of its parts.
class ObstacleGeneric : public Component {
 public:
  std::vector<Ref<ObstaclePart>> obstacleParts;
  bool isActive = false;
  FIELDS(ObstacleGeneric, Component, obstacleParts, isActive)

  virtual void OnPartHit(Ref<ObstaclePart> part) = 0;
  virtual void Initialize();
  virtual void Spawn(Vector3 position);
  void FillPartsList();
  void OnPartDestroyed(Ref<ObstaclePart>);
  bool IsAllPartsDestroyed() const;
};

}  // namespace Logic::Additional::Obstacle
