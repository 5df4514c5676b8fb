#include "game/abilities/shields/spinning/SpinningShield.h"

#include "game/abilities/shields/ShieldEffects.h"
#include "game/core/scenes/PauseStack.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Shield {

void SpinningShield::InitShield(WeaponController& weapon) {
  ShieldBase::InitShield(weapon);
  Place(-1);
}

void SpinningShield::ActivateForShop() {
  Place(1);
  spawnedForShop = true;
}

void SpinningShield::Place(int side) {
  object.SetActive(true);
  rotationSpeedMultiplier = 1;
  rotationSide = side;
  transform.SetLocalScale(activeScale);
}

void SpinningShield::Activate(bool isPreview) {
  stoppingTween.Kill();
  rotationSpeedMultiplier = activeSpeedMultiplier;
  if (!isPreview) RaiseEnabled();
}

void SpinningShield::Deactivate() {
  stoppingTween.Kill();
  stoppingTween = TweenValue(activeSpeedMultiplier, 1, 1, [this](double factor) {
                    rotationSpeedMultiplier = static_cast<float>(factor);
                  }).Owner(this);
  RaiseDisabled();
}

// A pulse ends at full size, so it would bring back a shield that is put out.
void SpinningShield::ShieldReact() {
  if (!object.IsActive() || !switchingActiveOn) return;
  pulse.Stop();
  pulse = StartRoutine(ShieldEffects::Swell(transform, activeScale + ShieldEffects::bulge, activeScale,
                                            [] { return 10 * Time::frame; }));
}

void SpinningShield::WeaponDestroyed() {
  pulse.Stop();
  ShieldBase::WeaponDestroyed();
}

// A laser asks in every frame: beginning anew each time, it would never shrink.
void SpinningShield::Switch(bool on) {
  if (!on && !switchingActiveOn) return;
  switching.Stop();
  changeShieldStateTween.Kill();
  if (!on) pulse.Stop();
  switchingActiveOn = on;
  if (object.IsActive()) switching = StartRoutine(Switching());
}

Routine SpinningShield::Switching() {
  co_await NextFrame();
  targetScale = switchingActiveOn ? activeScale : inactiveScale;
  changeShieldStateTween = ScaleTo(transform, targetScale, 0.2f).Ease(switchingActiveOn ? Ease::OutBack : Ease::InBack);
  if (!switchingActiveOn) changeShieldStateTween.OnEnd([this] { RaiseDisabled(); });
}

void SpinningShield::StartRechargeVisibleState() {
  recharge.Stop();
  if (object.IsActive()) recharge = StartRoutine(Recharge());
}

Routine SpinningShield::Recharge() {
  co_await Seconds(shieldRechargeVisibleTime);
  ShowShield();
}

// Its wait has ended with its object, if that was switched off meanwhile.
void SpinningShield::OnEnabled() {
  if (!switchingActiveOn) StartRechargeVisibleState();
}

// The blades turn in physics steps, which come less often than frames: their picture goes on meanwhile.
void SpinningShield::OnFrame() {
  isShieldEnable = transform.LocalScale().x >= activeScale.x - 0.001f;
  Ref<SpriteRenderer> look = GetBelow<SpriteRenderer>();
  if (look && &look->transform != &transform) look->transform.SetLocalAngle(TurnIn(Time::sinceStep));
}

void SpinningShield::OnPhysicsStep() { transform.Turn(TurnIn(Time::step)); }

float SpinningShield::TurnIn(float seconds) const {
  float pace = spawnedForShop ? 1 : PauseStack::GetSlowmoInverceScaler();
  return rotationSide * rotationSpeed * rotationSpeedMultiplier * seconds * pace;
}

void SpinningShield::OnDestroyed() {
  stoppingTween.Kill();
  changeShieldStateTween.Kill();
  ShieldBase::OnDestroyed();
}

}  // namespace Logic::Shield
