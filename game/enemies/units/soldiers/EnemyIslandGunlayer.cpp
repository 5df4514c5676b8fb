/*
 * Takes a gunner through two routines, one after the other. LayLaser turns him, as a ghost, onto a
 * random block of the tower, calls a rocket there, makes him solid and lays him down; it then
 * starts Snipe, which aims and shoots until the unit is lost or the game ends. Both turn the body
 * through one shared tween, which freezing pauses and death kills. The rocket is reported back
 * through OnProjectileShooted, and its return to the pool hides the mark on the target.
 */
#include "game/enemies/units/soldiers/EnemyIslandGunlayer.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/rays/Laser.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/cannons/UniversalWeaponBehindScreen.h"
#include "game/enemies/modules/defences/UniversalGhostMode.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/night/DarkModeLight.h"
#include "game/projectiles/rockets/MegaRocketProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

void EnemyIslandGunlayer::OnCreated() {
  EventManager::projectileReturnedToPool.Add(this, &EnemyIslandGunlayer::OnProjectileReturnedToPool);
}

void EnemyIslandGunlayer::OnDestroyed() {
  // CallRocket takes the mark out of this unit's hierarchy, so it wouldn't be destroyed along with
  // the unit.
  if (aimObject) Destroy(aimObject);
  EventManager::projectileReturnedToPool.Remove(this, &EnemyIslandGunlayer::OnProjectileReturnedToPool);
}

void EnemyIslandGunlayer::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  crossbow->SetAsLauncher();
  ghostModeController = GetBelow<UniversalWeapon::UniversalGhostMode>();
  behindScreenWeapon = GetBelow<UniversalWeapon::UniversalWeaponBehindScreen>();
}

void EnemyIslandGunlayer::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  crossbow->GetRigidbody()->SetKind(BodyKind::Kinematic);
  // Both delays are kept so that losing or disabling the unit can cancel them before they fire.
  // The laser's runs on the real clock, the ghost's on the game's.
  ghostDelay = CallAfter(0.01f, Clock::Game, this, [this] { SetGhostly(true); });
  laserDelay = CallAfter(0.5f, Clock::Real, this, [this] { StartRoutine(LayLaser()); });
  // Removed before it is added, so a unit that spawns again doesn't hold the handler twice.
  Gunner().Killed.Remove(this, &EnemyIslandGunlayer::CharacterDeathHandler);
  Gunner().Killed.Add(this, &EnemyIslandGunlayer::CharacterDeathHandler);
  ChooseTowerPart();
}

void EnemyIslandGunlayer::ChooseTowerPart() {
  constexpr int mostDraws = 101;
  const auto& blocks = InfoGameplayController::instance->towerParts;
  towerPartTarget = nullptr;
  // The limit keeps a tower without active blocks from hanging the game. If the draws run out, the
  // last block drawn stays the target; a null one makes TargetPosition use the tower's own
  // position.
  for (int draw = 0; draw < mostDraws && !blocks.empty(); draw++) {
    towerPartTarget = blocks[Random::Shared().Range(0, static_cast<int>(blocks.size()))];
    if (towerPartTarget && towerPartTarget->IsActive()) return;
  }
}

Vector3 EnemyIslandGunlayer::TargetPosition() const {
  return (towerPartTarget ? towerPartTarget->transform : *InfoGameplayController::instance->towerPosition).Position();
}

bool EnemyIslandGunlayer::IsInGhostState() const { return ghostModeController->IsActivated(); }

void EnemyIslandGunlayer::SetGhostly(bool isGhost) {
  isGhostEffectActive = isGhost;
  isGhost ? ghostModeController->EnableGhostMode() : ghostModeController->DisableGhostMode();
}

Routine EnemyIslandGunlayer::LayLaser() {
  // With the default times the laser comes on 2 seconds in, the body then turns for 2 seconds, and
  // the rocket is called at 4, or later if he is frozen or in a forced clip.
  Ref<Animator> pose = Gunner().AnimatorController();
  // From here until he lies down no clip should play while the tween turns him, but a forced one
  // is left to run.
  if (!Gunner().IsPlayingForcedAnim()) pose->SetEnabled(false);
  SetBodyRotation(0.1f, {-30, 0});
  co_await Seconds(delayLaserAiming);

  SoundsManager::PlaySound(aimingSound);
  EnableLaser();
  SetBodyRotation(delayLaserAiming, TargetPosition());
  co_await Seconds(layingDuration);
  co_await UntilGunnerIsFree();

  AimingIntoPlayer(1);
  pose->SetEnabled(true);
  pose->Play("ToLie");
  CallRocket();
  DisableLaser();
  SetGhostly(false);
  // The name is checked as well, since the progress alone could still be that of the clip before.
  co_await Until([pose] { return pose->State() == "ToLie" && pose->Progress() >= 1; });
  co_await UntilGunnerIsFree();

  StartRoutine(Snipe());
  pose->Play("IdleLie");
}

// It never ends for a lost unit.
Routine EnemyIslandGunlayer::UntilGunnerIsFree() {
  co_await While([this] { return Gunner().IsFrozen() || Gunner().IsPlayingForcedAnim() || isDestroyed; });
}

void EnemyIslandGunlayer::EnableLaser() {
  laser->object.SetActive(true);
  laser->SetLaser(laserStartPosition->Position(), {InfoGameplayController::instance->HorizontalExtendLeft() - 10, 0},
                  180);
  laser->mainLine->transform.SetLocalAngles({0, 0, 180});
  aimObject->SetActive(false);
  laserRefresh = StartRoutine(RefreshLaserLights());
}

Routine EnemyIslandGunlayer::RefreshLaserLights() {
  // Only particle systems that carry a DarkModeLight are switched off and, a moment later, on
  // again. If DisableLaser stops this in between, they stay off until the laser is next enabled.
  auto switchLights = [this](bool on) {
    for (const Ref<ParticleSystem>& system : laser->particles)
      if (system && system->Get<DarkModeLight>()) system->object.SetActive(on);
  };
  switchLights(false);
  co_await Seconds(0.001f);
  switchLights(true);
}

void EnemyIslandGunlayer::DisableLaser() {
  laser->object.SetActive(false);
  laserRefresh.Stop();
}

void EnemyIslandGunlayer::CallRocket() {
  // The spawn comes first: the mark is shown only if OnProjectileShooted has recorded a rocket by
  // the time that is tested.
  behindScreenWeapon->SpawnRocket(TargetPosition());
  // Without a parent the mark stays on its spot, however the unit moves.
  aimObject->transform.SetParent(nullptr);
  aimObject->transform.SetPosition(TargetPosition());
  aimObject->SetActive(static_cast<bool>(megaRocketProjectile));  // only the rocket's end takes it away
}

void EnemyIslandGunlayer::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                              ProjectileType) {
  // Other modules' shots must not be taken for the rocket.
  if (!dynamic_cast<UniversalWeapon::UniversalWeaponBehindScreen*>(&module)) return;
  megaRocketProjectile = projectile;
  // Its way from the right edge mostly leads through his own island.
  for (const Ref<Collider>& own : WeaponController()->GetAllBelow<Collider>()) projectile->physicCollider->Ignore(*own);
  if (auto* rocket = dynamic_cast<Projectile::MegaRocketProjectile*>(projectile.Get()))
    rocket->SetHealthMultiplier(GetWeaponHealthMultiplier());
  auto& damages = *projectile->ContactsDetector->damagesData;
  // The projectile's own runtime multiplier is kept as a factor: a ram damage of 20 and a
  // multiplier of 1.5 give 30.
  damages.SetTempSplashDamageMultiplier(WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()) *
                                        damages.SplashDamageMultiplierRuntime());
}

void EnemyIslandGunlayer::OnProjectileReturnedToPool(Ref<Projectile::BaseProjectile> projectile) {
  // Called for other units' projectiles too. The reference is dropped with the rocket's return,
  // because a pooled object may fly again for somebody else.
  if (!megaRocketProjectile || projectile != megaRocketProjectile) return;
  if (aimObject) aimObject->SetActive(false);
  megaRocketProjectile = nullptr;
}

void EnemyIslandGunlayer::ReturnMegaRocketToPool() {
  if (megaRocketProjectile) megaRocketProjectile->ReturnToPool();
}

// Each bullet leaves along the aim that he took at the one before.
Routine EnemyIslandGunlayer::Snipe() {
  Ref<Animator> pose = Gunner().AnimatorController();
  pose->speed = 1;
  co_await UntilGunnerIsFree();
  co_await Seconds(delayStartShooting);
  while (!isDestroyed && !isGameEnded) {
    // LayLaser starts this routine just before it plays IdleLie, and a forced clip may replace
    // that later; no shot is fired in another pose.
    co_await Until([this, pose] { return !Gunner().IsFrozen() && !isDestroyed && pose->State() == "IdleLie"; });
    AimingIntoPlayer(1.5f);
    LoadProjectileToCatapult();
    Shoot();
    co_await UntilGunnerIsFree();
    // A freeze doesn't stop the recharge, only the shot after it.
    co_await Seconds(GetRechargeTime());
    co_await UntilGunnerIsFree();
  }
}

void EnemyIslandGunlayer::LoadProjectileToCatapult() {
  if (isGameEnded) return;
  projectiles = LevelProjectileControl()->GetSpecialProjectileFromAiPool(CatapultName(), ProjectileType::BulletPierce);
  if (projectiles) projectiles->SpawnProjectileAtCatapult(GameSide(), projectilePosition, projectileScaleFactor);
}

void EnemyIslandGunlayer::Shoot() {
  // The pool may have had no bullet to give; this round then passes without a shot or a sound.
  if (isGameEnded || !projectiles) return;
  projectiles->object.SetActive(true);
  projectiles->Shoot(Vector2(projectilePosition->Right()) * -projectileShootForceMultipliar, true);
  SoundsManager::PlaySound("MusketFire");
  projectiles = nullptr;
}

float EnemyIslandGunlayer::GetRechargeTime() const {
  // The factor is applied after the draw: 3 seconds at a factor of 1.5 become 4.5.
  float seconds = Random::Shared().Range(minRechargeTime, maxRechargeTime);
  Ref<InitController> game = InitController::instance;
  return game && game->IsLevelSimplified() ? seconds * game->SimplifiedShootSpeedMultiplier() : seconds;
}

void EnemyIslandGunlayer::AimingIntoPlayer(float duration) {
  constexpr float leanWhenLying = 61;
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  if (isGameEnded || !level || level->playerCharacters.empty() || !level->playerCharacters.front() || !bodyCharacter)
    return;
  // From below the deck a bullet for his feet would only hit its edge.
  Vector2 line = bodyCharacter->transform.Position() - level->playerCharacters.front()->Head()->transform.Position();
  Random& random = Random::Shared();
  int miss = WeaponIsStupid() ? (random.Chance(0.5f) ? -1 : 1) * random.Range(3, 5) : 0;
  // The line runs from the target to him, so a target straight to his left gives 0 and a turn to
  // 61. A stupid one who misses by -4 turns to 57.
  TurnBody(line.Angle() + leanWhenLying + static_cast<float>(miss), duration);
}

void EnemyIslandGunlayer::SetBodyRotation(float duration, Vector2 destination) {
  TurnBody((Vector2(bodyCharacter->transform.Position()) - destination).Angle(), duration);
}

void EnemyIslandGunlayer::TurnBody(float angle, float duration) {
  // Two turns at once would pull the body to different angles.
  rotateTween.Kill();
  rotateTween = RotateTo(bodyCharacter->transform, angle, duration);
}

void EnemyIslandGunlayer::OnPartFrozen(WeaponPart&) {
  // Between turns a frozen crossbow leaves the animator alone.
  if (!crossbow->IsFrozen() || !rotateTween.IsPlaying()) return;
  rotateTween.Pause();
  Gunner().AnimatorController()->SetEnabled(false);
}

// Another turn may have replaced the paused one: he must move again all the same.
void EnemyIslandGunlayer::OnPartUnFrozen(WeaponPart& part) {
  if (&part != crossbow.Get() || crossbow->IsFrozen() || Gunner().IsKilled() || Gunner().IsEscaping()) return;
  rotateTween.Play();
  if (!Gunner().IsFrozen()) Gunner().AnimatorController()->SetEnabled(true);
}

void EnemyIslandGunlayer::CharacterDeathHandler(Character::CharacterBase&) { rotateTween.Kill(); }

void EnemyIslandGunlayer::PartDestroyed(bool isCritical) {
  if (!isCritical) return;
  // Stops the routines and the turn before the ragdoll takes over, or they would go on moving a
  // dead man.
  WeaponDestroyed();
  Gunner().ActivateRagdoll();
  Gunner().CharacteKilled();
}

void EnemyIslandGunlayer::WeaponDestroyed() {
  // The copies refer to the same tweens, so this ends the originals. A delay left running would
  // make the wreck ghostly or start the laser on it.
  for (Tween tween : {rotateTween, ghostDelay, laserDelay}) tween.Kill();
  StopRoutines();
  DisableLaser();
  if (IsInGhostState()) SetGhostly(false);  // a hologram's wreck would hang in the air
  SimpleWeaponGeneric::WeaponDestroyed();
  Gunner().Killed.Remove(this, &EnemyIslandGunlayer::CharacterDeathHandler);
}

void EnemyIslandGunlayer::GameEnded(bool isWin) {
  SimpleWeaponGeneric::GameEnded(isWin);
  // Killed before the body is set upright, or the turn would carry it away again.
  rotateTween.Kill();
  bodyCharacter->transform.SetAngles({});
}

void EnemyIslandGunlayer::OnDisabled() {
  SimpleWeaponGeneric::OnDisabled();
  StopRoutines();
  for (Tween tween : {rotateTween, ghostDelay, laserDelay}) tween.Kill();
}

}  // namespace Logic::Weapon
