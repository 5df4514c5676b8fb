/*
 * Runs a beam weapon as a cycle of shots and recharges. Once nothing holds it back, OnFrame
 * reaches SetLazer, which on a due tick casts the ray, burns what it met and, when a shot opens,
 * starts LaserEffect. That routine widens the beam and raises the damage until its time is up;
 * then StartWeaponRecharge hands over to LaserRecharge, whose end lets OnFrame fire again. Two
 * flags carry the state: isLaserReleased makes the next tick open a shot with a new target, and
 * weaponisRecharged blocks the ticks while it is set.
 */
#include "game/enemies/modules/rays/UniversalWeaponLaser.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/particles/AcidParticle.h"
#include "game/combat/rays/Laser.h"
#include "game/core/Tags.h"
#include "game/core/extensions/Joint2DExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/player/tower/TowerPart.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/animation/Animator.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon::UniversalWeapon {

namespace {
constexpr const char* beamSound = "EnemyInferno_LaserAttack";

// Thin air are the room that a unit claims, the field in which a shot throws debris about, and the watch of a cart for
// shots to dodge.
bool IsThinAir(const Collider& met) {
  // Both conditions must hold: a solid collider with one of these tags still stops the beam.
  return met.IsTrigger() && Projectile::HasAnyTag(met.object, {Tags::Untagged, Tags::CheckingCapsule});
}

// The point aimed at gives only the direction. The beam runs on past it, and may just as well be
// stopped short of it.
RayHit FirstInBeam(Vector2 from, Vector2 towards, int layers) {
  constexpr float reach = 10000;
  for (const RayHit& hit : Physics::RayAll(from, (towards - from).Normalized(), reach, {.layers = layers}))
    if (!IsThinAir(*hit.collider)) return hit;
  return {};
}

}  // namespace

void UniversalWeaponLaser::Reset() {
  UniversalWeaponBase::Reset();
  damageMultipliers.Clear();
  HideBeam();
  // Holds OnFrame back until a recharge has run its course. The old routine has to go as well,
  // since StartWeaponRecharge does nothing while it holds a handle.
  weaponisRecharged = true;
  currentDamageLaser = minDamageLaser;
  StopAndNullify(weaponRechargeRoutine);
  nextActionTime = Time::game;
}

void UniversalWeaponLaser::StartWeaponShooting(bool isFast) {
  if (!isAutoActivate) return;
  UniversalWeaponBase::StartWeaponShooting(isFast);
  CharacterAnimState(true);
  SetWheelState(false);
}

void UniversalWeaponLaser::StopWeaponRoutines() {
  UniversalWeaponBase::StopWeaponRoutines();
  HideBeam();
}

void UniversalWeaponLaser::WeaponDestroyed() {
  UniversalWeaponBase::WeaponDestroyed();
  StopLaserEffect();
}

void UniversalWeaponLaser::OnFrame() {
  // Asking whether all are frozen also sets the wheel and the glow, so moving this behind the
  // later returns would leave both out of date during a recharge.
  if (!baseController || IsAllCharactersFrozen() || IsAllCharacterPlayForceAnim()) return;
  if (IsAllCharacterDeath() || (wheel && wheel->IsDestroyed())) StopLaserEffect();
  if (isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed()) return;
  if (!weaponIsActive || weaponisRecharged || IsMachineFrozen()) return;
  if (isShootingWhenCharacterFrozen || !IsAnyOperatorDancing()) ActivateLaser();
}

bool UniversalWeaponLaser::CheckLauncherDestroyed() {
  if (!launcher->IsDestroyed()) return false;
  WeaponDestroyed();
  if (isCharacterDeathWhenDestroyed && object.IsActive()) StartRoutine(StartEscapeCharacter());
  return true;
}

void UniversalWeaponLaser::ActivateLaser() {
  CharacterAnimState(true);
  SetLazer(false);
  isLaserActive = true;
}

void UniversalWeaponLaser::DeactivateLaser() {
  StartWeaponRecharge(false);
  isLaserActive = false;
}

// The ticks that fell due during the recharge are made up for, one a call.
bool UniversalWeaponLaser::SetLazer(bool /*isNewShoot*/) {
  if (Time::game <= nextActionTime) return false;
  // The due time moves on by one step, not to the present, and does so even if the tick then finds
  // no target. With a rate of 1, a recharge that began at 10 and ended just after 13 leaves the
  // ticks of 10, 11, 12 and 13 to be taken on successive frames.
  nextActionTime += rateRefresh;
  // The place is chosen once for each shot; later ticks keep aiming at hitPos, though the emitter
  // may have moved.
  if (isLaserReleased) {
    std::optional<Vector2> target = ChooseTarget();
    if (!target) return false;
    hitPos = *target;
  }

  Vector2 emitter = projectilePosition->Position();
  RayHit hit = FirstInBeam(emitter, hitPos, GetLayers());
  if (!hit || IsHitIgnoreTag(hit.collider->object.Tag()) || hit.collider->Get<AcidParticle>()) return false;
  if (auto block = hit.collider->Get<Towers::TowerPart>(); block && block->blockHpChanging) {
    // Such a block takes no burn. The next tick picks a new target and, if it hits, starts the
    // effect again from its narrowest.
    isLaserReleased = true;
    return false;
  }
  // This must come before StartShot, which clears isLaserReleased: Burn still reads the flag to
  // tell the opening tick from the rest.
  Burn(*hit.collider);
  laser->SetLaser(emitter, hit.place, (hit.place - emitter).Angle());
  if (isLaserReleased) StartShot();
  return true;
}

void UniversalWeaponLaser::StartShot() {
  // An effect left running would fight the new one over width and damage.
  laserEffectRoutine.Stop();
  SoundsManager::StopSound(beamSound, object.Id());
  SoundsManager::PlayLoop(beamSound, object.Id());
  isLaserReleased = false;
  hasEverShot = true;
  if (object.IsActive()) laserEffectRoutine = StartRoutine(LaserEffect());
}

Routine UniversalWeaponLaser::LaserEffect() {
  weaponisRecharged = false;
  laser->SetLaserWidth(minWidthLaser);
  laser->object.SetActive(true);
  for (float time = 0; time <= durationLaserEffect; time += Time::frame) {
    // With the default values, one second in gives 0.5: a width of 0.8 and a damage of 2 a second.
    // From the second second on both stay at their highest until the fifth.
    float grown = time < durationScaleLaser ? time / durationScaleLaser : 1;
    laser->SetLaserWidth(Lerp(minWidthLaser, maxWidthLaser, grown));
    currentDamageLaser = Lerp(minDamageLaser, maxDamageLaser, grown);
    if (IsMachineFrozen()) {
      // This hides the beam and begins the recharge by itself, so the steps after the loop are
      // skipped.
      StopLaserEffect();
      co_return;
    }
    co_await NextFrame();
  }
  laser->SetLaserWidth(maxWidthLaser);
  HideBeam();
  DeactivateLaser();
}

void UniversalWeaponLaser::StopLaserEffect() {
  // A weapon that has not fired yet has no effect to stop and is not sent to recharge.
  if (hasEverShot) {
    laserEffectRoutine.Stop();
    StartWeaponRecharge(false);
  }
  HideBeam();
}

// Other lasers hum on.
void UniversalWeaponLaser::HideBeam() {
  if (hasEverShot) SoundsManager::StopSound(beamSound, object.Id());
  laser->object.SetActive(false);
}

void UniversalWeaponLaser::StartWeaponRecharge(bool isFast) {
  // A recharge under way keeps its length; a second request neither restarts nor shortens it.
  if (weaponRechargeRoutine) return;
  weaponisRecharged = true;
  float seconds = isFast ? 0.05f * SimplifiedRechargeFactor() : StandardRechargeTime();
  // One operator out of action is enough: with a multiplier of 2, three seconds become six.
  if (IsCharactersFrozenOrDeath()) seconds *= static_cast<float>(rechargeDelayMultiplier);
  if (object.IsActive()) weaponRechargeRoutine = StartRoutine(LaserRecharge(seconds));
  isLaserReleased = true;
  currentDamageLaser = minDamageLaser;
  nextActionTime = Time::game;
  baseController->OnWeaponRechargeStarted(*this, seconds, isFast);
}

Routine UniversalWeaponLaser::LaserRecharge(float time) {
  co_await WaitThawed(launcher, time);
  weaponisRecharged = false;
  // Clearing the handle lets the next StartWeaponRecharge past its first line.
  weaponRechargeRoutine = {};
}

float UniversalWeaponLaser::GetCurrentDamage() const {
  // The damage is kept per second, so the rate turns it into that of a tick: 2 a second at a rate
  // of 0.5 makes 1, before the multipliers.
  return currentDamageLaser * rateRefresh * damageMultipliers.Multiplier() * HostDamageMultiplier();
}

int UniversalWeaponLaser::GetLayers() const {
  int mask = 0;
  for (const std::string& layer : layersNameForDestruction) mask |= Layers::Mask({layer});
  return mask;
}

void UniversalWeaponLaser::OnPartFrozen(WeaponPart&) {
  if (IsMachineFrozen()) ShowEnergy(false);
  // A frozen launcher only puts out the glow; the crank and its operators stop for a frozen wheel
  // alone.
  if (!IsWheelFrozen()) return;
  CharacterAnimState(false);
  SetWheelState(true);
}

void UniversalWeaponLaser::OnPartUnFrozen(WeaponPart&) {
  // With wheel and launcher both frozen, the first to thaw does not bring the glow back.
  if (!IsMachineFrozen()) ShowEnergy(true);
  if (!wheel || IsWheelFrozen()) return;
  CharacterAnimState(true);
  SetWheelState(false);
}

bool UniversalWeaponLaser::IsWheelFrozen() const { return wheel && wheel->IsFrozen(); }
bool UniversalWeaponLaser::IsMachineFrozen() const { return IsWheelFrozen() || launcher->IsFrozen(); }

void UniversalWeaponLaser::ShowEnergy(bool shown) const {
  if (laserEnergy) laserEnergy->SetActive(shown);
}

void UniversalWeaponLaser::SetWheelState(bool isFixed) const {
  if (Ref<HingeJoint> axle = wheel ? wheel->Get<HingeJoint>() : nullptr)
    MotorWith(*axle, {isFixed ? 0.0f : 100.0f, 9000});
}

// One who is cranking goes on.
void UniversalWeaponLaser::CharacterAnimState(bool isRotate) const {
  if (!isCharacterAnimate) return;
  for (const auto& character : weaponCharacters) {
    Ref<Animator> animator = character && !character->IsFrozen() ? character->AnimatorController() : nullptr;
    if (animator && animator->Value("IsRotate") == 0) animator->Set("IsRotate", isRotate);
  }
}

bool UniversalWeaponLaser::IsAllCharactersFrozen() const {
  // Over an empty list all_of answers true, which would keep a weapon without operators from ever
  // firing.
  if (weaponCharacters.empty()) return false;
  bool areFrozen = std::ranges::all_of(weaponCharacters, [](const auto& one) { return one && one->IsFrozen(); });
  SetWheelState(areFrozen || IsWheelFrozen());
  ShowEnergy(!areFrozen && !IsMachineFrozen());
  return areFrozen;
}

bool UniversalWeaponLaser::IsCharactersFrozenOrDeath() const {
  return std::ranges::any_of(weaponCharacters,
                             [](const auto& one) { return one && (one->IsFrozen() || one->IsKilled()); });
}

// A missing operator does not stand in the way here, whereas in IsAllCharactersFrozen it makes the
// answer false.
bool UniversalWeaponLaser::IsAllCharacterPlayForceAnim() const {
  return !weaponCharacters.empty() && std::ranges::all_of(weaponCharacters, [](const auto& one) {
    return !one || one->IsPlayingForcedAnim() || one->IsKilled();
  });
}

}  // namespace Logic::Weapon::UniversalWeapon
