/*
 * Runs a weapon that charges, pulses and recharges in a loop. OnFrame starts a charge, which
 * slides two coils together; the end of that slide fires the wave and sends the coils back, and
 * their return lets OnFrame look at the recharge timer again. Two flags and the timer carry the
 * cycle from step to step. The running tweens share one list, so that frost can pause them and
 * destruction can kill them together.
 */
#include "game/enemies/units/machines/EnemyislandEMP.h"

#include "game/abilities/shields/spinning/SpinningShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/objects/EMPWave.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Time.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

constexpr const char* chargeSound = "EnemyIslandEMP_activate";

void EnemyislandEMP::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                      ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  shield->InitShield(controller);
  empWave->Initialize();
}

void EnemyislandEMP::SpawnWeapon() {
  StopMechanism();
  SimpleWeaponGeneric::SpawnWeapon();
  spoolAnim->SetEnabled(true);
  shield->object.SetActive(true);
  if (Ref<Body> body = shield->Get<Body>()) body->SetSimulated(true);
  // It starts charged, so the first pulse does not wait for the timer.
  isRecharged = true;
  isEMPActivated = false;
  empEffect->SetActive(false);  // its last life may have ended in a pulse
  CallAfter(0.1f, Clock::Real, this, [this] { shield->ShowShield(); });
}

void EnemyislandEMP::OnFrame() {
  SimpleWeaponGeneric::OnFrame();
  if (isGameEnded || isDestroyed) return;
  if (IsWeaponReadyToDestroy()) return WeaponDestroyed();
  // Frost, a lost part or a cycle under way keeps a new charge from starting. The timer counts
  // real time and is not held up by them.
  if (IsMechanismFrozen() || IsMechanismBroken() || isEMPActivated) return;
  if (!weaponCharacters.empty() && weaponCharacters.front()->IsPlayingForcedAnim()) return;
  // The charge uses up the flag that allowed it. Once the timer is over the flag is set again, and
  // the charge follows a frame later.
  if (std::exchange(isRecharged, false))
    ActivateEMP();
  else
    isRecharged = Time::real >= rechargeTimer;
}

void EnemyislandEMP::ActivateEMP() {
  SoundsManager::PlaySound(chargeSound);
  if (!weaponCharacters.empty()) weaponCharacters.front()->AnimatorController()->Play("Attack");
  // Starts from the rotor's present speed so that it does not jump: from 1, say, up to 4 during
  // the 2 seconds of the slide.
  float speed = empMechanismAnimator.front()->Value("speedMultiplier");
  empMechanismTweens.push_back(TweenValue(speed, 4, movingEMPDuration, [this](double value) {
                                 SetRotorSpeed(static_cast<float>(value));
                               }).Owner(this));
  Slide(endEMPMechanismXPos, Ease::InExpo, [this] { OnEMPActivated(); });
  isEMPActivated = true;
}

void EnemyislandEMP::OnEMPActivated() {
  // The weapon may have been disabled, caught or broken while the coils were moving; then there is
  // no pulse.
  if (!object.IsActive() || WeaponController()->isImprisonedInBubble || IsMechanismBroken()) return;
  empEffect->SetActive(true);
  empWave->Activate();
  DeactivateEMP();
  SetRotorSpeed(0);
  StartRoutine(TimerToStartRotatingEMP());
}

// With the defaults, a pulse at 100 s sets the timer to 105. The coils are back at about 102, so
// the next charge begins near 105 and its pulse comes near 107.
void EnemyislandEMP::DeactivateEMP() {
  isRecharged = false;
  rechargeTimer = Time::real + rechargeTime;
  Slide(startEMPMechanismXPos, Ease::InSine, [this] { OnEMPDeactivated(); });
}

void EnemyislandEMP::OnEMPDeactivated() {
  if (IsMechanismBroken()) return;
  empEffect->SetActive(false);
  empMechanismTweens.clear();
  isEMPActivated = false;
}

Routine EnemyislandEMP::TimerToStartRotatingEMP() {
  co_await While([this] { return IsMechanismFrozen(); });
  co_await Seconds(timeToStartEMPElementRotating);
  // Frost may have set in during those seconds, so it is checked again before the rotor turns.
  co_await While([this] { return IsMechanismFrozen(); });
  SetRotorSpeed(1);
}

void EnemyislandEMP::OnPartFrozen(WeaponPart& part) {
  if (std::ranges::count(empMechanismParts, Ref<WeaponPart>(part)) > 0) OnFrozenEMPMechanism();
}

void EnemyislandEMP::OnPartUnFrozen(WeaponPart& part) {
  if (part.frozenDependency) part.frozenDependency->UnfreezeDependency();
  // With two parts of the mechanism frozen, the first to thaw changes nothing; the tweens go on
  // after the second.
  if (!IsMechanismFrozen()) OnUnFrozenEMPMechanism();
}

void EnemyislandEMP::OnFrozenEMPMechanism() {
  for (Tween tween : empMechanismTweens) tween.Pause();
}

void EnemyislandEMP::OnUnFrozenEMPMechanism() {
  for (Tween tween : empMechanismTweens) tween.Play();
}

void EnemyislandEMP::WeaponDestroyed() {
  if (isDestroyed) return;
  SimpleWeaponGeneric::WeaponDestroyed();
  shield->WeaponDestroyed();  // a hull that falls whole would take it along
  SoundsManager::StopSound(chargeSound);
  StopMechanism();
}

void EnemyislandEMP::StopMechanism() {
  for (const Ref<WeaponPart>& coil : empMechanism) coil->GetRigidbody()->SetKind(BodyKind::Kinematic);
  // The list is emptied before the kills, so nothing that a kill sets off can disturb this loop.
  for (Tween tween : std::exchange(empMechanismTweens, {})) tween.Kill();
}

bool EnemyislandEMP::IsWeaponReadyToDestroy() const {
  // A broken mechanism alone does not end the weapon; one of its modules must be gone too.
  return IsMechanismBroken() &&
         std::ranges::any_of(listOfWeapons, [](const auto& module) { return module->IsDestroyed(); });
}

bool EnemyislandEMP::IsMechanismFrozen() const {
  return std::ranges::any_of(empMechanismParts, [](const auto& part) { return part && part->IsFrozen(); });
}

bool EnemyislandEMP::IsMechanismBroken() const {
  return std::ranges::any_of(empMechanismParts, [](const auto& part) { return part && part->IsDestroyed(); });
}

void EnemyislandEMP::Slide(float x, Ease ease, std::function<void()> arrived) {
  // Only the first coil reports its arrival, so the callback runs once. When it is sent to 1, the
  // other goes to -1 in the same time.
  empMechanismTweens.push_back(MoveLocalXTo(empMechanism.at(0)->transform, x, movingEMPDuration)
                                   .Ease(ease)
                                   .Owner(this)
                                   .OnEnd(std::move(arrived)));
  empMechanismTweens.push_back(MoveLocalXTo(empMechanism.at(1)->transform, -x, movingEMPDuration).Ease(ease));
}

void EnemyislandEMP::SetRotorSpeed(float speed) {
  empMechanismAnimator.at(0)->Set("speedMultiplier", speed);
  empMechanismAnimator.at(1)->Set("speedMultiplier", -speed);
}

}  // namespace Logic::Weapon
