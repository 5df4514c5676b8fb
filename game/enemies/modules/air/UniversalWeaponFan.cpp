/*
 * Runs a fan that blows wind for a while and repels projectiles that touch it. OnFrame draws an
 * aim, turns the launcher and, once that is on target and recharged, starts ActivateFan, which
 * blows, waits, and then clears weaponAimingStarted for the next round. fanState keeps a second
 * routine from starting meanwhile and tells a thawed fan which animation of wind and sound to take
 * up. Freezing silences the fan without ending the routine; stopping or disabling it ends the
 * routine as well.
 */
#include "game/enemies/modules/air/UniversalWeaponFan.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/IUniversalPart.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/weather/CustomWindZone.h"
#include "game/projectiles/StoneProjectile.h"
#include "game/projectiles/barrels/AcidBarrelProjectile.h"
#include "game/projectiles/bombs/BombProjectile.h"
#include "game/projectiles/energy/TeslaProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponFan::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                          Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  // Comes after the base's set-up. The relay below brings hits on the launcher to
  // OnDetectChildCollision2D, and Reset uses fanAnimator unchecked, so this must have run before
  // it.
  RecalculateAngles();
  if (auto relay = launcher->Get<ChildToParentCollision>()) relay->AddBaseController(this);
  fanAnimator = launcher->GetBelow<Animator>();
}

void UniversalWeaponFan::Reset() {
  UniversalWeaponCannon::Reset();
  DisableWind();
  // OnPartFrozen may have left it switched off.
  fanAnimator->SetEnabled(true);
  weaponisRecharged = false;
  if (object.IsActive()) PlayFanRotationLowSound();
}

// Its first aim is worked out anew: when it was made, it lay in its pool.
void UniversalWeaponFan::OnFrame() {
  if (!MayWork()) return;
  RecalculateAnglesIf(isRecalculateAngleAlweys);
  // A blowing fan neither turns nor draws an aim. Bounds worked out anew above count from the next
  // draw.
  if (fanState == FanState::Active) return;
  // True once per round: this frame draws the aim, later ones turn towards it, and the wind starts
  // in a frame that finds the barrel there.
  if (!std::exchange(weaponAimingStarted, true)) {
    GetCannonAimingDistance();
    GetCannonShootForce();
    SetCharacterAnimationTime();
  } else if (!CheckCannonRotation() && !shootWithoutRotation) {
    TurnLauncherBy(rotationSpeed);
  } else if (weaponisRecharged) {
    StartRoutine(ActivateFan());
  }
}

bool UniversalWeaponFan::MayWork() {
  // The checks run from left to right, so baseController is known to exist before the next line
  // asks it.
  if (!baseController || isDestroyed || CheckLauncherDestroyed() || IsWeaponOverSideScreen(*launcher)) return false;
  if (baseController->IsGameEnded() || !weaponIsActive || IsStoppedByCrewDeath()) return false;
  return !IsUnitInBubble() && !IsLauncherFrozen() && !IsStoppedByOperators();
}

Routine UniversalWeaponFan::ActivateFan() {
  // Set before the wait, so that OnFrame does not start the routine again.
  fanState = FanState::Active;
  fanAnimator->Set("fastSpin", true);
  // An enemy's fan looks to the left, the tower's to the right.
  bool isEnemy = static_cast<bool>(baseController->GetWeaponGeneric());
  if (isEnemy) KeepWindOffPlayer();
  // A launcher at 10 blows towards -170 for an enemy and towards 10 for the tower; fractions of a
  // degree are cut off.
  int direction = static_cast<int>(launcher->Get<Body>()->Angle()) - (isEnemy ? 180 : 0);
  Additional::CustomWindZone::ChangeWind(windZone->object, direction, Random::Shared().Range(minFanForce, maxFanForce));
  SetParticleStateEmission(true);
  PlayWindLoopSound();
  PlayFanRotationHighSound();
  StopFanRotationLowSound();
  co_await Seconds(fanActiveStateDuration);
  StopFanRotationHighSound();
  StopWindLoopSound();
  PlayFanRotationLowSound();
  DisableWind();
  // Lets the next working frame draw a new aim, which may be turned to while the recharge runs.
  weaponAimingStarted = false;
  StartWeaponRecharge(false);
}

// A tablet's view brings the fan so near that every shot would fall back on the weapon it has just left.
void UniversalWeaponFan::KeepWindOffPlayer() {
  constexpr float roomForShots = 7, shortest = 4;
  auto* area = dynamic_cast<BoxCollider*>(windZone->AreaCollider().Get());
  Ref<PlayerWeaponController> player = InfoGameplayController::instance->playerWeaponController;
  if (!area || !player || player->clearZones.empty()) return;
  // The full length is kept from the first call, so a wind shortened once can grow again when
  // there is more room.
  if (windLength == 0) windLength = area->Size().x;
  float beginning = area->Offset().x + area->Size().x / 2;  // it reaches to the left from there
  Rect weapon = player->clearZones.front()->Bounds();
  // With the wind's right end at 20 and the weapon's right edge at 5, 8 are left. A full length of
  // 12 is cut to 8; a room of 2 would give the shortest, 4.
  float room = windZone->transform.Position().x + beginning - (weapon.x + weapon.width) - roomForShots;
  float length = std::clamp(room, shortest, windLength);
  for (const Ref<ParticleSystem>& gusts : fanParticles) {
    // Measured against the present length, so this must come before SetSize. From 12 to 8 lives
    // shrink to two thirds, and back to 12 they grow by half.
    float change = length / area->Size().x;  // a gust flies as far as it lives
    gusts->life = {gusts->life.from * change, gusts->life.to * change};
  }
  area->SetSize({length, area->Size().y});
  // The centre moves by half the length, which keeps the right end where it was.
  area->SetOffset({beginning - length / 2, area->Offset().y});
}

void UniversalWeaponFan::DisableWind() {
  // Ends neither the routine nor the sounds; callers that need this do it themselves.
  fanState = FanState::Passive;
  if (fanAnimator) fanAnimator->Set("fastSpin", false);
  Additional::CustomWindZone::ChangeWind(windZone->object, 0, 0);
  SetParticleStateEmission(false);
}

void UniversalWeaponFan::OnDetectChildCollision2D(SceneObject&, const Contact& collision) {
  FanReaction(*collision.object);
}

void UniversalWeaponFan::FanReaction(SceneObject& obj) {
  using namespace Projectile;
  Ref<BaseProjectile> projectile = obj.Get<BaseProjectile>();
  if (IsLauncherFrozen() || !obj.HasTag(Tags::Projectile) || !projectile) return;
  // The type is checked besides the class: a StoneProjectile of another type goes on to the tests
  // below and may be repelled.
  if (auto stone = obj.Get<StoneProjectile>(); stone && stone->projectileType == ProjectileType::Stone)
    return stone->DestroyProjectile();
  if (auto barrel = obj.Get<AcidBarrelProjectile>(); barrel && barrel->projectileType == ProjectileType::AcidBarrel)
    return barrel->DestroyProjectile();
  // These pass without being destroyed or repelled.
  if (obj.Get<BombProjectile>() || obj.Get<TeslaProjectile>() ||
      projectile->projectileType == ProjectileType::BlackHole)
    return;
  projectile->Repel(RepelSettings::Repel());
}

void UniversalWeaponFan::OnPartFrozen(WeaponPart&) {
  // Other parts may freeze without any effect on the fan.
  if (!IsLauncherFrozen()) return;
  // Only the collider goes off, while ActivateFan keeps counting its time.
  windZone->AreaCollider()->SetEnabled(false);
  fanAnimator->SetEnabled(false);
  SetParticleStateEmission(false);
  StopSounds();
}

void UniversalWeaponFan::OnPartUnFrozen(WeaponPart& part) {
  if (!IsLauncher(part) || isDestroyed) return;
  // Without force the wind has ended, and its area stays off.
  if (windZone->ActualForce() > 0) windZone->AreaCollider()->SetEnabled(true);
  fanAnimator->SetEnabled(true);
  SetParticleStateEmission(fanState == FanState::Active);  // its wind may have ended in the ice
  fanState == FanState::Active ? PlayFanRotationHighSound() : PlayFanRotationLowSound();
}

// The routine that it ends would have silenced the wind.
void UniversalWeaponFan::StopWeaponShooting() {
  UniversalWeaponCannon::StopWeaponShooting();
  DisableWind();
  StopRoutines();
  // The low rotation sound is not touched here.
  StopWindLoopSound();
  StopFanRotationHighSound();
}

void UniversalWeaponFan::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  StopSounds();
}

void UniversalWeaponFan::OnPartDestroyed() {
  if (launcherPart->IsDestroyed()) StopSounds();
}

void UniversalWeaponFan::OnDisabled() {
  UniversalWeaponCannon::OnDisabled();
  // Cuts ActivateFan off before its own DisableWind; Reset makes up for that.
  StopRoutines();
  StopSounds();
}

void UniversalWeaponFan::SetParticleStateEmission(bool state) const {
  for (const Ref<ParticleSystem>& gusts : fanParticles) gusts->emitting = state;
}

void UniversalWeaponFan::PlayFanSound(const SoundName& name) const {
  // A fan without windLoopSound plays no rotation sounds either. Id() ties the loop to this
  // module, and StopFanSound needs the same one to end it.
  if (launcherPart && !IsLauncherFrozen() && !windLoopSound.empty() && !name.empty())
    SoundsManager::PlayLoop(name, Id());
}

void UniversalWeaponFan::StopFanSound(const SoundName& name) const {
  if (SoundsManager::instance && !name.empty()) SoundsManager::StopSound(name, Id());
}

void UniversalWeaponFan::StopSounds() const {
  for (const SoundName& name : {windLoopSound, fanLowRotationSound, fanHighRotationSound}) StopFanSound(name);
}

}  // namespace Logic::Weapon::UniversalWeapon
