/*
 * Projects a jet of flame that stays on its kinematic body and burns what its trigger touches.
 * Shoot lights the visible flame at once, while a routine holds back the trigger and the wind for
 * a moment. After that, enter and stay events both lead to FireCollision, which picks a way to
 * burn by tag. The strength of the burning comes from the contact detector's damage data, read
 * afresh at each touch. On return to the pool the trail and the flame are let go first, so that
 * they can fade without the jet.
 */
#include "game/projectiles/shots/FireStream.h"

#include "game/abilities/shields/rechargeable/CircleRechargable.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/reactions/FireEffectContactsReaction.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/weather/CustomWindZone.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void FireStream::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  triggerCollider->SetEnabled(false);
  trail.Bind(emitControl, transform);
  // The force range as set up is kept here, because the public fields may be changed for a single
  // flight.
  minFanForceCache = minFanForce;
  maxFanForceCache = maxFanForce;
}

void FireStream::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  physicCollider->SetEnabled(false);
  triggerCollider->SetEnabled(false);
  if (emitControl) emitControl->InitializeParticle(side);
}

void FireStream::Shoot(Vector2 shootVelocity, bool isSpent) {
  // This undoes what the last flight changed. An owner's own range must therefore be set after
  // Shoot and before the delay runs out: set earlier it is overwritten here, set later the wind
  // has already been drawn from the old one.
  minFanForce = minFanForceCache;
  maxFanForce = maxFanForceCache;
  BaseProjectile::Shoot(shootVelocity, isSpent);
  LightFlame();
  if (object.IsActive()) StartRoutine(BurnAfterDelay());
  body->SetMass(0);
  // A kinematic body is not moved by forces or gravity, so the jet does not drop or get pushed
  // away. This follows the base launch so that it has the last word on the body.
  body->SetKind(BodyKind::Kinematic);
  isIgnoreShields = true;
}

void FireStream::LightFlame() {
  fireStream = EffectManager::GetContinuosEffect(fireStreamEffect, transform.Position())->Get<ParticleEmitControl>();
  fireStream->transform.SetParent(transform);
  fireStream->transform.SetLocalAngle(0);
  fireStream->transform.SetLocalScale({1, 1, 1});  // what is seen is as long as what burns
  fireStream->InitializeParticle(Side());
  fireStream->SetLoop(true);
  fireStream->Play();
}

// The flame is seen for delayToEnableFireCollider seconds, 1 by default, before it burns or blows.
// Both are switched off first because a reused jet may still have them on from its last flight.
Routine FireStream::BurnAfterDelay() {
  triggerCollider->SetEnabled(false);
  windZone->object.SetActive(false);
  co_await Seconds(delayToEnableFireCollider);
  windZone->object.SetActive(true);
  // The wind takes its direction from the body's angle at this moment, not at launch. The cast
  // drops the fraction, so 90.7 degrees gives 90.
  Logic::Additional::CustomWindZone::ChangeWind(windZone->object,
                                                static_cast<WindDirection>(static_cast<int>(body->Angle())),
                                                Random::Shared().Range(minFanForce, maxFanForce));
  triggerCollider->SetEnabled(true);
}

const FireEffectContactsReaction& FireStream::Fire() const {
  // The cast is to a reference, so it throws if the imposed effect is of another type. A jet has
  // to be set up with a fire effect.
  return dynamic_cast<const FireEffectContactsReaction&>(*ContactsDetector->damagesData->imposeEffect);
}

float FireStream::HitValue() const { return ContactsDetector->damagesData->HitDamageMultiplierRuntime(); }

void FireStream::OnTriggerEnter(Collider& other) { FireCollision(other.object); }

// Staying in the flame counts again at each stay event, so HitValue is an amount per event and not
// per second.
void FireStream::OnTriggerStay(Collider& other) { FireCollision(other.object); }

// The first tag that matches decides, and a match without the expected component does nothing.
// Tower parts and tower weapons are spared when the jet belongs to Player1.
void FireStream::FireCollision(SceneObject& met) {
  if (met.HasTag(Tags::CatapultPart)) {
    if (auto part = met.Get<WeaponPart>()) Burn(*part);
  } else if (met.HasTag(Tags::CharacterPart)) {
    if (auto limb = met.Get<Character::CharacterPart>()) Burn(*limb);
  } else if (met.HasTag(Tags::Shield)) {
    BurnShields(met);
  } else if (met.HasTag(Tags::ObstaclePart)) {
    if (auto obstacle = met.Get<Logic::Additional::Obstacle::ObstaclePart>()) obstacle->PartHit(HitValue());
  } else if (met.HasTag(Tags::TowerPart) && Side() != GameSide::Player1) {
    if (auto block = met.Get<Towers::TowerPart>()) Burn(*block);
  } else if (met.HasTag(Tags::TowerWeapon) && Side() != GameSide::Player1) {
    if (auto piece = met.Get<Towers::TowerWeaponPart>())
      piece->SetFire(Fire().DurationTimeRuntime, Fire().DamagePerSecondRuntime);
  }
}

void FireStream::Burn(WeaponPart& part) {
  if (part.GetWeaponSide() == Side()) return;
  // An invulnerable weapon does not catch fire, but the hit below is still passed on to the part.
  if (!part.WeaponBase()->IsInvulnerability) part.SetOnFire(Fire().DurationTimeRuntime, Fire().DamagePerSecondRuntime);
  part.PartHit(this, HitValue(), false, false);
}

void FireStream::Burn(Character::CharacterPart& limb) {
  if (!limb.CharacterController() || limb.GetCharacterSide() == Side()) return;
  auto weapon = limb.CharacterController()->ParentWeapon();
  // A character without a weapon can catch fire but takes no direct hit. One with a weapon takes
  // the hit even if the weapon is invulnerable, cut by the multiplier: a hit value of 50 becomes 5
  // at the default 0.1.
  if (!weapon || !weapon->IsInvulnerability)
    limb.SetCharacterOnFire(Fire().DurationTimeRuntime, Fire().DamagePerSecondRuntime);
  if (weapon) limb.CharacterController()->CharacterHit(HitValue() * multiplierStickmanDamage);
}

void FireStream::Burn(Towers::TowerPart& block) {
  block.SetFire(Fire().DurationTimeRuntime, Fire().DamagePerSecondRuntime);
  block.HitValueCheck(HitValue(), false);
}

void FireStream::BurnShields(SceneObject& met) {
  Ref<PlayerWeaponController> player = InfoGameplayController::instance->playerWeaponController;
  // While the player's tower has a shield, the jet burns no shield of either side.
  if (player && player->GetTower() && player->GetTower()->HasShield()) return;
  Ref<Transform> holder = met.transform.Parent();
  // The shield may sit on the parent of what was touched or on the object itself. Both are tried,
  // and if each has one, each is burned.
  for (auto shield : {holder ? holder->Get<Shield::ShieldBase>() : nullptr, met.Get<Shield::ShieldBase>()}) {
    if (!shield || shield->gameSide == Side()) continue;
    Shield::CircleRechargable::Burn(*shield, HitValue());
    shield->ShieldReact();
  }
}

void FireStream::DisableVisualEffects() {
  BaseProjectile::DisableVisualEffects();
  // The reference is taken and emptied in one step, so a second call before the next Shoot finds
  // no flame and leaves the fading one alone.
  Ref<ParticleEmitControl> flame = std::exchange(fireStream, nullptr);
  if (!flame) return;
  flame->SetLoop(false);
  flame->Stop();
  // This has to be read before the flame is handed over. Its local scale is 1, so its size comes
  // from the jet: under a jet scaled to 3 it reads 3, and 3 is what is written back below.
  Vector3 size = flame->transform.WorldScale();
  Ref<SceneObject> effect = flame->object;
  ParticleEmitControl::LetDieDown(effect);
  flame->transform.SetLocalScale(size);  // a long flame goes out as long as it was
}

void FireStream::ReturnToPool() {
  trail.LeaveBehind();
  DisableVisualEffects();
  BaseProjectile::ReturnToPool();
}

void FireStream::OnDestroyed() {
  trail.OnProjectileDestroyed();
  BaseProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
