/*
 * Opens and closes the tower's dome, keeping its animations, events and the controller's knowledge
 * of its health in step. InitShield comes first: it looks for the controller and hides the dome.
 */
#include "game/player/../abilities/skills/shields/EnergeticTowerShield.h"

#include "game/core/events/EventManager.h"
#include "runtime/animation/Animator.h"

namespace Logic::Shield {

void EnergeticTowerShield::InitShield(WeaponController& weapon) {
  ShieldBase::InitShield(weapon);
  shieldController = GetAbove<IShieldController>();
  DisableShieldObject();
}

void EnergeticTowerShield::Activate(bool) {
  isActive = true;
  object.SetActive(true);
  generatorAnimator->Play("generator_open");
  shieldAnimator->Play("shield_open");
  currentHP = maxHP;
  EventManager::shieldEnabled(this);
}

void EnergeticTowerShield::Deactivate() {
  // Closing again must not raise shieldDisabled a second time. The object is left active, so the
  // closing animation can still be seen.
  if (!std::exchange(isActive, false)) return;
  generatorAnimator->Play("generator_close");
  shieldAnimator->Play("shield_close");
  EventManager::shieldDisabled(this);
}

void EnergeticTowerShield::ShieldReact() {
  if (currentHP <= 0) Deactivate();
  if (shieldController) shieldController->OnShieldChangeHealth(currentHP, maxHP);
  // Starts from activeScale at each hit, so quick hits don't add up: by default x jumps to 2.86
  // and shrinks back to 2.66.
  transform.SetLocalScale(activeScale + Vector3{0.2f, 0.2f, 0});
  ScaleTo(transform, activeScale, 0.2f);
}

}  // namespace Logic::Shield
