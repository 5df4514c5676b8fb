/*
 * Runs a cannon that fires straight down and then turns untouchable for a while. OnFrame loads and
 * aims, then hands over to FireAndHide, which carries the shot, the hiding and the recharge in one
 * routine while isGhostModeEnable holds OnFrame back. BecomeHologram gathers the bodies and
 * sprites below the controller, and SetUntouchable switches those same lists off and on again.
 * BecomeVisible therefore relies on the lists from the last BecomeHologram.
 */
#include "game/enemies/units/classic/EnemyIslandGhost.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

void EnemyIslandGhost::InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                        ::WeaponController& controller) {
  EnemyBallistaBase::InitializeWeapon(projectileControl, controller);
  ghostMaterial = Content::Load<Material>("Materials/Hologram");
  // The generator's material stands for all: on its return, every gathered sprite gets this one.
  initialMaterial = generator->GetSpriteRenderer()->material;
  if (shootWithoutRotation) maxAimBound = minAimBound = 0;
}

void EnemyIslandGhost::SpawnWeapon() {
  // It may have been taken away as a hologram, so its bodies and colliders are switched on again
  // before the base class sets up the launcher.
  BecomeVisible();
  Enemy_Island_Cannon::SpawnWeapon();
  isGhostModeEnable = isCharacterVictoryAnimPlay = false;
}

void EnemyIslandGhost::OnFrame() {
  if (Time::scale == 0 || !WeaponController() || isDestroyed) return;
  if (!IsWeaponActive()) return RestoreGunnersClips();
  if (!canShoot || !CheckFrozenLauncherState() || isGhostModeEnable || Time::game < canShootTime) return;
  if (!projectile) return LoadProjectileToCatapult();
  if (AngleToRotate == noAim) {
    GetNextAIAimDistance(false);
    return SetCharacterAnimationTime();
  }
  if (!shootWithoutRotation && !IsLauncherAtAim()) return TurnLauncherBy(1);
  if (!delayStarted) StartRoutine(FireAndHide());
}

void EnemyIslandGhost::RestoreGunnersClips() {
  // The exchange lets this run once; SpawnWeapon arms it again.
  if (std::exchange(isCharacterVictoryAnimPlay, true)) return;
  Logic::Character::CharacterBase& gunner = *weaponCharacters.front();
  gunner.AnimatorController()->controller = gunner.OldAnimController();
}

Routine EnemyIslandGhost::FireAndHide() {
  auto isDancing = [this] { return IsFirstOperatorDancing(); };
  delayStarted = isGhostModeEnable = true;
  if (Animator& gunner = *weaponCharacters.front()->AnimatorController(); gunner.HasState("ButtonPush"))
    gunner.Play("ButtonPush");
  co_await While(isDancing);
  co_await Seconds(0.6f);
  // The gunner or launcher may have been frozen during the pause, so the shot is held until
  // nothing hinders it.
  co_await While([this] { return IsLauncherFrozen() || !canShoot || IsFirstOperatorDancing(); });
  Shoot();
  // A frozen generator delays the hiding until it has thawed.
  co_await While([this] { return generator->IsFrozenOrDestroyed() || IsFirstOperatorDancing(); });
  co_await Seconds(delayAfterShoot);
  co_await While(isDancing);
  if (isDestroyed) co_return;

  CanTakeEarthquakeDamage = false;
  if (!generator->IsDestroyed() && !generator->IsFrozen()) {
    // Must come before BecomeHologram, which would otherwise gather the stuck projectiles' bodies
    // and sprites with its own.
    ShedEffects();
    co_await Seconds(0.01f);
    if (!isDestroyed) BecomeHologram();
    co_await Seconds(ghostModeDuration);
    // Does nothing if WeaponDestroyed has already ended the ghost state during the wait.
    BecomeVisible();
  }
  GetNextShootRechargeTime(false);
  co_await Seconds(ShootRechargeTime);
  isGhostModeEnable = false;
  CanTakeEarthquakeDamage = true;
}

void EnemyIslandGhost::Shoot() {
  Ref<Logic::Projectile::BaseProjectile> missile = std::exchange(projectile, nullptr);
  if (!missile) return;
  missile->transform.SetAngles({0, 0, 90});
  missile->object.SetActive(true);
  // Turned by 90 degrees, the missile's right points up, so the push is (0, -300), straight down.
  // A rocket is given (0, 300) instead.
  Vector2 push = missile->transform.Right() * -300;
  if (auto* rocket = dynamic_cast<Logic::Projectile::SelfDirectedRocketProjectile*>(missile.Get())) {
    rocket->delayToFlyInPlayer = 0.1f;  // it turns before it reaches the ground
    push = -push;                       // a rocket leaves against its push
  }
  missile->Shoot(push, true);
}

void EnemyIslandGhost::ShedEffects() {
  for (const auto& stuck : WeaponController()->GetAllBelow<Logic::Projectile::BaseProjectile>()) {
    // Taken off the weapon first, so that a pooled projectile doesn't stay its child.
    stuck->transform.SetParent(nullptr);
    stuck->ReturnToPool();
  }
  for (const Ref<WeaponPart>& part : weaponParts) {
    part->StopBlackHoleEffect();
    part->DisableWeaponEffects();
  }
  for (const auto& character : weaponCharacters) {
    character->StopBlackHoleEffect();
    character->DisableWeaponEffects();
    for (const auto& limb : character->PartList()) limb->UnfrozenPart();
  }
}

void EnemyIslandGhost::BecomeHologram() {
  SoundsManager::PlaySound("EnemyGhost_InvisibleActivated");
  rigidbodies = WeaponController()->GetAllBelow<Body>();
  // SetUntouchable(false) turns on every body in the list, so those that were off beforehand must
  // not be in it.
  std::erase_if(rigidbodies, [](const auto& body) { return !body->Simulated(); });  // such as a hat that is worn
  spritesRenderer = WeaponController()->GetAllBelow<SpriteRenderer>();
  SetUntouchable(true);
}

void EnemyIslandGhost::BecomeVisible() {
  if (!isInGhostState) return;
  SoundsManager::StopSound("EnemyGhost_InvisibleActivated");
  SetUntouchable(false);
}

void EnemyIslandGhost::SetUntouchable(bool untouchable) {
  IsInvulnerability = isGhostEffectActive = isInGhostState = untouchable;
  for (const auto& character : weaponCharacters) character->IsInvulnerability = untouchable;
  // Things gathered at the start may be gone by the time it becomes visible again, hence the null
  // checks.
  for (const Ref<Body>& body : rigidbodies)
    if (body) body->SetSimulated(!untouchable);
  for (const Ref<SpriteRenderer>& look : spritesRenderer)
    if (look) look->material = untouchable ? ghostMaterial : initialMaterial;
  for (const Ref<Collider>& collider : platformColliders) collider->SetEnabled(!untouchable);
}

void EnemyIslandGhost::WeaponDestroyed() {
  // The bodies must be simulated again before the base class lets the launcher fall.
  BecomeVisible();
  Enemy_Island_Cannon::WeaponDestroyed();
}
