/*
 * Declares a pacing variant of the skeleton that also answers as a weapon part and as something
 * that can be frozen. It overrides the base's movement and contact steps, and keeps its own
 * target, limits and direction for them.
 */
#pragma once
#include "game/combat/damage/IFreezable.h"
#include "game/combat/part/IUniversalPart.h"
#include "game/enemies/units/soldiers/EnemySkeleton.h"

// A skeleton with a bow, who paces to and fro and turns back at the player's defences and tower. To his module he is a
// part.
class EnemySkeletonArcher : public EnemySkeleton, public IUniversalPart, public IFreezable {
  FIELDS(EnemySkeletonArcher, EnemySkeleton)

 public:
  void SpawnWeapon() override;
  void Jump() override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  bool IsMirrored() const override { return false; }

  bool IsDestroyed() const override;
  void SetIsDestroyed(bool) override {}
  Ref<Body> GetRigidbody() const override { return rigidbody2D; }
  Ref<SceneObject> GetSceneObject() const override { return object; }

  bool IsFrozen() const override { return isFrozen; }
  void SetIsFrozen(bool frozen) override { isFrozen = frozen; }
  // The duration is ignored: the flag stays set until Unfreeze, SetIsFrozen(false) or a new spawn
  // clears it, and it does not stop his pacing by itself.
  void Freeze(float /*duration*/) override { isFrozen = true; }
  void Unfreeze() override { isFrozen = false; }

 protected:
  void Moving() override;
  void OnDetectGroundDefence(Logic::Part::GroundDefencePart& part) override;
  void OnStayGroundDefence(Logic::Part::GroundDefencePart& part) override;
  void RunToTower() override;

 private:
  void TurnBackFrom(const Component& obstacle);
  float DrawTarget() const;
  void HeadFor(float target);

  Ref<Body> rigidbody2D;
  float minAvailableRange = 0, maxAvailableRange = 0;
  // The x he is heading for; reaching it makes Moving draw another.
  float movePosition = 0;
  bool isMovingLeft = false;
};
