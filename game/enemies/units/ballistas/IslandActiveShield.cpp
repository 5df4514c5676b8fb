/*
 * Runs the cannon and the shield of a fortress, and decides when the whole is lost. Each frame it
 * checks for that, sends men away from lost stations, and only then works the cannon and the
 * spoon. For a shot, ShootDelay swings the shield open, fires and swings it shut. Losses come in
 * through CharacterKilled, PartDestroyed and LauncherDestroyed, which clear the flags that the
 * ticks read: canShoot, canSpoonShoot and protectionWorking. Once the cannon cannot shoot,
 * ProtectionRandomWork moves the shield idly.
 */
#include "game/enemies/units/ballistas/IslandActiveShield.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/operators/angle/GunCharacter.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Ballista {

void IslandActiveShield::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  IslandLauncher::InitializeWeapon(projectileControl, controller);
  protectionPart = protectionJoint->Get<WeaponPart>();
  spoonSpring = weaponSpoon->Get<SpringJoint>();
  spoonDefaultRotation = weaponSpoon->transform.LocalAngle();
  // The limits are offsets from the resting angle read above; SetSpoonRotation adds the two.
  minSpoonRotate = weaponSpoon->Get<HingeJoint>()->limits.lower;
  maxSpoonRotate = weaponSpoon->Get<HingeJoint>()->limits.upper;
  for (const auto& man : {protectionCharacter, spoonCharacter})
    if (!IsInCrew(man)) man->InitCharacter(*this);
}

void IslandActiveShield::SpawnWeapon() {
  if (spoonProjectile && !spoonProjectile->transform.IsBelow(transform)) spoonProjectile = nullptr;  // as its launcher
  IslandLauncher::SpawnWeapon();
  for (const auto& man : {protectionCharacter, spoonCharacter})
    if (!IsInCrew(man)) man->ResetCharacter();
  HoldLauncher(20000);
  // The limits are off while the launcher works; WeaponDestroyed turns them on again for its fall.
  ballistaLauncher->Get<HingeJoint>()->useLimits = false;
  DelayFirstShot(DelayAfterStartShooting, canShootTime);
  protectionJoint->motor = protectionClosing;
  protectionWorking = canSpoonShoot = spoonRecharged = true;
  isCannonCharacterStartedEscaping = protectionMovement = randomProtectionMovement = false;
  spoonAimDistance = noAim;
  // One man for each station. CharacterKilled counts them down, and at 0 the fortress falls.
  currentWeaponCharacters = 3;
  SetGunnerHolding(true);
  cannonCharacter->EnableShieldPart();
}

void IslandActiveShield::SetGunnerHolding(bool holds) {
  if (auto gunner = FirstOperator()->Get<Character::GunCharacter>()) gunner->SetEnabled(holds);
}

void IslandActiveShield::OnFrame() {
  if (!WeaponController()) return;
  // Both calls stand before the return below, so losses are dealt with even while the game is
  // paused or the weapon inactive.
  CheckTotalWeaponStates();
  LeaveLostStations();
  if (Time::scale == 0 || !IsWeaponActive() || isDestroyed) return;
  CannonWorkTick();
  SpoonWorkTick();
}

void IslandActiveShield::CheckTotalWeaponStates() {
  // Losing either the part or its man puts a station out. The shield's station has no say here.
  bool isCannonOut = weaponCannon->IsDestroyed() || cannonCharacter->IsKilled();
  bool isSpoonOut = weaponSpoon->IsDestroyed() || spoonCharacter->IsKilled();
  if (isCannonOut && isSpoonOut && !isDestroyed) WeaponDestroyed();
}

void IslandActiveShield::LeaveLostStations() {
  // A frozen man stays for now; as this is asked every frame, he flees once he has thawed.
  auto canFlee = [](const auto& man) { return !man->IsKilled() && !man->IsFrozen() && !man->IsEscaping(); };
  // The exchange stands last, so the flag is not used up while the man cannot flee yet.
  if (weaponCannon->IsDestroyed() && canFlee(cannonCharacter) &&
      !std::exchange(isCannonCharacterStartedEscaping, true)) {
    SetGunnerHolding(false);
    cannonCharacter->StartCharacterEscaping();
  }
  if (weaponSpoon->IsDestroyed() && canFlee(spoonCharacter)) spoonCharacter->StartCharacterEscaping();
  if (protectionPart->IsDestroyed() && canFlee(protectionCharacter)) protectionCharacter->StartCharacterEscaping();
}

void IslandActiveShield::CannonWorkTick() {
  if (IsFirstOperatorDancing() || !IsRecharged) return;
  if (!canShoot) {
    // randomProtectionMovement stays set until the next spawn, so the idle routine starts only
    // once.
    if (protectionWorking && !randomProtectionMovement) StartRoutine(ProtectionRandomWork());
    return;
  }
  // Without a shield ShootDelay skips both swings and their waits.
  if (protectionPart->IsDestroyed()) protectionWorking = false;
  if (!CheckFrozenLauncherState() || cannonCharacter->IsFrozen() || Time::game < canShootTime) return;
  // PrepareShot stands first, so the cannon goes on aiming while the shield still swings shut;
  // protectionMovement holds back the next shot until then.
  if (PrepareShot() && !delayStarted && !protectionMovement) shootDelay = StartRoutine(ShootDelay());
}

void IslandActiveShield::LoadProjectileToCatapult() {
  IslandLauncher::LoadProjectileToCatapult();
  HideInBarrel();
}

Routine IslandActiveShield::ShootDelay() {
  auto isShieldFrozen = [this] { return protectionPart->IsFrozen(); };
  // A killed man would hold this wait for good, so ProtectionCharacterKilled stops the routine.
  auto isUnmanned = [this] {
    return protectionCharacter->IsKilled() || protectionCharacter->IsFrozen() ||
           protectionCharacter->IsPlayingForcedAnim();
  };
  delayStarted = true;
  if (protectionWorking) {
    co_await While(isShieldFrozen);
    co_await While(isUnmanned);
    protectionMovement = true;
    SwingProtection(true);
    co_await Seconds(0.3f);
    // Man or shield may have been frozen during the 0.3 seconds, so both are asked again before
    // the shot.
    co_await While(isShieldFrozen);
    co_await While(isUnmanned);
  }
  co_await While([this] { return IsLauncherFrozen() || cannonCharacter->IsFrozen(); });
  // The waits may have outlasted the fortress.
  if (isDestroyed) co_return;
  Shoot();
  co_await Seconds(0.2f);
  co_await While(isUnmanned);
  // Read afresh, since the shield can be lost between the two swings.
  if (protectionWorking) {
    SwingProtection(false);
    co_await While(isShieldFrozen);
    co_await While(isUnmanned);
  }
  protectionMovement = false;
}

void IslandActiveShield::Shoot() {
  FireFromBarrel();
  SoundsManager::PlaySound("EnemyCannon_Shoot");
  IslandLauncher::Shoot();
}

Routine IslandActiveShield::ProtectionRandomWork() {
  randomProtectionMovement = true;
  // Opens first, then shuts and opens by turns, with 1.5 to 3 seconds after each swing.
  for (bool open = true; protectionWorking && !isDestroyed; open = !open) {
    co_await While([this] {
      return protectionPart->IsFrozen() || protectionCharacter->IsFrozen() || protectionCharacter->IsKilled();
    });
    SwingProtection(open);
    co_await Seconds(Random::Shared().Range(1.5f, 3.0f));
  }
}

void IslandActiveShield::SwingProtection(bool open) {
  protectionJoint->motor = open ? protectionOpening : protectionClosing;
  protectionCharacter->SetCharacterAnimationTime(open ? GameMath::maxAimingSwipeDistance
                                                      : GameMath::minAimingSwipeDistance);
  // The gunner's own shield part is on while the protection is shut and off while it is open.
  if (!open) return cannonCharacter->EnableShieldPart();
  cannonCharacter->DisableShieldPart();
  if (!protectionPart->IsDestroyed()) SoundsManager::PlaySound("EnemyActiveShield_ShieldMovement", {.volume = 0.75f});
}

void IslandActiveShield::OnCharacterFrozen() {
  // The call names no man, so the spoon's operator is asked himself.
  if (spoonCharacter->IsFrozen()) canSpoonShoot = false;
}

// The thaw of another brings no dead man back to the spoon.
void IslandActiveShield::OnCharacterUnFrozen() {
  if (!spoonCharacter->IsFrozen() && !spoonCharacter->IsKilled()) canSpoonShoot = true;
}

void IslandActiveShield::LauncherDestroyed(SceneObject& /*launcher*/) {
  canShoot = false;
  SetGunnerHolding(false);
  FirstOperator()->SetIsEscaping(true);
  FirstOperator()->EscapingProcess();
}

void IslandActiveShield::CharacterKilled(Character::CharacterBase& character) {
  // Deaths after the fall are not counted, which keeps the count from going below 0.
  if (isDestroyed || currentWeaponCharacters < 1) return;
  if (&character == FirstOperator().Get()) {
    canShoot = false;
    FreeLoadedCatapult();
  }
  if (&character == spoonCharacter.Get()) canSpoonShoot = false;
  if (&character == protectionCharacter.Get()) ProtectionCharacterKilled();
  if (--currentWeaponCharacters == 0) WeaponDestroyed();
}

// Leaves the shield open, so the cannon can fire on without its man. A shot under way may be
// waiting for him: its routine is stopped, and delayStarted is cleared so that CannonWorkTick can
// start another.
void IslandActiveShield::ProtectionCharacterKilled() {
  protectionJoint->motor = protectionOpening;
  cannonCharacter->DisableShieldPart();
  protectionWorking = protectionMovement = delayStarted = false;
  shootDelay.Stop();
}

void IslandActiveShield::PartDestroyed(bool isCritical) {
  IslandLauncher::PartDestroyed(isCritical);
  auto isAtPost = [](const auto& man) { return !man->IsEscaping() && !man->IsKilled(); };
  auto isLost = [](const auto& part) { return part->IsDestroyed(); };
  if (isAtPost(protectionCharacter) && std::ranges::any_of(partForEscapeCharacterProtection, isLost))
    protectionCharacter->StartCharacterEscaping();
  // Passes over a man who is already fleeing; a second mirroring would turn him back, from -1 to
  // 1.
  if (!isAtPost(spoonCharacter) || !isLost(weaponSpoon)) return;
  spoonCharacter->ReleaseWeaponParts();
  if (!spoonCharacter->IsFrozen()) {
    Vector3 scale = spoonCharacter->transform.LocalScale();
    spoonCharacter->transform.SetLocalScale({-scale.x, scale.y, scale.z});
  }
  spoonCharacter->StartCharacterEscaping();
}

void IslandActiveShield::WeaponDestroyed() {
  // The base class does not know the spoon's projectile, so it is let go here.
  Drop(spoonProjectile);
  IslandLauncher::WeaponDestroyed();
  ballistaLauncher->Get<HingeJoint>()->useLimits = true;
  LetLauncherFall();
}

}  // namespace Logic::Weapon::Ballista
