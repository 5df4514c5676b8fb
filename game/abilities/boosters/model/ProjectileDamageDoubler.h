#pragma once
#include <memory>
#include "game/combat/projectile/IInitializator.h"

namespace Logic::Boosters::Implementations::Model {

// Multiplies the damage of one shot.
class ProjectileDamageDoubler : public IInitializator {
 public:
  ProjectileDamageDoubler(int id, float damageScaler) : id(id), damageScaler(damageScaler) {}
  void Init(SceneObject& instance) override;

 protected:
  static void ScaleEffect(SceneObject& shot, float factor);

  int id;
  float damageScaler;
};

// A launcher's own factor. It serves nobody who sends the shot back.
class LauncherDamageDoubler : public ProjectileDamageDoubler {
 public:
  using ProjectileDamageDoubler::ProjectileDamageDoubler;
  void TakeBack(SceneObject& shot) const;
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
