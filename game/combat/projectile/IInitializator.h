#pragma once

class SceneObject;

// Prepares a projectile for one shot.
class IInitializator {
 public:
  virtual ~IInitializator() = default;
  virtual void Init(SceneObject& instance) = 0;
};
