/*
 * Drives a rocket without gravity by a new random wish at each physics step, and explodes it in
 * one guarded place. Contacts, triggers and enemy blasts lead to DetonateBomb, which hides the
 * rocket, strikes what is in range, turns on two effectors and books the return to the pool.
 * ReturnToPool disarms it, and the next spawn shows it again and clears isDetonated. The flame is
 * called back at the spawn and the shot, and left behind when the rocket freezes or is pooled.
 */
#include "game/abilities/shields/ShieldBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/common/OwnTrail.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

class PointEffector;

namespace Logic::Projectile {

// A weightless rocket that finds its own restless way across the screen, and goes off at the first thing it hits.
class RocketCirclingProjectile : public BaseProjectile {
 public:
  Ref<ParticleEmitControl> emitControl;  // its flame
  Ref<CircleCollider> triggerCollider;   // the area that the blast pushes in; its effector stands beside it
  FIELDS(RocketCirclingProjectile, BaseProjectile, emitControl, triggerCollider)

  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void SetFrozen(float frozenTime) override;
  virtual void DetonateBomb();

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 private:
  void Fall();
  void Steer();
  float DrawJolt() const;
  void Disarm();

  Ref<SceneObject> childPointEffector;  // its first child: a second push
  Ref<PointEffector> pointEffector;
  OwnTrail flame;
  bool isDetonated = false;
};

void RocketCirclingProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  // Disarm below uses both effectors, so they are looked up first. This needs triggerCollider to
  // be set and the rocket to have a child.
  pointEffector = triggerCollider->Get<PointEffector>();
  childPointEffector = transform.Child(0)->object;
  flame.Bind(emitControl, transform);
  Disarm();
}

void RocketCirclingProjectile::Disarm() {
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
  childPointEffector->SetActive(false);
}

void RocketCirclingProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                         float scaleFactor) {
  flame.Recall();
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = false;
  spriteRenderer->SetEnabled(true);
  physicCollider->SetEnabled(true);
  emitControl->object.SetActive(false);
}

void RocketCirclingProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  body->SetGravityScale(0);
  flame.Recall();
  emitControl->InitializeParticle(Side());
}

void RocketCirclingProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  if (IsFrozen()) return Fall();
  if (isLaunched && body->Kind() != BodyKind::Static) Steer();
}

void RocketCirclingProjectile::Fall() {
  body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
  // Only a body at an exact standstill gets this shove down and to the left; one already moving is
  // left to gravity.
  if (body->Kind() == BodyKind::Dynamic && body->Velocity() == Vector2{}) body->SetVelocity({-50, -50});
}

void RocketCirclingProjectile::Steer() {
  constexpr float speed = 100;
  float jolt = DrawJolt(), onwards = static_cast<float>(velocityDirectionX);
  bool dives = Side() == GameSide::Player1 && velocityDirectionX >= 1;
  // The factor -100 turns the signs round: with velocityDirectionX 1 the wanted velocity is (-100,
  // -100 * jolt), to the left. In a dive the two parts swap, which gives (-100 * jolt, -100), down
  // with a sideways jolt.
  Vector2 velocity = body->Velocity(), wanted = (dives ? Vector2{jolt, onwards} : Vector2{onwards, jolt}) * -speed;
  transform.SetLocalAngle(dives ? 90 : std::sin(velocity.y * Time::step * -speed));
  // Closes part of the gap at each step: with steps of 0.02 s that is 4%, so from rest towards
  // -100 the first step gives -4. The cap of 1 keeps a long step from overshooting.
  body->SetVelocity(velocity + (wanted - velocity) * std::min(1.0f, 2 * Time::step));
}

// High on the screen it is only ever jolted downwards.
float RocketCirclingProjectile::DrawJolt() const {
  Ref<Camera> camera = Camera::Main();
  // High means above 70% of the view's height. Without a camera the rocket counts as low.
  bool isHigh = camera && transform.Position().y > camera->ViewportToWorld({0.5f, 0.7f}).y;
  int strength = isHigh ? Random::Shared().Range(-4, 1) : Random::Shared().Range(-5, 5);
  // With a step of 0.02 s, draws of -1 and -4 give sin(-2) * -4, about 3.64, which Steer turns
  // into a wanted -364, downwards. A draw of 0 gives no jolt. Past a step of about 0.031 s the
  // sine changes its sign, and the jolts their direction.
  return std::sin(Time::step * static_cast<float>(Random::Shared().Range(-1, 1)) * 100) * static_cast<float>(strength);
}

void RocketCirclingProjectile::OnContactEnter(const Contact& contact) {
  if (isDetonated || !contact.object) return;
  SceneObject& met = *contact.object;
  if (met.HasTag(Tags::Shield)) {
    if (auto shield = met.Get<Shield::ShieldBase>()) ProjectileShieldReaction(*shield);
    return;
  }
  Ref<WeaponPart> part = met.HasTag(Tags::CatapultPart) ? met.Get<WeaponPart>() : nullptr;
  // Parts of its own weapon are let through. An object that has the tag but no WeaponPart sets the
  // rocket off like any other.
  if (!part || part->GetWeaponSide() != Side()) DetonateBomb();
}

void RocketCirclingProjectile::OnTriggerEnter(Collider& other) {
  Vector3 scale = transform.LocalScale();
  if (other.object.HasTag(Tags::Shield)) transform.SetLocalScale({-scale.x, scale.y, 0});
  if (other.object.HasTag(Tags::AllyWeapon)) DetonateBomb();
}

void RocketCirclingProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DetonateBomb();
}

void RocketCirclingProjectile::DetonateBomb() {
  // The flag goes up before the blast, so a neighbour set off by it that strikes back finds this
  // rocket already spent.
  if (std::exchange(isDetonated, true)) return;
  SoundsManager::PlaySound("BigBomb_Explosion");
  StandStill(*this);
  spriteRenderer->SetEnabled(false);
  triggerCollider->SetEnabled(true);
  // An inactive rocket stops here: it strikes nothing, and no return is booked.
  if (!object.IsActive()) return;
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  EffectManager::PlayEffect(EffectManager::EffectsType::Explosion, transform.Position(), 3);
  pointEffector->SetEnabled(true);
  childPointEffector->SetActive(true);
  ReturnToPool(blastSeconds);
}

void RocketCirclingProjectile::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  flame.LeaveBehind();
}

void RocketCirclingProjectile::ReturnToPool() {
  flame.LeaveBehind();
  BaseProjectile::ReturnToPool();
  Disarm();
}

void RocketCirclingProjectile::OnDestroyed() {
  flame.OnProjectileDestroyed();
  BaseProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
