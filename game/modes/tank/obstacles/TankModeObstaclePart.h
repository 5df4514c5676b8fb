/*
 * Declares the common base of the blocks in an obstacle, with its health, its debris and the units
 * standing on it. Creation runs Initialize, enabling subscribes to the events that start the
 * stability check, and damage from any source goes through Hit to PartDestroyed. Subclasses change
 * the steps through the protected hooks and must call the base Initialize, which finds the body
 * and the disabler used later.
 */
#pragma once
#include "game/combat/damage/IDamagedEntity.h"
#include "game/modes/tank/obstacles/ObstaclePartCollisionReaction.h"
#include "game/modes/tank/obstacles/TankModeObstaclePartModel.h"
#include "game/modes/tank/player/observers/TankModeStandingOnObserver.h"
#include "game/modes/tank/traps/TankModeTrapPart.h"
#include "runtime/time/Curve.h"

class Hashtable;
class TankModeObstacleDestroyedPart;
namespace QuickTerrain2D {
class Block;
class QuickTerrain;
}  // namespace QuickTerrain2D
namespace View {
class ObjectDisabler;
}

// A block that the tank can push over, ram or shoot apart. Whoever stands on it dies when it leaves its place.
class TankModeObstaclePart : public TankModeTrapPart,
                             public IStandingOnContainer,
                             public IDamagedEntity,
                             public IHasMaterial {
 public:
  // Distance in the parent's space and degrees of turn from the rest pose; exceeding either one
  // kills the units on the block.
  static constexpr float ThreshouldStabilityPosition = 3, ThreshouldStabilityRotation = 10;
  // Greater than the stability limit, so the units are dealt with before the block itself is
  // cleared.
  static constexpr float ThreshouldToDisablePosition = 5;

  // Must be set before the block is created, since OnCreated already reads the material and health
  // from it.
  Ref<TankModeObstaclePartModel> Model;
  std::vector<Ref<TankModeObstacleDestroyedPart>> destroyed;  // all below it, unless content names them
  Curve destoryEffectForceMul = Curve::Line(1, 1, 30);        // by the force of the blow
  // Multiplies the strength of the blow; the piece then multiplies the result by its own mass.
  float destoryEffectTorqueMul = 2;
  FIELDS(TankModeObstaclePart, TankModeTrapPart, Model, destroyed, destoryEffectForceMul, destoryEffectTorqueMul)

  void Initialize(WeaponPartMaterial material) override;
  void OnSpawnedStandingEntity(Ref<IStandingEntity> entity) override;
  void Hit(float damage, Vector2 hitPos, Vector2 force);
  // Carries no position or force, so debris from such a hit just drops.
  void OnHitOutside(float damage) override { Hit(damage, {}, {}); }
  virtual void PartDestroyed(Vector2 hitPos, Vector2 force);
  Routine StabilityChecker();
  OPERATIONS(TankModeTrapPart, OnHitOutside)

  bool IsDestroyed() const { return isDestroyed; }
  float Health() const override { return currentHealth; }
  WeaponPartMaterial Material() const override { return Model->material; }
  const std::vector<Ref<TankModeObstacleDestroyedPart>>& DestroyedParts() const { return destroyed; }

  void OnCreated() override { Initialize(Material()); }
  void OnStart() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;

 protected:
  // Called on every check while the block is too far away, so an override must bear repetition.
  virtual void OnDeactivationrequestedByStabilityBreak();
  virtual void DisableObject() { object.SetActive(false); }
  virtual void CheckStuckedProjectiles();

  bool isDestroyed = false;
  float currentHealth = 0;
  Ref<Body> rigidbody;

 private:
  void OnPlayerSpawned(const Hashtable& args);
  void OnTerrainBlockGenerated(Ref<QuickTerrain2D::Block> block);
  void StartStabilityChecker();
  void CheckStability();
  void CaptureRestPose();
  void OnFell(float drop);
  void ReleaseDebris(Vector2 hitPos, Vector2 force);
  void DestroyStandingEntities();

  // May hold empty references and units already destroyed; both are skipped when the list is
  // walked.
  std::vector<Ref<IStandingEntity>> standingEntities;
  Ref<View::ObjectDisabler> objectDisabler;
  Ref<QuickTerrain2D::QuickTerrain> terrain;
  std::optional<Vector2> defaultPosition;  // at rest, as its parent sees it: endless stages shift the whole world
  // Set only after defaultPosition, and needed along with it before stability is judged.
  std::optional<float> defaultRotation;
  // First the rest position, then the place where a fall was noticed; only its height is used.
  Vector2 startFallingPosition;
  // isStable never returns to true while the block strays; only Initialize restores it.
  bool isStable = true, isFalling = false, isStabilityCheckerEnabled = false;
  ObstaclePartCollisionReaction collisionReaction;
};
