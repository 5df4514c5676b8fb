#pragma once
#include "game/core/GameSide.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

class BaseProjectile;
class RailSteel;

// Stands beside a rail shell, and makes it fly as a pair that fans out.
class DoubleBertaProjectile : public Component {
 public:
  float shootVelositySpredRange = 10;  // half the angle between the two
  FIELDS(DoubleBertaProjectile, Component, shootVelositySpredRange)

  bool IsEnabled = true;  // not while its shell is the second of another pair

  void OnCreated() override;

 private:
  void OnInited(Ref<RailSteel>, GameSide side, Ref<Transform> spawnPosition, float scaleFactor);
  void OnShotInitialization(Ref<RailSteel>, Vector2, bool);
  void OnShot(Ref<RailSteel>, Vector2 shootVelocity, bool);
  void OnReleaced(Ref<RailSteel>);

  Ref<RailSteel> projectile;
  Ref<BaseProjectile> secondProjectile;
};

}  // namespace Logic::Projectile
