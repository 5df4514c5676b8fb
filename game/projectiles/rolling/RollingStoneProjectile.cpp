/*
 * Pushes a stone along with a steady force and torque, and pays for each hit out of a store of
 * damage. The reaction area reports what can be crushed, and that leads to DamageObject, where the
 * store is spent. The parts checker reports weapon parts, and the stone breaks on those that it
 * can't hurt. An empty store, a platform, a boss, a second at rest or leaving the screen ends in
 * BrokeStone too. Nothing is pushed or watched until Roll is called.
 */
#include "game/projectiles/rolling/RollingStoneProjectile.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ContactReactionArea.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/core/Tags.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/projectiles/rolling/WeaponPartsChecker.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void RollingStoneProjectile::OnCreated() {
  body = Get<Body>();
  // The first solid collider is kept, because TryToIgnore needs it to switch off collisions with
  // single objects.
  for (const Ref<Collider>& shape : GetAll<Collider>())
    if (!collider && !shape->IsTrigger()) collider = shape;
  ContactReactionArea& reactions = *Get<ContactReactionArea>();
  reactions.PreOnObjectDetected.Add(this, &Self::OnDetected);
  reactions.SetRepeatRate(-1);
  if (debris) {
    debris->InitParticle(transform);
    debris->ForceDeactivate();
  }
  CurrentAcumulatedDamage = initialAcumulatedDamage;
  // The ground particles' rotation and offset are remembered so that OnFrame can put them back
  // each frame, or the stone's spin would carry them round.
  initParticlesRotation = groundParticles->transform.Rotation();
  initParticlesLocalPosition = groundParticles->transform.Position() - transform.Position();
  StopFx();
  partsChecker->TriggerEntered.Add(this, &Self::CheckPart);
}

// Uses the widest circle at or below the stone, or the sprite if there is none. A radius of 2 at
// scale (-1.5, 1.5) gives a half size of 3 and a box of 6 by 6; the absolute values keep a
// mirrored stone's box from turning inside out.
Rect RollingStoneProjectile::Bounds() const {
  std::vector<Ref<CircleCollider>> circles = GetAllBelow<CircleCollider>();
  if (circles.empty()) return Get<SpriteRenderer>()->Bounds();
  const CircleCollider& widest = **std::ranges::max_element(circles, {}, [](const auto& c) { return c->Radius(); });
  Vector2 middle = Vector2(transform.Position()) + widest.Offset(), scale = transform.WorldScale();
  Vector2 half = Vector2{std::fabs(scale.x), std::fabs(scale.y)} * widest.Radius();
  return {middle.x - half.x, middle.y - half.y, 2 * half.x, 2 * half.y};
}

void RollingStoneProjectile::Roll(Vector2 direction, float rotationAmount) {
  Force = direction;
  // The sign of the amount given is dropped and the direction decides: 180 becomes -180 to the
  // right, which is clockwise, and stays 180 to the left.
  Torque = direction.x >= 0 ? -std::fabs(rotationAmount) : std::fabs(rotationAmount);
  isRolling = true;
  PlayFx();
}

void RollingStoneProjectile::StopRolling() {
  isRolling = false;
  StopFx();
}

void RollingStoneProjectile::OnPhysicsStep() {
  if (!isRolling) return;
  body->ApplyForce(Force);
  body->ApplyTorque(Torque);
}

void RollingStoneProjectile::OnFrame() {
  if (!isRolling) return;
  // HasLeftScreen stands first so that it runs even when the stone may leave the screen, since
  // BrokeStone relies on the isIntersectsScreen that it updates.
  if (HasLeftScreen() && destroyWhenOutOfScreen) return BrokeStone();
  WatchSpeed();
  groundParticles->transform.SetRotation(initParticlesRotation);
  groundParticles->transform.SetPosition(transform.Position() + initParticlesLocalPosition);
}

// The stone must have been wholly in view once before it can count as gone, so one that starts
// outside has time to roll in.
bool RollingStoneProjectile::HasLeftScreen() {
  Rect view = Camera::Main()->View(), box = Bounds();
  if (view.Contains(box.Min()) && view.Contains(box.Max())) wasInsideScreen = true;
  isIntersectsScreen = view.Overlaps(box);
  return wasInsideScreen && !isIntersectsScreen;
}

void RollingStoneProjectile::WatchSpeed() {
  bool stands = body->Velocity().Length() <= 0.1f;
  // Acts only on a change. A running timer means that the stone was already at rest, so equal
  // values leave nothing to do.
  if (stands == stopTimer.IsRunning()) return;
  if (stands) {
    stopTimer = StartRoutine(BreakUnlessMoved());
    StopFx();
  } else {
    stopTimer.Stop();
    PlayFx();
  }
}

// Needs no look at the speed after the wait, because WatchSpeed stops this routine as soon as the
// stone moves again.
Routine RollingStoneProjectile::BreakUnlessMoved() {
  co_await WaitForSecondsScaled(1, &PauseStack::SlowmoInverceScaler);
  BrokeStone();
}

void RollingStoneProjectile::OnContactEnter(const Contact& contact) {
  if (contact.other) TryToIgnore(*contact.other);
}

void RollingStoneProjectile::TryToIgnore(Collider& other) {
  if (tryToIgnore.Has(other.object.Layer())) collider->Ignore(other);
}

// The first match wins, so something that is both a part and a projectile counts as a part. Those
// two are crushed after a short delay, characters at once. A platform empties the store and breaks
// the stone.
void RollingStoneProjectile::OnDetected(Collider& other) {
  if (Ref<WeaponPart> part = other.Get<WeaponPart>()) {
    StartRoutine(CrushPart(part));
  } else if (Ref<BaseProjectile> shot = other.Get<BaseProjectile>()) {
    StartRoutine(CrushProjectile(shot));
  } else if (auto limb = other.Get<Character::CharacterPart>(); limb && limb->CharacterController()) {
    Character::CharacterBase& man = *limb->CharacterController();
    DamageObject(
        man.GetHealth(), [&](float damage) { man.CharacterHit(damage); }, AcumlatedDamageReduceCoefficient);
  } else if (other.object.HasTag(Tags::Platform)) {
    CurrentAcumulatedDamage = -1;
    BrokeStone();
  }
}

// What it can't hurt, it breaks on.
void RollingStoneProjectile::CheckPart(WeaponPart& part) {
  // Wrecks are let through first, or the stone would break on a part that is already destroyed.
  if (part.IsDestroyed()) return;
  Ref<Weapon::WeaponGeneric> unit = part.WeaponBase();
  if (part.isInvulnerability || (unit && unit->partForCheckWeaponCanGetDamage && !unit->IsCanDamge)) BrokeStone();
}

Routine RollingStoneProjectile::CrushPart(Ref<WeaponPart> part) {
  co_await Seconds(damageDelay_WeaponParts);
  // Something else may have destroyed the part during the delay.
  if (!part || part->IsDestroyed()) co_return;
  bool isBoss = part->CheckIsBoss();
  // The scaler changes the damage dealt but not its price: with 2, a coefficient of 1 and 300
  // left, a boss part takes 600 and the store loses 300. A boss then breaks the stone, whatever is
  // left.
  float scaler = isBoss ? DamageToBossesScaler : 1;
  DamageObject(
      part->GetHealth(), [&](float damage) { part->PartHit(this, damage * scaler, false, false); },
      AcumlatedDamageReduceCoefficient);
  if (!isBoss) co_return;
  co_await NextFrame();
  CurrentAcumulatedDamage = -1;
  BrokeStone();
}

Routine RollingStoneProjectile::CrushProjectile(Ref<BaseProjectile> shot) {
  co_await Seconds(damageDelay_WeaponParts);
  if (!shot || !shot->object.IsActive()) co_return;
  Ref<IProjectileWithHealth> frail = shot->Get<IProjectileWithHealth>();
  auto damager = [frail](float damage) {
    if (frail) frail->TakeDamage(damage);
  };
  // A shot without health of its own is priced by its default damage. At 0, as with
  // RocketProjectile, DamageObject returns at once and the stone pays nothing.
  DamageObject(frail ? frail->GetHealth() : shot->GetProjectileDefaultDamage(), damager, 1);
  // Only shots on the ground are removed, and those that can detonate go off instead of slipping
  // back into the pool.
  if (!shot->ContactsDetector || !shot->ContactsDetector->IsGrounded()) co_return;
  if (auto bomb = shot->Get<IDetonatingProjectile>())
    bomb->DetonateProjectile();
  else
    shot->ReturnToPool();
}

// The dead have less than no health, and must not add to what is left.
void RollingStoneProjectile::DamageObject(float health, const std::function<void(float)>& damager, float coefficient) {
  if (isBroken || health <= 0) return;
  // With health 100 and a coefficient of 0.5 the full price is 50. A store of 30 pays for 60
  // damage and is then empty, so the stone breaks. When the price is met in full, the exact health
  // is passed on, so that rounding can't leave a sliver alive. A coefficient of 0 would divide by
  // zero and deals nothing.
  float cost = health * coefficient, spent = std::min(CurrentAcumulatedDamage, cost);
  damager(coefficient == 0 ? 0 : spent == cost ? health : spent / coefficient);
  CurrentAcumulatedDamage -= spent;
  if (CurrentAcumulatedDamage <= 0) BrokeStone();
}

void RollingStoneProjectile::BrokeStone() {
  // Several routes can end here, even in the same frame, and only the first may spawn debris and
  // destroy the object.
  if (std::exchange(isBroken, true)) return;
  if (isIntersectsScreen) {
    if (debris) {
      debris->ActivateDebris(transform, body->Velocity(), false);
      debris->DestroyAllParts();
    }
    EffectManager::PlayEffect(EffectManager::EffectsType::StoneDestroy, transform.Position(), 3.0f);
    SoundsManager::PlaySound("StoneBroke");
  }
  StopRolling();
  // The particles are stopped, then detached, so that those already in the air can fade for 3
  // seconds after the stone is gone.
  groundParticles->transform.SetParent(nullptr);
  Destroy(groundParticles->object, 3);
  Destroy(object);
}

void RollingStoneProjectile::PlayFx() {
  groundParticles->Play();
  SoundsManager::PlayLoop(sfx, object.Id());
}

void RollingStoneProjectile::StopFx() {
  // OnDisabled also comes through here, and the particles may already have been destroyed by then.
  if (groundParticles) groundParticles->Stop();
  SoundsManager::StopSound(sfx, object.Id());
}

}  // namespace Logic::Projectile
