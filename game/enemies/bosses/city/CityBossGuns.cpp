// The five guns of the CityBoss.
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameMath.h"
#include "game/enemies/bosses/BossGunnery.h"
#include "game/enemies/bosses/city/CityBoss.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/LevelView.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon {
namespace {

// The part is captured by value, so the waiting routine holds its own reference to it.
auto Thawed(Ref<WeaponPart> part) {
  return Until([part] { return !part->IsFrozen(); });
}

// Holds a routine while the part's object is switched off, so that nothing fires from a gun that
// is not in the scene.
auto Present(Ref<WeaponPart> part) {
  return Until([part] { return part->object.IsActive(); });
}

// Stays 0.1 degrees inside both bounds: 10 to 20 gives 10.1 to 19.9. The bounds must therefore lie
// more than 0.2 apart.
float AngleWithin(float minBound, float maxBound) { return Random::Shared().Range(minBound + 0.1f, maxBound - 0.1f); }

}  // namespace

// A boss that was taken back alive still holds what it had loaded.
void CityBoss::ResetGuns() {
  // Routines stop and unfired rounds go back to the pool before the assignments below, which wipe
  // the handles and projectiles and would leave nothing to reach them by.
  StopGunRoutines();
  for (Gun* gun : Guns())
    if (gun->projectile && !gun->projectile->IsLaunched()) gun->projectile->ReturnToPool();
  // Members not listed take their defaults, so the gun is also empty, not recharged and not
  // aiming.
  top = {topCannon,          topProjectilePosition, topCannonProjectileScaleFactor,
         minTopRechargeTime, maxTopRechargeTime,    topCharacter};
  middle = {middleCannon,          middleProjectilePosition, middleCannonProjectileScaleFactor,
            minMiddleRechargeTime, maxMiddleRechargeTime,    middleCharacter};
  // It has no fixed muzzle: BottomShootingRoutine sets the position of the firing barrel before
  // each bullet.
  bottom = {bottomGun,      nullptr, bottomProjectileScaleFactor, minBottomRechargeTime, maxBottomRechargeTime,
            bottomCharacter};
  spoon = {bossSpoon, spoonProjectilePosition, spoonProjectileScaleFactor, minSpoonRechargeTime, maxSpoonRechargeTime};
  balk = {balkSpring, balkProjectilePosition, balkProjectileScaleFactor, minBalkRechargeTime, maxBalkRechargeTime};
  spoonSpring = bossSpoon->Get<SpringJoint>();
  DrawBalk(0);
}

void CityBoss::StartWeaponsShooting() {
  // The bounds are worked out once, from where the guns are at this moment, and serve for the rest
  // of the fight. The two cannons store them with the sign turned, the bottom gun does not.
  RecalculateCannonAngles(*topCannon, 0.5f, 0.9f, top.minAimBound, top.maxAimBound, true);
  RecalculateCannonAngles(*middleCannon, 0.5f, 1.1f, middle.minAimBound, middle.maxAimBound, true);
  RecalculateCannonAngles(*bottomGun, 0.4f, 1.1f, bottom.minAimBound, bottom.maxAimBound, false);
  BeginCyclesAnew();
}

void CityBoss::BeginCyclesAnew() {
  // The game may have ended with the spoon sinking or the balk half drawn, so both return to rest
  // first.
  SwitchSpoonSpring(true);
  DrawBalk(0);
  for (Gun* gun : {&spoon, &top, &middle, &bottom, &balk}) {
    gun->aimingStarted = false;
    StartRecharge(*gun);
  }
}

void CityBoss::StopGunRoutines() {
  for (Gun* gun : Guns()) gun->rechargeRoutine.Stop();
  StopSalvo();
  balkShootingRoutine.Stop();
}

void CityBoss::StartRecharge(Gun& gun) {
  // A recharge under way is left alone. The bottom gun relies on this, as each of its two barrels
  // asks for one at the end of a salvo.
  if (gun.rechargeRoutine) return;
  gun.isRecharged = false;
  float seconds = Random::Shared().Range(gun.minRechargeTime, gun.maxRechargeTime);
  gun.rechargeRoutine = StartRoutine(Recharge(&gun, seconds * BossGunnery::RechargeFactor()));
}

Routine CityBoss::Recharge(Gun* gun, float seconds) {
  // Frost holds the start and the end of the recharge, but not the seconds between. A gun with a
  // recharge of 1 second, frozen after 0.5 for 2 seconds, is ready at 2.5.
  co_await Thawed(gun->part);
  co_await Seconds(seconds);
  co_await Thawed(gun->part);
  gun->isRecharged = true;
}

bool CityBoss::Load(Gun& gun, ProjectileType kind) {
  gun.projectile = LevelProjectileControl()->GetSpecialProjectileFromAiPool(CatapultName(), kind);
  // The pool may have nothing to give. The gun then stays empty, and the caller goes on without a
  // shot or tries again in a later frame.
  if (!gun.projectile) return false;
  gun.projectile->SpawnProjectileAtCatapult(GameSide(), gun.projectilePosition, gun.projectileScaleFactor);
  gun.projectile->ContactsDetector->damagesData->AllDamageMultipliers.Set(Id(), shotDamageMultiplier);
  return true;
}

// The gun is emptied before the shot, so a launched projectile can no longer be freed or returned
// through it. A projectile must be loaded.
void CityBoss::Fire(Gun& gun, Vector2 impulse) { std::exchange(gun.projectile, nullptr)->Shoot(impulse, true); }

// The force is negative: a barrel's right points backwards.
void CityBoss::FireAlongBarrel(Gun& gun) { Fire(gun, Vector2(gun.projectile->transform.Right()) * gun.shootForce); }

void CityBoss::FreeLoadedProjectile(Gun& gun) {
  // The ticks of destroyed guns call this in each frame; after the first time the gun is empty and
  // nothing happens.
  Ref<Projectile::BaseProjectile> loaded = std::exchange(gun.projectile, nullptr);
  if (!loaded || loaded->IsInPool()) return;  // a breaking part sends back what it sees on itself
  loaded->transform.SetParent(nullptr);
  // A cannon keeps its loaded round switched off, so it has to be shown before it can drop.
  loaded->object.SetActive(true);
  // Without an impulse it merely falls, and the next line takes it from the boss's side.
  loaded->Shoot({}, true);
  loaded->ChangeLaunchedSide(::GameSide::None);
  if (loaded->projectileType == ProjectileType::Balk) loaded->followTrajectory = false;
}

// The angles under which it sees two heights of the view, above the player's tower.
void CityBoss::RecalculateCannonAngles(const WeaponPart& launcher, float bottomOffset, float topOffset, float& minBound,
                                       float& maxBound, bool needInvert) {
  auto angleFrom = [&](float height) {
    // The way runs from the target to the gun, thus backwards like a barrel's right. With the gun
    // 20 to the right of the target and 5 below it, the angle is about -14 degrees.
    Vector2 way = launcher.transform.Position() - LevelView::ToWorld({0.1f, height});
    return DeltaAngle(0, way.Angle());
  };
  float low = std::min(angleFrom(bottomOffset), angleFrom(topOffset));
  float high = std::max(angleFrom(bottomOffset), angleFrom(topOffset));
  // After min and max this can only mean equal angles. The 5 degrees keep the range open for
  // AngleWithin and keep Aim from dividing by zero.
  if (low >= high) low = high - 5;
  // Turning the sign also swaps the ends: -20 to 10 becomes -10 to 20. CannonTick negates the
  // angle it draws, which brings it back into the first range.
  minBound = needInvert ? -high : low;
  maxBound = needInvert ? -low : high;
}

void CityBoss::Aim(Gun& gun, float angle, float force, float poseOffset) {
  gun.aimingStarted = true;
  // Brought into the half turn on either side of zero, so 270 becomes -90.
  gun.rotationAngle = DeltaAngle(0, angle);
  gun.shootForce = force;
  if (!gun.character) return;
  gun.character->WeaponLoaded();
  gun.character->SetCharacterAnimationTime((gun.rotationAngle + poseOffset) / (gun.maxAimBound - gun.minAimBound));
}

// One step of the cycle per frame: load, then choose an angle, then turn until the barrel is on it
// and fire. Frost leaves the state as it is, so the cannon goes on from there.
void CityBoss::CannonTick(Gun& cannon) {
  if (cannon.part->IsDestroyed()) return FreeLoadedProjectile(cannon);
  if (cannon.part->IsFrozen() || !cannon.isRecharged) return;
  if (!cannon.projectile) {
    if (!Load(cannon, ProjectileType::Steel)) return;
    // The round stays hidden in the barrel until CannonShoot switches it on.
    cannon.projectile->object.SetActive(false);
  }
  if (!cannon.aimingStarted) {
    float angle = -AngleWithin(cannon.minAimBound, cannon.maxAimBound);
    return Aim(cannon, angle, Random::Shared().Range(-625.0f, -525.0f), cannon.minAimBound);
  }
  if (BossGunnery::TurnOnto(cannon.part->transform, cannon.rotationAngle)) CannonShoot(cannon);
}

void CityBoss::CannonShoot(Gun& cannon) {
  BossGunnery::ShowCannonShot(*cannon.projectilePosition);
  cannon.projectile->object.SetActive(true);
  FireAlongBarrel(cannon);
  cannon.aimingStarted = false;
  if (cannon.character) cannon.character->WeaponShooted();
  StartRecharge(cannon);
}

void CityBoss::BottomGunTick() {
  // Frost breaks off the salvo instead of pausing it. If neither barrel had finished, the gun is
  // still recharged and aimed, so after the thaw it fires a whole new salvo.
  if (bottomGun->IsDestroyed() || bottomGun->IsFrozen()) return StopSalvo();
  if (!bottom.isRecharged) return;
  if (!bottom.aimingStarted) {
    // The bounds are measured from the level, and this gun is level at 90, so a drawn angle of 10
    // is set as 100.
    float angle = AngleWithin(bottom.minAimBound, bottom.maxAimBound) + 90;
    return Aim(bottom, angle, Random::Shared().Range(-300.0f, -200.0f), -180 - bottom.minAimBound);
  }
  // The first barrel's handle also guards against a second salvo while this one runs.
  if (!BossGunnery::TurnOnto(bottomGun->transform, bottom.rotationAngle) || bottomGunShootRoutines[0]) return;
  bottomGunShootRoutines[0] = StartRoutine(BottomShootingRoutine(0, 0));
  bottomGunShootRoutines[1] = StartRoutine(BottomShootingRoutine(0.125f, 1));
}

Routine CityBoss::BottomShootingRoutine(float initDelay, int index) {
  co_await Seconds(initDelay);
  co_await Seconds(0.3f);
  co_await Thawed(bottomGun);
  bottomShootEffects.at(index)->SetActive(true);
  SoundsManager::PlaySound("BossRobot_GunShoot");
  EffectManager::GetEffect(EffectManager::EffectsType::BulletShell, bottomGun->transform.Position(), 2, false)
      ->transform.SetParent(transform);
  for (int shots = 0; shots < burstAmount; shots++) {
    if (bottomGun->IsDestroyed() || isGameEnded) co_return bottomShootEffects[index]->SetActive(false);
    // Both barrels share one Gun, so the position is set right before loading. No wait may come
    // between here and the shot, or the other barrel could change it.
    bottom.projectilePosition = bottomProjectilePositions.at(index);
    if (Load(bottom, ProjectileType::Bullet)) FireAlongBarrel(bottom);
    co_await Present(bottomGun);
    co_await Seconds(0.2f);
    co_await Thawed(bottomGun);
  }
  if (bottomCharacter) bottomCharacter->WeaponShooted();
  bottomShootEffects[index]->SetActive(false);
  // The second barrel thus ends 0.25 seconds after the first: 0.125 from its late start and 0.125
  // from here.
  co_await Seconds(initDelay);
  co_await Present(bottomGun);
  co_await Thawed(bottomGun);
  bottom.aimingStarted = false;
  StartRecharge(bottom);
}

void CityBoss::StopSalvo() {
  for (RoutineHandle& barrel : bottomGunShootRoutines) barrel.Stop();
  for (const Ref<SceneObject>& flash : bottomShootEffects) flash->SetActive(false);
}

// Load, choose a distance, then sink and throw, each in a frame of its own. The last step repeats
// until the spoon is low enough.
void CityBoss::SpoonTick() {
  if (bossSpoon->IsDestroyed()) return FreeLoadedProjectile(spoon);
  if (bossSpoon->IsFrozen() || !spoon.isRecharged) return;
  if (!spoon.projectile) {
    Load(spoon, ProjectileType::Stone);
  } else if (!std::exchange(spoon.aimingStarted, true)) {
    GetNextSpoonDistance();
  } else {
    SwitchSpoonSpring(false);
    // Angles fall as it sinks: for a target of -40 it throws once it is below -39.
    if (DeltaAngle(0, bossSpoon->transform.LocalAngle()) < spoon.rotationAngle + 1) SpoonShoot();
  }
}

// The farther from the tower, the stronger its weakest throw.
void CityBoss::GetNextSpoonDistance() {
  float beforeTower = InfoGameplayController::instance->towerPosition->Position().x + 15;
  float way = bossSpoon->transform.Position().x - beforeTower;
  // Right at that point the weakest throw is 0.5 above the minimum; 65 units farther away it is 5
  // above.
  float weakest = GameMath::minAimingSwipeDistance + way / 65 * 4.5f + 0.5f;
  spoonAimDistance = Random::Shared().Range(weakest, GameMath::maxAimingSwipeDistance);
  spoon.rotationAngle = -5 - GameMath::AimDistanceToSpoonAngle(spoonAimDistance, 45, 5, true);
}

void CityBoss::SpoonShoot() {
  Fire(spoon, GameMath::GetCatapultShootVector(GameSide(), spoonAimDistance, spoonProjectileScaleFactor, 1));
  // With the spring back on, the spoon is pulled up again and is ready for the next stone.
  SwitchSpoonSpring(true);
  SoundsManager::PlaySound("CatapultLaunch");
  spoon.aimingStarted = false;
  StartRecharge(spoon);
}

void CityBoss::SwitchSpoonSpring(bool on) {
  if (spoonSpring && spoonSpring->Enabled() != on) spoonSpring->SetEnabled(on);
}

void CityBoss::BalkLauncherTick() {
  constexpr int behindItsLauncher = -3467;
  if (balkLauncher->IsDestroyed() || balkSpring->IsDestroyed()) {
    // Stopped first, so that the routine cannot go on to fire a balk that has just been freed.
    balkShootingRoutine.Stop();
    return FreeLoadedProjectile(balk);
  }
  if (balkSpring->IsFrozen() || !balk.isRecharged) return;
  if (!balk.projectile) {
    if (Load(balk, ProjectileType::Balk)) balk.projectile->Get<SpriteRenderer>()->order = behindItsLauncher;
  } else if (!std::exchange(balk.aimingStarted, true)) {
    // Gives -18000 to -15750; negative, as FireAlongBarrel needs it.
    balk.shootForce = Random::Shared().Range(-1200.0f, -1050.0f) * 15;
  } else if (!balkShootingRoutine) {
    // The balk stays recharged and aimed during the whole routine, so only the running handle
    // keeps a second one from starting.
    balkShootingRoutine = StartRoutine(BalkShooting());
  }
}

Routine CityBoss::BalkShooting() {
  co_await Seconds(1);
  for (float drawn = 0; drawn <= 1;) {
    if (ForgetBalkIfGone()) co_return;
    // While it is frozen the share does not grow, so the draw goes on later from the same point.
    co_await Thawed(balkSpring);
    DrawBalk(drawn);
    // At 60 frames per second and an aiming time of 1, each frame adds 1/30, so the draw takes
    // about half a second.
    drawn += 2 * Time::frame / balkAimingTime;
    co_await NextFrame();
  }
  // The last step of the loop can fall short of 1, so the full draw is set here.
  DrawBalk(1);
  co_await Seconds(0.5f);
  if (ForgetBalkIfGone()) co_return;
  co_await Thawed(balkSpring);
  // Asked again, because the balk may have been lost during the wait for the thaw.
  if (ForgetBalkIfGone()) co_return;
  if (balk.projectile) {
    SoundsManager::PlaySound("BossCity_BulkShooting");
    FireAlongBarrel(balk);
  }
  ForceStopBalkShooting();
}

// The player may shoot it off its launcher.
bool CityBoss::ForgetBalkIfGone() {
  if (!balk.projectile || balk.projectile->object.IsActive()) return false;
  // Dropping the reference makes the next cycle load a new balk instead of firing the lost one.
  balk.projectile = nullptr;
  ForceStopBalkShooting();
  return true;
}

void CityBoss::DrawBalk(float share) {
  Vector3 rest = initialBalkPosition->LocalPosition();
  balkProjectilePosition->SetLocalPosition(rest + (endBalkPosition->LocalPosition() - rest) * share);
  // The spring shrinks with the draw: half drawn it has 0.55 of its height, fully drawn 0.1.
  balkSpring->transform.SetLocalScale({1, 1 - 0.9f * share, 1});
}

// It does not stop the routine, but puts the launcher at rest and begins the next recharge.
// BalkShooting calls it last, as it ends.
void CityBoss::ForceStopBalkShooting() {
  DrawBalk(0);
  StartRecharge(balk);
  balk.aimingStarted = false;
}

}  // namespace Logic::Weapon
