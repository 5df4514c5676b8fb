/*
 * Runs a dome that opens and closes by animation and can be raised again. Activate refills its
 * health and makes the protected weapon invulnerable. A shot is dealt with after a short wait
 * through the inherited reaction, which comes back to ShieldReact: that closes the dome at zero
 * health, reports the health to the controller and starts a pulse of the scale.
 */
#include "game/abilities/shields/EnergeticTowerShield.h"

#include "game/abilities/shields/ShieldEffects.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/time/Tween.h"

namespace Logic::Shield {

void EnergeticTowerShield::InitShield(WeaponController& weapon) {
  ShieldBase::InitShield(weapon);
  shieldController = GetAbove<IShieldController>();
  if (auto look = GetBelow<SpriteRenderer>(Inactive::Include)) usualMask = look->mask;
  DisableShieldObject();
}

void EnergeticTowerShield::Activate(bool) {
  isActive = true;
  object.SetActive(true);
  generatorAnimator->Play("generator_open");
  shieldAnimator->Play("shield_open");
  currentHP = maxHP;
  SetInvulnerability(true);
  EventManager::shieldEnabled(this);
}

void EnergeticTowerShield::Deactivate() {
  // A second call does nothing, so shieldDisabled isn't raised again. The object stays active for
  // the closing animation, and the weapon's invulnerability is lifted in OnDisabled.
  if (!std::exchange(isActive, false)) return;
  generatorAnimator->Play("generator_close");
  shieldAnimator->Play("shield_close");
  EventManager::shieldDisabled(this);
}

void EnergeticTowerShield::ShieldReact() {
  if (currentHP <= 0) Deactivate();
  if (shieldController) shieldController->OnShieldChangeHealth(currentHP, maxHP);
  // Two pulses at once would both write the scale, so the old one ends before another starts.
  pulse.Stop();
  if (!object.IsActive()) return;
  pulse = StartRoutine(
      ShieldEffects::Swell(transform, activeScale + ShieldEffects::bulge, activeScale, [] { return 10 * Time::step; }));
}

// The shot gets a little way in. By then it may be gone, or fly anew from its pool.
void EnergeticTowerShield::ProjectileReact(SceneObject& collision) {
  Ref<Projectile::BaseProjectile> shot = collision.Get<Projectile::BaseProjectile>();
  if (!shot) return;
  CallAfter(0.05f, Clock::Real, this, [this, shot, useId = shot->UseId()] {
    if (!shot || shot->UseId() != useId) return;
    if (shot->ContactsDetector && shot->ContactsDetector->damagesData->HasShieldPenetratingRuntime) return;
    // Named with its class on purpose: a plain virtual call would land in this override again and
    // start another wait.
    FrozenShield::ProjectileReact(shot->object);
  });
}

void EnergeticTowerShield::OnEmpHitEffectEnded() {
  if (auto look = GetBelow<SpriteRenderer>(Inactive::Include)) look->mask = usualMask;
}

}  // namespace Logic::Shield
