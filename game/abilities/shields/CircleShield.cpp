/*
 * Grows and shrinks a shield dome and makes it swell when hit. Activate and Deactivate flip
 * isActive at once, while the size follows through a routine that starts a tween one frame later.
 * The object goes off only when the shrinking ends, so isActive, not the object, tells whether the
 * dome is up.
 */
#include "game/abilities/shields/CircleShield.h"

#include "game/abilities/shields/ShieldEffects.h"
#include "game/core/scenes/PauseStack.h"

namespace Logic::Shield {

void CircleShield::InitShield(WeaponController& weapon) {
  transform.SetLocalScale(inactiveScale);
  isActive = false;
  ShieldBase::InitShield(weapon);
  object.SetActive(false);
}

void CircleShield::Activate(bool isPreview) {
  if (std::exchange(isActive, true)) return;
  // Must come before Switch, which starts no routine on an inactive object.
  object.SetActive(true);
  Switch(true);
  if (!isPreview) RaiseEnabled();
}

void CircleShield::ActivateForShop() {
  transform.SetLocalScale(activeScale);
  spawnedForShop = true;
}

void CircleShield::Deactivate() {
  if (!std::exchange(isActive, false)) return;
  // A pulse left running would write its own scale over the shrinking one.
  pulse.Stop();
  Switch(false);
  Deactivating(this);
}

void CircleShield::Switch(bool on) {
  StopSwitching();
  switchingOn = on;
  if (object.IsActive()) switching = StartRoutine(Switching());
}

// The tween too: one that still shrank it would hide a dome that is up again.
void CircleShield::StopSwitching() {
  switching.Stop();
  scaling.Kill();
}

Routine CircleShield::Switching() {
  co_await NextFrame();
  targetScale = switchingOn ? activeScale : inactiveScale;
  scaling = ScaleTo(transform, targetScale, 0.2f).Ease(switchingOn ? Ease::OutBack : Ease::InBack).Owner(this);
  if (switchingOn) co_return;
  // RaiseDisabled waits for this end, so listeners hear of it once the dome is out of sight.
  scaling.OnEnd([this] {
    object.SetActive(false);
    RaiseDisabled();
  });
}

void CircleShield::ShieldReact() {
  if (!isActive || !object.IsActive()) return;
  pulse.Stop();
  pulse = StartRoutine(ShieldEffects::Swell(transform, activeScale + ShieldEffects::bulge, activeScale,
                                            [] { return 10 * Time::frame * PauseStack::GetSlowmoInverceScaler(); }));
}

void CircleShield::WeaponDestroyed() {
  pulse.Stop();
  switching.Stop();
  ShieldBase::WeaponDestroyed();
}

}  // namespace Logic::Shield
