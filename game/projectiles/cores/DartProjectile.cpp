/*
 * Changes the exploding core into a dart by narrowing what sets it off and by giving it damage on
 * touch. A spawn sets a low gravity, which a strike or a freeze replaces with the default until
 * the next spawn. Each trail belongs to the emitter at the same index: bound in the pool, recalled
 * at the spawn and left behind on the return. The detonation itself is the base's.
 */
#include "game/abilities/shields/FrozenShield.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/tuning/GameConsts.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/common/OwnTrail.h"
#include "game/projectiles/cores/SteelExplodeProjectile.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// A light dart that flies almost straight. It hurts by its point, and explodes only on birds and shields of ice or
// energy.
class DartProjectile : public SteelExplodeProjectile {
 public:
  float collisionDamageMultiplier = 1;
  float gravity = 0.25f;
  std::vector<Ref<ParticleEmitControl>> emitControl;
  FIELDS(DartProjectile, SteelExplodeProjectile, collisionDamageMultiplier, gravity, emitControl)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  // Empty, so that a blast from the other side does not set the dart off as it would the base.
  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void SetFrozen(float frozenTime) override;
  void UnscrewChildEffect() override;
  void DisconnectEffects();
  // An index with no trail throws std::out_of_range.
  void DisconnectEffect(int i) { trails.at(i).LeaveBehind(); }

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 protected:
  // Empty because the dart carries its own emitters; the base would fetch a trail effect for each
  // shot.
  void InstantiateTrailEffect() override {}

 private:
  std::vector<OwnTrail> trails;
};

void DartProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  SteelExplodeProjectile::InitProjectileInPool(projectileControll);
  trails.resize(emitControl.size());
  for (size_t i = 0; i < trails.size(); i++) {
    trails[i].Bind(emitControl[i], transform);
    emitControl[i]->object.SetActive(true);
    emitControl[i]->InitializeParticle(Side());
  }
}

void DartProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  SteelExplodeProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // Mass and gravity are set at each spawn, after the base call, since the last flight may have
  // left the default gravity on the body.
  body->SetMass(25);
  body->SetGravityScale(gravity);
  for (OwnTrail& trail : trails) trail.Recall();
}

void DartProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  SteelExplodeProjectile::Shoot(shootVelocity, isSpent);
  JoinFlyingProjectiles(InfoGameplayController::instance->playerProjectiles);
}

float DartProjectile::GetProjectileDefaultDamage() {
  // Goes past SteelExplodeProjectile, whose damage is 0, to the plain projectile's: 40 with a
  // multiplier of 1.5 gives 60.
  return BaseProjectile::GetProjectileDefaultDamage() * collisionDamageMultiplier;
}

void DartProjectile::OnPhysicsStep() {
  SteelExplodeProjectile::OnPhysicsStep();
  if (isLaunched && followTrajectory && !IsFrozen()) FaceAlongFlight(*body);
}

// Once it has struck something it would hang in the air, so light is it in flight.
void DartProjectile::OnContactEnter(const Contact& contact) {
  if (contact.object && contact.object->Get<Shield::ShieldBase>())
    SteelExplodeProjectile::OnContactEnter(contact);
  else if (isLaunched)
    body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
}

// The base is not called, so ground, level bounds and allied weapons do not act on the dart
// through this trigger.
void DartProjectile::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag(Tags::BonusBird)) DetonateBomb();
}

void DartProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  SteelExplodeProjectile::ProjectileShieldReaction(shield);
  // The base call already covers energy shields. Should it have detonated the dart, isDetonated
  // makes a second call do nothing.
  if (dynamic_cast<Shield::FrozenShield*>(&shield)) DetonateBomb();
}

void DartProjectile::SetFrozen(float frozenTime) {
  SteelExplodeProjectile::SetFrozen(frozenTime);
  body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
}

void DartProjectile::UnscrewChildEffect() {
  // Detaches the first trail alone; the others stay until DisconnectEffects. The base calls this
  // on detonating, freezing and returning.
  if (!trails.empty()) trails.front().Detach();
}

void DartProjectile::DisconnectEffects() {
  for (int i = 0; i < std::ssize(trails); i++) DisconnectEffect(i);
}

void DartProjectile::ReturnToPool() {
  // The trails are left behind before the base puts the dart away.
  DisconnectEffects();
  SteelExplodeProjectile::ReturnToPool();
}

void DartProjectile::OnDestroyed() {
  for (OwnTrail& trail : trails) trail.OnProjectileDestroyed();
  SteelExplodeProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
