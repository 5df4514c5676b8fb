/*
 * Aims a hanging gun and fires volleys from it. OnFrame picks an aim, turns the launcher until it
 * is reached and then starts ShootDelay, which fires the bullets one after another. A bullet is
 * borrowed from the pool at the moment it is fired, so nothing is loaded beforehand. The volley
 * handle keeps a second volley from starting beside the first and lets WeaponDestroyed stop it.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/classic/EnemyBallistaBase.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::Ballista {

// A small gun that hangs from an island, mostly another unit's, and fires volleys.
class Enemy_islandParasite : public EnemyBallistaBase {
 public:
  Ref<SceneObject> shootEffect;                                        // shown during a volley
  Ref<SceneObject> anchor;                                             // what it hangs from
  std::vector<float> DelayAfterStartShooting = std::vector<float>(5);  // before its first volley, by upgrade
  int maxQueueBullet = 3;
  FIELDS(Enemy_islandParasite, EnemyBallistaBase, shootEffect, anchor, DelayAfterStartShooting, maxQueueBullet)

  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void GetProjectileData(float& mass, float& scale) override;
  void OnPartFrozen(WeaponPart& part) override;
  void FreeLoadedCatapult() override { Drop(projectile); }
  void WeaponDestroyed() override;

  void OnFrame() override;

 private:
  // HoldLauncher and LetLauncherFall must be given the same mass, hence one constant.
  static constexpr float gunMass = 10;

  void LoadProjectileToCatapult();
  bool CheckSpoonRotation() const { return IsLauncherAtAim(); }
  void SetCharacterAnimationTime();
  Routine ShootDelay();
  void FireBullet();

  Ref<Projectile::BaseProjectile> projectile;
  RoutineHandle volley;
  double canShootTime = 0;
  bool isCharacterVictoryAnimPlay = false;
};

void Enemy_islandParasite::SpawnWeapon() {
  // The anchor goes back to its parent's origin and becomes kinematic before the base class spawns
  // the rest, so forces from the gun cannot drag it away.
  anchor->transform.SetLocalPosition({});
  anchor->transform.SetLocalRotation({});
  anchor->Get<Body>()->SetKind(BodyKind::Kinematic);
  EnemyBallistaBase::SpawnWeapon();
  HoldLauncher(20000, gunMass);
  isCharacterVictoryAnimPlay = false;
  DelayFirstShot(DelayAfterStartShooting, canShootTime);
}

void Enemy_islandParasite::StartWeaponAI() {
  EnemyBallistaBase::StartWeaponAI();
  TellArchersWhetherToMiss();
}

void Enemy_islandParasite::OnFrame() {
  if (Time::scale == 0 || !WeaponController()) return;
  // Swaps the controller once per spawn, when the weapon has gone inactive without being
  // destroyed.
  if (!IsWeaponActive() && !isDestroyed && !std::exchange(isCharacterVictoryAnimPlay, true))
    weaponCharacters.front()->AnimatorController()->controller = weaponCharacters.front()->OldAnimController();
  if (!canShoot || !MayWork() || Time::game < canShootTime) return;
  // noAim marks that no target angle has been chosen; the turning starts in a later frame.
  if (AngleToRotate == noAim) {
    GetNextAIAimDistance(false);
    return SetCharacterAnimationTime();
  }
  if (!CheckSpoonRotation()) return TurnLauncherBy(0.75f);
  if (!volley.IsRunning()) volley = StartRoutine(ShootDelay());
}

void Enemy_islandParasite::GetProjectileData(float& mass, float& scale) {
  mass = 2;
  scale = 3.5f;
}

void Enemy_islandParasite::SetCharacterAnimationTime() {
  for (const auto& man : weaponCharacters) man->SetCharacterAnimationTime(AngleToRotate);
}

Routine Enemy_islandParasite::ShootDelay() {
  // Asked again after each pause, so a launcher frozen in mid-volley holds back the remaining
  // bullets instead of losing them.
  auto isOutOfOrder = [this] { return !ballistaLauncher->IsActive() || IsLauncherFrozen(); };
  co_await Seconds(0.3f);
  co_await While(isOutOfOrder);
  shootEffect->SetActive(true);
  SoundsManager::PlaySound("BossRobot_GunShoot");
  EffectManager::GetEffect(EffectManager::EffectsType::BulletShell, ballistaLauncher->transform.Position(), 2, false)
      ->transform.SetParent(ballistaLauncher->transform);
  // With 3 bullets and no interruption they leave 0.3, 0.5 and 0.7 seconds after the start, and
  // the volley ends at 0.9.
  for (int fired = 0; fired < maxQueueBullet; fired++) {
    FireBullet();
    co_await Seconds(0.2f);
    co_await While(isOutOfOrder);
  }
  shootEffect->SetActive(false);
  // The base class hears of the shot once, after the last bullet, so a volley counts as one shot.
  EnemyBallistaBase::Shoot();
}

void Enemy_islandParasite::LoadProjectileToCatapult() {
  projectile = BorrowProjectileFromPool(ProjectileType::None);
  if (projectile) projectile->SpawnProjectileAtCatapult(GameSide(), projectilePosition, projectileScaleFactor);
}

void Enemy_islandParasite::FireBullet() {
  LoadProjectileToCatapult();
  // Emptying the field hands the bullet over, so that FreeLoadedCatapult cannot drop one already
  // in flight. An empty pool costs the volley this bullet and no more.
  Ref<Projectile::BaseProjectile> bullet = std::exchange(projectile, nullptr);
  if (!bullet) return;
  InitializeProjectile(bullet);
  // The bullet flies along its own x axis, as it was placed on the launcher.
  bullet->Shoot(Vector2(bullet->transform.Right()) * ShootPower, true);
}

void Enemy_islandParasite::OnPartFrozen(WeaponPart&) {
  if (IsLauncherFrozen()) shootEffect->SetActive(false);
}

void Enemy_islandParasite::WeaponDestroyed() {
  EnemyBallistaBase::WeaponDestroyed();
  LetLauncherFall(gunMass);
  // A stopped volley never reaches its own last lines, so the effect is hidden here.
  volley.Stop();
  shootEffect->SetActive(false);
}

}  // namespace Logic::Weapon::Ballista
