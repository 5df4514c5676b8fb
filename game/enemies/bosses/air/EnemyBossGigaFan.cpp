/*
 * Runs a flying boss whose fate hangs on its parts. Each lost part comes through PartDestroyed,
 * which weakens the rotor, stops the fan and grinder, tilts the platform and, once no propeller is
 * left, ends the weapon. The end is in two steps: WeaponDestroyed counts the kill and stops the
 * music at once, and Crash breaks up the remains a little later. InitializeWeapon must run first,
 * since it finds the two modules that StopFan uses.
 */
#include "game/enemies/bosses/air/EnemyBossGigaFan.h"

#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/modules/air/UniversalWeaponFan.h"
#include "game/enemies/modules/mortars/UniversalWeaponMortar.h"
#include "game/enemies/modules/salvos/UniversalWeaponGrinder.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon {

static int CountLost(const std::vector<Ref<WeaponPart>>& parts) {
  return static_cast<int>(std::ranges::count_if(parts, [](const auto& part) { return part->IsDestroyed(); }));
}

void EnemyBossGigaFan::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                        ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // If several modules of one kind are listed, the last one is kept.
  for (const Ref<UniversalWeaponBase>& module : listOfWeapons) {
    if (auto* fan = dynamic_cast<UniversalWeapon::UniversalWeaponFan*>(module.Get())) fanWeapon = fan;
    if (auto* grinder = dynamic_cast<UniversalWeapon::UniversalWeaponGrinder*>(module.Get())) grinderWeapon = grinder;
  }
  explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void EnemyBossGigaFan::SpawnWeapon() {
  // Undoes the tilt that Roll left from an earlier life.
  transform.SetLocalRotation({});
  FlyWeaponGeneric::SpawnWeapon();
  explosive->ResetExplosion();
  isFanBatteryDestroyed = false;
}

void EnemyBossGigaFan::OnProjectileSpawnedAtLauncher(UniversalWeaponBase& module,
                                                     Ref<Projectile::BaseProjectile> projectile, ProjectileType type) {
  bool isMortar = dynamic_cast<UniversalWeapon::UniversalWeaponMortar*>(&module) != nullptr;
  // Only small self-directed rockets from a mortar may leave the screen; the same type from
  // another module keeps its usual setting.
  if (projectile && isMortar && type == ProjectileType::SmallSelfDirectedRocket) projectile->IsCanOutOfScreen = true;
}

void EnemyBossGigaFan::PartDestroyed(bool isCritical) {
  FlyWeaponGeneric::PartDestroyed(isCritical);
  // The base class may have ended the weapon in the call above.
  if (isDestroyed) return;
  // The exchange runs only once the battery is gone and lets the cap through once a life. With a
  // cap of 1000, a rotor at 3000 drops to 1000 and one at 600 keeps its 600.
  if (fanBattery->IsDestroyed() && !std::exchange(isFanBatteryDestroyed, true))
    mainGrinderRotor->SetCurrentHealth(std::min(mainGrinderRotor->GetHealth(), rotorHealthWhenBatteryDestroyed));
  if (fanBattery->IsDestroyed() || fanWeapon->launcher->Get<WeaponPart>()->IsDestroyed()) StopFan();
  Roll();
  if (IsAllPropellersDestroyed()) WeaponDestroyed();
}

// Neither comes back in this life: without its mortar, too, it has nothing left to fight with.
void EnemyBossGigaFan::StopFan() {
  fanWeapon->WeaponDestroyed();
  grinderWeapon->WeaponDestroyed();
  grinderWeapon->StopWeaponRoutines();
  fanWeapon->launcher->GetBelow<Animator>(Inactive::Include)->SetEnabled(false);
}

void EnemyBossGigaFan::Roll() {
  // Two front propellers and one back one lost give 10 * (2 - 1) = 10 degrees; equal losses bring
  // it level.
  float rollAngle = rollAngleForOnePropeller * (CountLost(frontPropellers) - CountLost(backPropellers));
  // The old turn must end first, or two tweens would pull at the same rotation.
  rollTween.Kill();
  rollTween = RotateTo(transform, rollAngle, 1);
}

bool EnemyBossGigaFan::IsAllPropellersDestroyed() const {
  // Two empty lists also count as all destroyed, so at least one propeller must be configured.
  return CountLost(frontPropellers) == std::ssize(frontPropellers) &&
         CountLost(backPropellers) == std::ssize(backPropellers);
}

void EnemyBossGigaFan::WeaponDestroyed() {
  // Keeps the kill from being counted twice and a second crash from being scheduled.
  if (isDestroyed) return;
  rollTween.Kill();
  FlyWeaponGeneric::WeaponDestroyed();
  CallAfter(1.1f, Clock::Game, this, [this] { Crash(); });
  BossEnd::CountKill(*this, AchievementType::BossGigaFanKill);
  BossMusic::Stop();
}

void EnemyBossGigaFan::Crash() {
  // Asked before the loop below breaks every part, the front one included.
  if (!weaponParts.front()->IsDestroyed()) DetonateExplosive(false);
  for (const Ref<WeaponPart>& part : weaponParts) part->PartDestroyed(false);
}

void EnemyBossGigaFan::DetonateExplosive(bool towerTouched) {
  SoundsManager::PlaySound("EnemyBossGigafan_fall");
  explosive->Explode(towerTouched, WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()), -1);
}

}  // namespace Logic::Weapon
