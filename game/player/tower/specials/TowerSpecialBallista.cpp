/*
 * Adds a bowstring and an optional bolt sprite to the aimed weapon. LoadAndLaunch spawns the bolt
 * and waits out the draw, while the launch itself comes from the timer that the base's
 * SpawnProjectile sets. Each way in which a bolt leaves the weapon must also release the string.
 */
#include "game/combat/part/skin/Bowstring.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/TowerSpecialWeaponData.h"
#include "game/player/tower/specials/TowerSpecialAimedWeapon.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"
#include "game/projectiles/harpoons/BallistaHarpoonSimple.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

class Sprite;

namespace Logic::Towers {

// The special weapon that shoots bolts.
class TowerSpecialBallista : public TowerSpecialAimedWeapon {
  FIELDS(TowerSpecialBallista, TowerSpecialAimedWeapon)

 public:
  void InitializeWeaponControl(TowerSpecialWeapon& weapon) override;

 protected:
  Routine LoadAndLaunch() override;
  void SpawnProjectile() override;
  void LaunchProjectile() override;
  void FreeLoadedProjectile(bool saveVelocity) override;

 private:
  Ref<Bowstring> bowString;
  Ref<Sprite> changeSprite;
};

void TowerSpecialBallista::InitializeWeaponControl(TowerSpecialWeapon& weapon) {
  TowerSpecialAimedWeapon::InitializeWeaponControl(weapon);
  bowString = projectilePosition->Get<Bowstring>();
  bowString->InitString(false);
  bowString->EnableString();
  // This is the call that also follows a shot, so the string starts in the state it has after one.
  bowString->LaunchProjectile();
  changeSprite = weapon.WeaponData->GetReplacedSprite();
}

Routine TowerSpecialBallista::LoadAndLaunch() {
  // The turning loop is skipped when the launcher already points the right way, so readiness is
  // asked once more before the bolt is made.
  co_await Ready();
  SpawnProjectile();
  SoundsManager::PlaySound(shootSoundEffect);
  co_await RealSeconds(timeBeforeLaunch * shootSpeedMultiplier);
}

void TowerSpecialBallista::SpawnProjectile() {
  TowerSpecialAimedWeapon::SpawnProjectile();
  auto harpoon = spawnedProjectiles->Get<Projectile::BallistaHarpoonSimple>();
  // The replacement sprite, the harpoon type and its renderer may each be absent, and the bolt
  // then keeps its own look.
  if (changeSprite && harpoon && harpoon->harpoonSprite)
    if (auto look = harpoon->harpoonSprite->Get<SpriteRenderer>()) look->sprite = changeSprite;
  bowString->SetBowstringPullMultiplier(shootSpeedMultiplier);
  bowString->LoadProjectile();
}

void TowerSpecialBallista::LaunchProjectile() {
  // The base launch calls its own FreeLoadedProjectile by qualified name and so bypasses the
  // override below. The string must therefore be released here as well.
  TowerSpecialAimedWeapon::LaunchProjectile();
  bowString->LaunchProjectile();
}

void TowerSpecialBallista::FreeLoadedProjectile(bool saveVelocity) {
  // Reached when the weapon is stopped with a bolt still loaded.
  TowerSpecialAimedWeapon::FreeLoadedProjectile(saveVelocity);
  bowString->LaunchProjectile();
}

}  // namespace Logic::Towers
