/*
 * Fires a salvo from one cannon: the main projectile first, then one from each further holder
 * after a delay. Loading fills the holders and slides the projectiles into place with their
 * physics off; shooting ends the slides, turns physics on and pushes them out. The recharge starts
 * after the last holder, so the whole salvo counts as one shot. InitiazileWeapon must run before
 * loading, as it sizes the two lists that are indexed by holder.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/enemies/modules/ShotEffect.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon whose shot is followed by one from each of its other holders, every one a little harder.
class UniversalWeaponMultiCannon : public UniversalWeaponCannon {
 public:
  float delayBetweenShoots = 0.1f;
  float maxShootForceMultiplier = 1;  // counts only with a fixed direction
  float shootForceMultiplierStep = 0.05f;
  std::vector<Ref<Transform>> additionalProjectilePosition;
  Vector3 loadProjectileMoving{-1, 0, 0};  // where each projectile slides on its holder
  FIELDS(UniversalWeaponMultiCannon, UniversalWeaponCannon, delayBetweenShoots, maxShootForceMultiplier,
         shootForceMultiplierStep, additionalProjectilePosition, loadProjectileMoving)

  const std::vector<ProjectileRef>& AdditionalProjectiles() const { return additionalProjectiles; }
  bool IsAllProjectilesShooted() const;

  void FreeLoadedWeapon() override;
  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void LoadProjectileToWeapon() override;
  void OnDisabled() override;

 protected:
  void PreloadProjectileLogic() override;
  void CannonShootTime() override;

 private:
  Tween SlideIn(ProjectileRef projectile) const;
  void StopSliding();
  void WakeMainProjectile();
  Routine ShootAllProjectiles();
  bool Holds(size_t slot) const;
  ProjectileRef TakeOut(size_t slot);  // ready to fly, if there is one
  void ShootAdditional(size_t slot);

  std::vector<ProjectileRef> additionalProjectiles;  // one a holder
  float startShootForce = 0;
  std::vector<Tween> projectileTweens;  // the last is the main projectile's
};

void UniversalWeaponMultiCannon::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                  Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  additionalProjectiles.assign(additionalProjectilePosition.size(), nullptr);
  // One more than there are holders: with three of them, tweens 0 to 2 are theirs and tween 3
  // belongs to the main projectile. The list is thus never empty when back() is called.
  projectileTweens.assign(additionalProjectilePosition.size() + 1, {});
}

void UniversalWeaponMultiCannon::OnDisabled() {
  StopSliding();
  UniversalWeaponCannon::OnDisabled();
}

void UniversalWeaponMultiCannon::PreloadProjectileLogic() {
  // Loads halfway through the recharge: one of 4 seconds begun at 10 allows it from 12. A
  // projectile left on a holder holds the preload back.
  if (projectileSettings.isPreload && !loadedProjectile && Time::real >= startRechargeTime + rechargeTime / 2 &&
      IsAllProjectilesShooted())
    LoadProjectileToWeapon();
}

bool UniversalWeaponMultiCannon::IsAllProjectilesShooted() const {
  return std::ranges::none_of(additionalProjectiles, [](const ProjectileRef& one) { return static_cast<bool>(one); });
}

// What a salvo that was cut short has left on a holder stays there.
void UniversalWeaponMultiCannon::LoadProjectileToWeapon() {
  if (isDestroyed) return;
  UniversalWeaponCannon::LoadProjectileToWeapon();
  for (size_t slot = 0; slot < additionalProjectiles.size(); slot++) {
    if (Holds(slot)) continue;
    additionalProjectiles[slot] = ParkOwnProjectile(additionalProjectilePosition[slot]);
    baseController->OnProjectileSpawnedAtLauncher(*this, additionalProjectiles[slot], projectileSettings.type);
    projectileTweens[slot] = SlideIn(additionalProjectiles[slot]);
  }
  projectileTweens.back() = SlideIn(loadedProjectile);
  // Drawn once for each load, so the further shots of a salvo with a fixed direction build on the
  // same base force.
  startShootForce = Random::Shared().Range(shootForceMultiplier, maxShootForceMultiplier);
}

Tween UniversalWeaponMultiCannon::SlideIn(ProjectileRef projectile) const {
  if (!projectile) return {};
  // Physics is off during the slide, or the body and the tween would both move the projectile.
  projectile->GetBody()->SetSimulated(false);
  return MoveLocalTo(projectile->transform, loadProjectileMoving, 0.5f);
}

void UniversalWeaponMultiCannon::StopSliding() {
  for (const Tween& slide : projectileTweens) slide.Kill();
}

// Ends the slides on the other holders too, even if they are halfway; TakeOut turns their physics
// on one by one.
void UniversalWeaponMultiCannon::WakeMainProjectile() {
  StopSliding();
  if (loadedProjectile) loadedProjectile->GetBody()->SetSimulated(true);
}

void UniversalWeaponMultiCannon::CannonShootTime() {
  if (isDestroyed || baseController->IsGameEnded()) return;
  weaponisRecharged = false;
  WakeMainProjectile();
  WeaponShoot();
  if (object.IsActive()) StartRoutine(ShootAllProjectiles());
}

// Sends the further projectiles out one after another. Frost on the launcher holds the salvo up
// without ending it, while the end of the game breaks it off with no recharge, leaving the rest on
// their holders. Without further holders the recharge starts at once.
Routine UniversalWeaponMultiCannon::ShootAllProjectiles() {
  for (size_t slot = 0; slot < additionalProjectiles.size(); slot++) {
    if (baseController->IsGameEnded()) co_return;
    co_await Seconds(delayBetweenShoots);
    co_await While([this] { return IsLauncherFrozen(); });
    ShootAdditional(slot);
    TellOperatorsOfShot();
  }
  StartWeaponRecharge(false);
}

// The pool may have handed it on to another weapon.
bool UniversalWeaponMultiCannon::Holds(size_t slot) const {
  return additionalProjectiles[slot] &&
         additionalProjectiles[slot]->transform.Parent() == additionalProjectilePosition[slot];
}

UniversalWeaponMultiCannon::ProjectileRef UniversalWeaponMultiCannon::TakeOut(size_t slot) {
  // Has to be asked before the exchange, which empties the slot.
  bool isHeld = Holds(slot);
  ProjectileRef projectile = std::exchange(additionalProjectiles[slot], nullptr);
  // The slot is cleared in either case, but a projectile that now hangs elsewhere is not touched.
  if (!isHeld) return nullptr;
  projectile->GetBody()->SetSimulated(true);
  projectile->object.SetActive(true);
  return projectile;
}

void UniversalWeaponMultiCannon::ShootAdditional(size_t slot) {
  ProjectileRef projectile = TakeOut(slot);
  if (!projectile) return;
  PlayShotSound();
  float angle = launcher->transform.Angle() + effectAngleOffset;
  if (isShootEffectEnabled)
    PlayShotEffect(effectShootType, *additionalProjectilePosition[slot], launcher->transform, isShootEffectAsChild,
                   isInvertAngleEffect ? -angle : angle);

  // Slot 0 adds 0.05 and slot 2 adds 0.15 with the default step. Without a fixed direction slot 2
  // flies at 1.15 times the cannon's force; with one and a drawn force of 1.2, at 1.35 times.
  float extra = shootForceMultiplierStep * static_cast<float>(slot + 1);
  // A direction of almost no length counts as none, and the projectile flies the way it points.
  Vector2 push = overrideShootDirection.SquaredLength() < 1e-10f ? Vector2(projectile->transform.Right()) * (1 + extra)
                                                                 : overrideShootDirection * (startShootForce + extra);
  projectile->Shoot(push * cannonShootForce, true);
  baseController->OnProjectileShooted(*this, projectile, projectileSettings.type);
}

void UniversalWeaponMultiCannon::FreeLoadedWeapon() {
  // Done before the base class lets the main projectile go, so that it is neither sliding nor
  // without physics by then.
  WakeMainProjectile();
  UniversalWeaponCannon::FreeLoadedWeapon();
  for (size_t slot = 0; slot < additionalProjectiles.size(); slot++) {
    ProjectileRef projectile = TakeOut(slot);
    if (!projectile) continue;
    // Released with no push of its own, and then taken off the enemy's side.
    projectile->Shoot({}, true);
    projectile->ChangeLaunchedSide(GameSide::None);
    projectile->SetAsFreeProjectile();
  }
}

}  // namespace Logic::Weapon::UniversalWeapon
