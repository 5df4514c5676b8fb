/*
 * Declares an obstacle part that keeps its own health and timed harms, and reports to the obstacle
 * given in InitializePart. The public setters start the harms; fire and acid share one private
 * path through Afflict and End.
 */
#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

class BoxCollider;
struct Contact;

namespace Logic::Additional::Obstacle {

class ObstacleGeneric;
class ObstaclePartDebris;

// One breakable piece of an obstacle. Its object has the tag "ObstaclePart".
class ObstaclePart : public Component {
 public:
  // May be null; the part then breaks without debris.
  Ref<ObstaclePartDebris> destroyedPart;
  int partIndex = -1;
  float maxHealth = 0;
  FIELDS(ObstaclePart, Component, destroyedPart, partIndex, maxHealth)

  Ref<::SpriteRenderer> SpriteRenderer() const { return spriteRenderer; }
  Ref<BoxCollider> GetCollider2D() const { return boxCollider; }
  float MaxHealth() const { return maxHealth; }
  float CurrentHealth() const { return currentHealth; }
  bool IsDestroyed() const { return isDestroyed; }

  void InitializePart(Ref<ObstacleGeneric> obstacle);
  void ResetPart();
  void PartHit(float hitForce);
  void SetOnFire(float duration, float damage);
  void SetUnderAcid(float duration, float damage);
  void SetBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition);
  void StopBlackHoleEffect();

  void OnContactEnter(const Contact& contact) override;
  void OnContactStay(const Contact& contact) override;
  void OnDestroyed() override;

 private:
  // One lasting harm with its visible effect. isOn blocks a second start until End clears it.
  struct Affliction {
    bool isOn = false;
    Ref<SceneObject> effect;
    RoutineHandle routine;
  };

  void PartDestroyed();
  void PartReact(SceneObject& other);
  void Afflict(Affliction& affliction, Ref<SceneObject> effect, float duration, float damage);
  static void End(Affliction& affliction);
  void StopEffects();

  Ref<ObstacleGeneric> baseObstacle;
  Ref<::SpriteRenderer> spriteRenderer;
  Ref<BoxCollider> boxCollider;
  // Falls from maxHealth; at 0 or below the part is destroyed. Only a reset fills it again.
  float currentHealth = 0;
  bool isDestroyed = false;
  // Not an Affliction, as it has no effect object; the handle itself tells whether the harm is
  // running.
  RoutineHandle blackHole;
  Affliction acid, fire;
};

}  // namespace Logic::Additional::Obstacle
