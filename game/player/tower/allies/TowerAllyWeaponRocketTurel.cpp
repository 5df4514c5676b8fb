/*
 * Swings a launcher towards the target and fires one rocket from each spawn position. Shoot starts
 * the Salvo routine and drops the target at once; the rockets need none, as they leave along the
 * launcher's aim. The rocket sprites on the rack vanish one by one with the shots and come back
 * together later.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/Log.h"

// A turret that empties its rack of rockets with each shot.
class TowerAllyWeaponRocketTurel : public Logic::Towers::Weapon::TowerAllyWeaponThrower {
 public:
  float aimingSpeedMultiplier = 4;
  float shootInterval = 0;  // 0: all at once
  // Matched by index: there must be at least as many sprites as positions, or at(i) throws in the
  // salvo.
  std::vector<Ref<SceneObject>> spawnPositions, projectilesSprites;
  Ref<SceneObject> launcher;
  float shootPower = 900;
  int minRotationAngle = -65, maxRotationAngle = 25;
  FIELDS(TowerAllyWeaponRocketTurel, TowerAllyWeaponThrower, aimingSpeedMultiplier, shootInterval, spawnPositions,
         projectilesSprites, launcher, shootPower, minRotationAngle, maxRotationAngle)

 protected:
  Routine IsAimed() override;
  void Shoot() override;
  void OnGameEnded(bool) override { launcher->transform.SetRotation({}); }

 private:
  Routine Salvo();

  float previousAngle = 0;
};

Routine TowerAllyWeaponRocketTurel::IsAimed() {
  return Turn(aimingSpeedMultiplier, [this](float share) {
    // The angle reached is the start for the next frame. From 0 towards a bearing of 15, the goal
    // is 20: a share of 0.5 gives 10, then a share of 1 gives 20. The 5 is added after the clamp,
    // so the goal may reach 30.
    previousAngle = Lerp(previousAngle, BearingFrom(*launcher, minRotationAngle, maxRotationAngle) + 5, share);
    launcher->transform.SetAngle(previousAngle);
  });
}

void TowerAllyWeaponRocketTurel::Shoot() {
  if (!CanShoot() || !object.IsActive()) return;
  StartRoutine(Salvo());
  ResetTarget();  // or an enemy behind an island would draw all salvoes into its rock
  InvokeDelayed(this, 0.5f, [this] {
    for (const Ref<SceneObject>& rocket : projectilesSprites) rocket->SetActive(true);
  });
}

Routine TowerAllyWeaponRocketTurel::Salvo() {
  co_await Thawed();
  // Checked before each rocket, so his death ends the salvo midway.
  for (size_t i = 0; i < spawnPositions.size() && !mainWeapon->IsKilled(); i++) {
    if (auto rocket = Logic::Towers::Gunnery::Load(*mainWeapon, spawnPositions[i]->transform))
      Logic::Towers::Gunnery::FireAhead(*rocket, shootPower);
    else
      Log::Error("Cannot load projectile for grenade launcher");
    projectilesSprites.at(i)->SetActive(false);
    SoundsManager::PlaySound("TowerGrenadeLauncher_shoot");
    // With no interval nothing is awaited between rockets, so they all leave in the same frame.
    if (shootInterval == 0) continue;
    co_await Thawed();
    co_await Seconds(shootInterval);
  }
}
