#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Animator;
class SpotlightTowerData;
class SpriteRenderer;
namespace Logic::Global::WorldEvents {
class AntiFogLight;
}
namespace Logic::Projectile {
class BaseProjectile;
}

// The spotlight on the player's tower. It follows the first enemy, through the night or through fog, until it is shot
// down.
class SpotlightTower : public Component {
 public:
  enum class SpotlightMode { DARK, FOG };

  Ref<SceneObject> spotlightLight;  // shines along its own y axis
  Ref<Logic::Global::WorldEvents::AntiFogLight> antiFogLight;
  float hp = 0;
  float rotationSpeed = 1;  // the seconds that a turn takes
  int minRotationAngle = -65, maxRotationAngle = 25;
  float angleAfterDeath = 40, durationFallAnim = 0.4f;
  FIELDS(SpotlightTower, Component, spotlightLight, antiFogLight, hp, rotationSpeed, minRotationAngle, maxRotationAngle,
         angleAfterDeath, durationFallAnim)

  void SetUpgrade(int upgrade);
  void ResetColliderShape();
  void SetTargetAngle(Vector3 target);
  void Rotate();
  void ProjectileReact(Ref<Logic::Projectile::BaseProjectile> projectile);
  void CheckHP(float damage);
  void SetBrockenState();
  void TweenKill() { moveTween.Kill(); }
  OPERATIONS(Component, CheckHP, SetBrockenState, TweenKill)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;

 private:
  void TurnTo(float angle, float seconds);
  void Follow();

  Ref<SpotlightTowerData> spotlightData;
  Ref<SpriteRenderer> spotlightSprite;
  Ref<Animator> animator;
  SpotlightMode currentMode = SpotlightMode::DARK;
  std::optional<Vector3> aimedAt;  // the enemy that stands still
  float targetAngle = 0;
  bool isBrocken = false, isSetOnGround = false;
  Tween moveTween;
};
