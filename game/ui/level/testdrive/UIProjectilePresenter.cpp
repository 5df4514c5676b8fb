/*
 * Shows the projectile being tried and animates its recharge. Init subscribes to two static
 * events: a change of projectile swaps the sprite, and a shot from the trial restarts the recharge
 * routine. The routine's handle is kept so that one run at a time writes the fill.
 */
#include "game/ui/level/testdrive/UIProjectilePresenter.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/time/Time.h"

namespace Logic::UI::WeaponTestDrive {

void UIProjectilePresenter::Init() {
  // Init can run again, and without this each handler would be on its event twice.
  Unsubscribe();
  WeaponTestDriveManager::CurrentProjectileChanged.Add(this, &Self::Show);
  Projectile::BaseProjectile::BaseShotAny.Add(this, &Self::OnShot);
  Show(WeaponTestDriveManager::CurrentProjectile());
}

void UIProjectilePresenter::Unsubscribe() {
  WeaponTestDriveManager::CurrentProjectileChanged.Remove(this, &Self::Show);
  Projectile::BaseProjectile::BaseShotAny.Remove(this, &Self::OnShot);
}

void UIProjectilePresenter::Show(ProjectileType type) {
  if (auto data = Global::ProjectileController::instance->TypeToData(type)) image->sprite = data->GetProjectileSprite();
}

void UIProjectilePresenter::OnShot(Ref<Projectile::BaseProjectile> projectile) {
  if (!WeaponTestDriveManager::IsFromTestDrive(projectile)) return;
  // A shot during a recharge starts it over; two routines together would both add to the fill.
  recharger.Stop();
  recharger = StartRoutine(
      Recharge(Global::ProjectileController::instance->GetRechargeByType(WeaponTestDriveManager::CurrentProjectile())));
}

// Slow motion does not slow it, but it stands when time does.
Routine UIProjectilePresenter::Recharge(float seconds) {
  cooldowner->fill = 0;
  // For 2 seconds at pace 1, a frame of 0.02 adds 0.01. Zero or less skips the loop, so nothing is
  // divided by it and the bar is full at once.
  while (seconds > 0 && cooldowner->fill < 0.99f) {
    if (Time::scale > 0) cooldowner->fill += Time::frame * SlowMotion::Pace() / seconds;
    co_await NextFrame();
  }
  cooldowner->fill = 1;
}

}  // namespace Logic::UI::WeaponTestDrive
