#pragma once
#include <memory>
#include "game/combat/projectile/IInitializator.h"

namespace Logic::Boosters::Implementations::Model {

// Multiplies the damage of one shot.
class ProjectileDamageDoubler : public IInitializator {
 public:
  ProjectileDamageDoubler(int id, float damageScaler) : id(id), damageScaler(damageScaler) {}
  void Init(SceneObject& instance) override;

 private:
  int id;
  float damageScaler;
};

// The same for a projectile that is only being loaded: it takes effect with the shot.
class LazyProjectileDamageDoubler : public IInitializator {
 public:
  LazyProjectileDamageDoubler(int id, float damageScaler)
      : doubler(std::make_shared<ProjectileDamageDoubler>(id, damageScaler)), damageScaler(damageScaler) {}
  void Init(SceneObject& instance) override;

 private:
  std::shared_ptr<ProjectileDamageDoubler> doubler;
  float damageScaler;
};

}  // namespace Logic::Boosters::Implementations::Model
