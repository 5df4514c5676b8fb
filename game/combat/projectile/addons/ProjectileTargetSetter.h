#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

class BaseProjectile;
class TrajectoryByPointsFly;

// Decides where a guided rocket flies: soon after the shot it picks one of the player's stickmen, unless the launcher
// hands it a point.
class ProjectileTargetSetter : public Component {
 public:
  float DelayAfterShootToSetTarget = 0.5f;
  FIELDS(ProjectileTargetSetter, Component, DelayAfterShootToSetTarget)

  virtual void SetTarget() = 0;
  virtual void SetManualTarget(Vector2 target);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  static Ref<Transform> RandomPlayerCharacter();

  Ref<TrajectoryByPointsFly> flyByPointsController;
  Ref<BaseProjectile> projectile;

 private:
  void OnShot(Ref<BaseProjectile>);
  void OnShieldReacted(Ref<BaseProjectile>);
  void StartGuiding();
};

}  // namespace Logic::Projectile
