/*
 * Flies a whirling axe from its launch until it sticks, bounces off or returns to its pool. Shoot
 * sets flags and trigger anew, because the same axe is used again and an earlier flight may have
 * left them changed. Scenery, platforms and other projectiles are met in OnTriggerEnter, while
 * weapon parts, characters and birds come in through their own reactions. What holds the axe leads
 * to StickIn, which stops the flying sound begun in Shoot and plans the return to the pool.
 */
#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IEvenlyHardProjectile.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "game/projectiles/rotors/RotorRepel.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// The axe of the tower's axe thrower. It sticks in whatever is not iron, and hurts the same at any speed.
class AxeProjectile : public BaseProjectile, public IEvenlyHardProjectile {
 public:
  Ref<Collider> triggerCollider;  // finds what it hits; the first trigger of its object, unless content names it
  float rotationForce = 300;
  std::vector<float> damageValue{100, 150};  // from, to
  Ref<Collider> collision;                   // a further one, which follows its layer
  FIELDS(AxeProjectile, BaseProjectile, triggerCollider, rotationForce, damageValue, collision)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void ChangeLaunchedSide(GameSide side) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  // This override alone would hide the base's overload that takes an argument, which StickIn
  // calls, so the using line above must stay.
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;

  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileCharacterReaction(Character::CharacterPart& character) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  virtual void ProjectileBirdReaction(SceneObject& bird);
  void ArmorRicochet(bool fromSpoon) override;
  void ProjectileUnstuck() override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void RepelInternal(RepelSettings& settings) override;

 private:
  void StickIn(SceneObject& target);
  void TurnBladeAhead();
};

constexpr const char* axeFlyingSound = "TowerAxeThrower_axe_flying";

// Has to run before the first Shoot, which uses the trigger without a check.
void AxeProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  for (const Ref<Collider>& collider : GetAll<Collider>())
    if (!triggerCollider && collider->IsTrigger()) triggerCollider = collider;
}

void AxeProjectile::ChangeLaunchedSide(GameSide side) {
  BaseProjectile::ChangeLaunchedSide(side);
  // Comes after the base call, so that the layer copied is the one the object has once its side
  // has changed.
  if (collision) collision->object.SetLayer(object.Layer());
}

void AxeProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  CanStuck = true;
  ArrowFlight::JoinOwnSide(*this);
  // ArmorRicochet switches the trigger off, and without this a used axe would hit nothing.
  triggerCollider->SetEnabled(true);
  IsStuck = false;
  body->ApplyTorque(rotationForce);
  SoundsManager::PlaySound(axeFlyingSound);
}

void AxeProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  ArrowFlight::PointAlongFlight(*this);
}

// Rolled anew on each call, so two calls for the same hit can differ. The list needs two entries,
// as at() throws on a shorter one.
float AxeProjectile::GetProjectileDefaultDamage() {
  return Random::Shared().Range(damageValue.at(0), damageValue.at(1));
}

void AxeProjectile::OnTriggerEnter(Collider& other) {
  // A stuck or spent axe still touches things, and these touches must not count.
  if (!ArrowFlight::IsFlying(*this)) return;
  SceneObject& met = other.object;
  if (met.HasTag("Projectile")) return ProjectileProjectileReaction(met);
  if (met.HasTag("Platform")) relatedDisabler->EnableClearing(-1);
  if (met.HasTag("Platform") || ArrowFlight::IsScenery(met)) StickIn(met);
}

void AxeProjectile::ProjectileCatapultReaction(WeaponPart& part) {
  if (!isLaunched) return;
  if (part.partMaterial == WeaponPartMaterial::Metal) return ArmorRicochet(true);
  // A part with a RotorRepel does not hold the axe, which neither sticks nor ricochets here.
  if (!part.Get<RotorRepel>()) StickIn(part.object);
}

void AxeProjectile::ProjectileCharacterReaction(Character::CharacterPart& character) { StickIn(character.object); }

void AxeProjectile::ProjectileBirdReaction(SceneObject& bird) {
  // Other birds do not stop the axe.
  if (ArrowFlight::IsWholeAirShip(bird)) StickIn(bird);
}

void AxeProjectile::StickIn(SceneObject& target) {
  ArrowFlight::Stick(*this, triggerCollider, target);
  // Comes after Stick, so the angle set here is the one that remains.
  TurnBladeAhead();
  followTrajectory = true;  // when it comes loose
  ReturnToPool(5);
  SoundsManager::StopSound(axeFlyingSound);
}

// Whirling, it may have touched with its handle.
void AxeProjectile::TurnBladeAhead() {
  // The blade points about 31 degrees above the axe's own x axis. If an unscaled axe at angle 0
  // was flying at -45, it is turned by -76, which brings the blade to -45. The velocity of the
  // previous physics step is used, since the impact may already have changed the present one.
  Vector2 blade = Vector2(transform.ToWorld({1, 0.6f})) - Vector2(transform.Position());
  transform.SetAngle(transform.Angle() + DeltaAngle(blade.Angle(), PreviousFixedUpdateVelocity().Angle()));
}

// An axe that is switched off by now goes to the pool, while one still in view only falls silent.
// It then leaves its target and gets back a dynamic body without locks.
void AxeProjectile::ProjectileUnstuck() {
  if (object.IsActive())
    SoundsManager::StopSound(axeFlyingSound);
  else
    ReturnToPool();
  IsStuck = false;
  transform.SetParent(nullptr);
  body->SetKind(BodyKind::Dynamic);
  body->SetLocks({});
  ActivatePhysicCollider();
  relatedDisabler->EnableClearing(-1);
}

void AxeProjectile::ArmorRicochet(bool fromSpoon) {
  IsStuck = followTrajectory = false;
  triggerCollider->SetEnabled(false);
  // It drops back at a tenth of its speed: (20, -5) becomes (-2, 0.5). With its trigger off it
  // finds no further target on the way.
  if (fromSpoon) body->SetVelocity(body->Velocity() * -0.1f);
}

void AxeProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  ArrowFlight::BounceBack(*this, projectile);
}

// Whoever repels it, it flies up and back towards the tower.
void AxeProjectile::RepelInternal(RepelSettings& settings) {
  // Factors of 1 and no added velocity cancel the push set by the repeller, since the direction is
  // decided below.
  settings.velocityScaler = {RangedFloat(1), RangedFloat(1)};
  settings.additionalVelocity = {};
  settings.restoreGravityScale = true;
  BaseProjectile::RepelInternal(settings);
  if (body->Kind() != BodyKind::Dynamic) return;  // a stuck one would drift away
  Vector2 velocity = body->Velocity();
  // Falling turns into rising with a tenth more speed, and the climb is at least 15. So (12, -20)
  // becomes (-12, 22), and (12, 5) becomes (-12, 15).
  body->SetVelocity({-std::fabs(velocity.x), std::max(velocity.y < 0 ? -1.1f * velocity.y : velocity.y, 15.0f)});
}

void AxeProjectile::ReturnToPool() {
  BaseProjectile::ReturnToPool();
  // An axe taken back in mid-flight has not passed through StickIn, so its sound is stopped here
  // too.
  SoundsManager::StopSound(axeFlyingSound);
}

}  // namespace Logic::Projectile
