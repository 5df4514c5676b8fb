/*
 * Drives a bomb in two stages, split by isFlying. It hangs as a kinematic trigger while each
 * physics step casts a ray for the tank; a sighting, a projectile or a first call of
 * OnTrapDestroyed leads to StartFlying. From then on it is a solid, dynamic body, and a touch
 * leads to OnTrapDestroyed again, which now breaks the trap, sets off the splash module and
 * removes the object.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/special/ChainPartProjectile.h"
#include "game/core/Tags.h"
#include "game/core/math/Kinematics.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/traps/TankModeTrapBase.h"
#include "game/modes/tank/traps/TankModeTrapPart.h"
#include "game/modes/tank/traps/modules/TankModeSplashDamageModule.h"
#include "game/projectiles/cores/ChainShotProjectile.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

class TankModeDropBombTrapModel : public TankModeTrapModel {
 public:
  Ref<EffectData> explodeEffect;
  Vector2 startFlyingForce{0, 100};
  float triggerRayAngle = -110;  // where it looks for the tank: down, and a little to the left
  FIELDS(TankModeDropBombTrapModel, TankModeTrapModel, explodeEffect, startFlyingForce, triggerRayAngle)
};

// Hangs under an island until it sees the tank or is shot loose. Then the first thing that it touches sets it off.
// Its first part is what falls.
class TankModeDropBombTrap : public TankModeTrapBase {
 public:
  Ref<Collider> physicCollider;
  FIELDS(TankModeDropBombTrap, TankModeTrapBase, physicCollider)

  void Initialize() override;
  void StartFlying(Vector2 additionalForce = {});
  void OnTrapDestroyed() override;

  bool IsFlying() const { return isFlying; }
  // The models of this trap must be of this type, as the cast gives null for another.
  Ref<TankModeDropBombTrapModel> CurrentModel() const {
    return dynamic_cast<TankModeDropBombTrapModel*>(BasicModel().Get());
  }

  void OnPhysicsStep() override;

 protected:
  void OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& projectile, float distance) override;
  void OnDetectAnyCollider(ContactSource source, Collider& collider, float distance) override;
  void OnWeaponPartHitTrap(WeaponPart& part) override;

 private:
  Ref<TankModeSplashDamageModule> damagingModule;
  Ref<Body> rigidbody;
  bool isFlying = false;
};

using Logic::Projectile::BaseProjectile;

void TankModeDropBombTrap::Initialize() {
  TankModeTrapBase::Initialize();
  damagingModule = GetBelow<TankModeSplashDamageModule>(Inactive::Include);
  rigidbody = Get<Body>();
  // A kinematic trigger hangs still and pushes nothing. StartFlying undoes both settings.
  physicCollider->SetTrigger(true);
  rigidbody->SetKind(BodyKind::Kinematic);
}

void TankModeDropBombTrap::OnPhysicsStep() {
  if (isFlying) return;
  Vector2 look = Direction(CurrentModel()->triggerRayAngle);
  // The ray sees only PlayerWeaponLayer, up to 100 units away, so things on other layers do not
  // block the view.
  if (Physics::Ray(transform.Position(), look, 100, {.layers = Layers::Mask({"PlayerWeaponLayer"})})) StartFlying();
}

void TankModeDropBombTrap::StartFlying(Vector2 additionalForce) {
  // Only the first call gets through, so the impulse is given once even if the ray and a shot both
  // loose the bomb.
  if (std::exchange(isFlying, true)) return;
  // This must come before the impulse, which does not move a kinematic body.
  rigidbody->SetKind(BodyKind::Dynamic);
  rigidbody->ApplyImpulse(additionalForce + CurrentModel()->startFlyingForce);
  physicCollider->SetTrigger(false);
  for (size_t i = 1; i < parts.size(); i++) parts[i]->object.SetActive(false);
  // Off its parent, the bomb no longer follows the island's movement.
  transform.SetParent(nullptr);
}

void TankModeDropBombTrap::OnDetectProjectile(ContactSource, BaseProjectile& projectile, float) {
  if (projectile.CahcedLaunchSide() == GameSide::AI && !BasicModel()->hasEnemyActivate) return;
  Body& shot = *projectile.GetBody();
  float mass = rigidbody->Mass();
  Vector2 before = projectile.PreviousFixedUpdateVelocity();
  // The bomb counts as one to three times the shot's mass, so even a light shot shifts a heavy
  // bomb. A shot of mass 2 at speed 8 against a bomb of 50 uses 6, and the shared speed is 2 * 8 /
  // (2 + 6) = 2. Times the real mass of 50, the impulse is 100, which adds that same speed of 2.
  Vector2 shared = Utils::Physics::CalculateInelasticCollisionVelocity(
      shot.Mass(), before, std::clamp(mass, shot.Mass(), 3 * shot.Mass()), Vector2{});
  // Tested before StartFlying sets the flag, so only the shot that looses the bomb counts.
  if (!isFlying)
    Logic::Global::AchievementManager::Instance().AchievementProgress(AchievementType::TM_IslandBarrelKill,
                                                                      AchievementRegion::AllGame, 1);
  StartFlying(shared * mass);
  // OnDetectAnyCollider, told after this, asks for this mark, so the shot that looses the bomb
  // does not also set it off. The balls of a chain shot are projectiles of their own and need the
  // mark too.
  projectile.HitInObject(object.Id());
  if (dynamic_cast<Logic::Projectile::ChainShotProjectile*>(&projectile))
    for (const auto& ball : projectile.GetAllBelow<BaseProjectile>()) ball->HitInObject(object.Id());
  float way = Random::Shared().Chance(0.5f) ? 1 : -1;
  rigidbody->ApplySpinImpulse(Random::Shared().Range(1.5f, 2.5f) * way * mass);
  // The shot flies on at the mean of its old and the shared velocity: 8 and 2 give 5.
  if (shot.Kind() == BodyKind::Dynamic) shot.SetVelocity((shared + before) / 2);
}

// It falls through the invisible room around the tank and its enemies.
void TankModeDropBombTrap::OnDetectAnyCollider(ContactSource, Collider& collider, float) {
  if (!isFlying || collider.Get<ChainPartProjectile>()) return;
  // Triggers are passed through, except a shield, which sets the bomb off.
  if (collider.IsTrigger() && !collider.object.HasTag(Tags::Shield)) return;
  Ref<BaseProjectile> projectile = collider.Get<BaseProjectile>();
  if (!projectile || !projectile->IsHittedInObject(object.Id())) OnTrapDestroyed();
}

void TankModeDropBombTrap::OnWeaponPartHitTrap(WeaponPart&) {
  if (isFlying) OnTrapDestroyed();
}

void TankModeDropBombTrap::OnTrapDestroyed() {
  if (isDestroyed) return;
  // Breaking a hanging bomb only looses it. The base is not called, so isDestroyed stays false and
  // the next call can set off the blast.
  if (!isFlying) return StartFlying();
  // This sets isDestroyed before the blast, so a blast that reaches the bomb itself ends at the
  // first line.
  TankModeTrapBase::OnTrapDestroyed();
  damagingModule->Activate();
  if (Ref<EffectData> blast = CurrentModel()->explodeEffect)
    blast->BuilderAutoReturned(4).WithPosition(physicCollider->transform.Position()).WithRotation({}).GetOrCreate();
  // Its blast is dealt out over some frames, for which it must stay, unseen and in its place.
  rigidbody->SetSimulated(false);
  Destroy(object, 0.2f);
}
