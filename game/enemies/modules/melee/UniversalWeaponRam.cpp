/*
 * Drives a beam through a cycle kept in state: Attack up to the slider's upper limit, Return to
 * the lower one, then Stay. Recharge ends in ShootRam, which starts Strike, and Strike ends by
 * asking for the next recharge. The contact methods read the same state to choose between the push
 * of a strike and the weaker damage of leaning. Frost stops the motor and holds Strike wherever it
 * waits for a thaw.
 */
#include "game/enemies/modules/melee/UniversalWeaponRam.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/Tags.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/modules/melee/RamContactsDetector.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponRam::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                          Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponBase::InitiazileWeapon(controll, stageBase);
  // Inactive objects are included because the effector is switched off except for a short time
  // after a hit.
  effector = ramPart->GetBelow<AreaEffector>(Inactive::Include);
  ramPart->Get<ChildToParentCollision>()->AddBaseController(this);
  ramContactsDetector = ramPart->GetBelow<RamContactsDetector>(Inactive::Include);
}

// Its last life may have ended in mid-stroke.
void UniversalWeaponRam::Reset() {
  UniversalWeaponBase::Reset();
  if (effector) effector->object.SetActive(false);
  if (std::exchange(state, State::Stay) != State::Stay) Drive(0);
  // A motor saved by frost belongs to the old stroke, and a later thaw would set it going again.
  ramCurrentMotor.reset();
  Repel(false);
}

void UniversalWeaponRam::OnFrame() {
  if (!ramPart->IsDestroyed()) return;
  if (!isDestroyed) WeaponDestroyed();
  EscapeUnlessGone();
}

void UniversalWeaponRam::StartWeaponRecharge(bool isFast) {
  // A recharge under way is left to finish, not restarted.
  if (weaponRechargeRoutine) return;
  float seconds = StandardRechargeTime();
  BeginRecharge(Recharge(seconds), seconds, isFast);
}

Routine UniversalWeaponRam::Recharge(float seconds) {
  co_await Seconds(seconds);
  weaponisRecharged = true;
  // Cleared by hand because StartWeaponRecharge refuses while the handle is set, and Strike calls
  // it for the next round.
  weaponRechargeRoutine = {};
  // The spring is not switched on again here, so it holds the beam only until the first recharge
  // is over.
  if (ramSpring) ramSpring->SetEnabled(false);
  co_await UntilRamThaws();
  ShootRam(true);
}

void UniversalWeaponRam::ShootRamOutside() {
  if (state == State::Stay) ShootRam(false);
}

void UniversalWeaponRam::ShootRam(bool autoShoot) {
  if (baseController->IsBaseWeaponDestroyed() || baseController->IsGameEnded() || isDestroyed) return;
  // Both kinds of order need a charge. isAutoActivate binds only the ram's own, so a host can fire
  // one that never strikes by itself.
  if (!weaponisRecharged || (autoShoot && !isAutoActivate)) return;
  state = State::Attack;
  StartRoutine(Strike());
}

Routine UniversalWeaponRam::Strike() {
  co_await UntilRamThaws();
  Repel(true);
  // With the default force the motor runs at 1500 to the upper limit, at -1500 back to the lower
  // one, and then at 0.
  Drive(attackForce);
  co_await Until([this] { return ramSlider->AtLimit() == LimitState::Upper; });
  // Frost has saved the outward motor, and the thaw writes it back. Reversing before that would
  // lose the order to return.
  co_await UntilRamThaws();
  Repel(false);
  state = State::Return;
  Drive(-attackForce);
  co_await Until([this] { return ramSlider->AtLimit() == LimitState::Lower; });
  Drive(0);
  state = State::Stay;
  StartWeaponRecharge(false);
}

Routine UniversalWeaponRam::UntilRamThaws() {
  co_await While([this] { return ramPart->IsFrozen(); });
}

void UniversalWeaponRam::Drive(int speed) { ramSlider->motor.speed = static_cast<float>(speed); }

void UniversalWeaponRam::Repel(bool on) {
  if (ramContactsDetector) ramContactsDetector->SetEnabled(on);
}

// A second frost must not take the standing motor for the one to go on with.
void UniversalWeaponRam::OnPartFrozen(WeaponPart& part) {
  if (&part != ramPart.Get() || ramCurrentMotor) return;
  ramCurrentMotor = ramSlider->motor;
  Drive(0);
}

void UniversalWeaponRam::OnPartUnFrozen(WeaponPart& part) {
  // The exchange empties the saved motor, so the next frost can save again and a thaw without a
  // frost before it changes nothing.
  if (&part == ramPart.Get() && ramCurrentMotor) ramSlider->motor = *std::exchange(ramCurrentMotor, std::nullopt);
}

void UniversalWeaponRam::OnDetectChildCollision2D(SceneObject& child, const Contact& contact) {
  OnDetectChildTrigger2D(child, *contact.other);
}

void UniversalWeaponRam::OnDetectChildTrigger2D(SceneObject& child, Collider& other) {
  // Only a touch during the outward stroke counts as a hit. At rest or on the way back,
  // OnStayChildCollision2D does the damage.
  if (&child != &ramPart->object || state != State::Attack) return;
  if (effector) {
    effector->object.SetActive(true);
    InvokeDelayed(this, effectorWorkDuration, [this] { effector->object.SetActive(false); });
  }
  Hurt(other, pushDamage);
}

void UniversalWeaponRam::OnStayChildCollision2D(SceneObject& child, const Contact& contact) {
  if (&child == &ramPart->object && state != State::Attack) Hurt(*contact.other, stayDamage);
}

void UniversalWeaponRam::Hurt(Collider& other, float damage) {
  // Whatever lacks the tag, has no part or is not on Player1's side goes unhurt.
  Ref<WeaponPart> part = other.object.HasTag(Tags::CatapultPart) ? other.Get<WeaponPart>() : nullptr;
  if (part && part->GetWeaponSide() == GameSide::Player1) part->PartHit(nullptr, damage, false, false);
}

}  // namespace Logic::Weapon::UniversalWeapon
