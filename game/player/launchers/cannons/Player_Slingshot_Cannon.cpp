/*
 * Turns the length of a drag into the travel of a pouch, the power of the shot and the shape of
 * the elastic bands. Stretch, the clamped pull, feeds all of these and the crew's pose. While the
 * pouch is drawn its joints are off, so that it can be placed directly; EnableLauncherJoints gives
 * it back to them after a shot, a lost finger, frost or destruction. OnFrame then moves the band
 * ends along with the pouch.
 */
#include "game/player/launchers/cannons/Player_Slingshot_Cannon.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/data/tuning/GameConsts.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/CannonShootForceIndicator.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::Cannon {

void Player_Slingshot_Cannon::InitializeLauncher() {
  // The first entry is the rest position and the second the fully drawn one; at() throws if either
  // is absent.
  maxLauncherRotate = movingRange.at(0);
  minLauncherRotate = movingRange.at(1);
  elasticOffsets.clear();
  // Measured once with the pouch at rest, in the order of launcherElastics. A pouch at 2 and a
  // band end at 1.5 give an offset of 0.5, so when the pouch moves to -1 the end goes to -1.5.
  for (const Ref<LineRenderer>& band : launcherElastics) elasticOffsets.push_back(ToPouch(*band) - band->points.at(1));
}

Vector3 Player_Slingshot_Cannon::ToPouch(const LineRenderer& band) const {
  // Passing through Vector2 drops the depth, which keeps the bands flat.
  return Vector2(band.transform.ToLocal(cannonLauncher->transform.Position()));
}

float Player_Slingshot_Cannon::Stretch() const {
  return std::clamp(Pull(), GameMath::minAimingSwipeDistance, GameMath::maxAimingSwipeDistance);
}

void Player_Slingshot_Cannon::GetShootDistance() {
  // Past the longest swipe the power is the flat maximum. Otherwise it is the minimum plus one for
  // each unit pulled beyond the shortest swipe, so the shortest pull gives exactly the scaled
  // minimum.
  float power = Pull() > GameMath::maxAimingSwipeDistance ? GameMath::playerCannonMaxShootPower * maxPowerMultiplier
                                                          : GameMath::playerCannonMinShootPower * minPowerMultiplier +
                                                                Stretch() - GameMath::minAimingSwipeDistance;
  SetPower(power);
  if (indicator) indicator->SetIndicatorLength(Stretch() / GameMath::maxAimingSwipeDistance);
}

void Player_Slingshot_Cannon::RotateLauncher() {
  // Joints left on would pull against the position set below.
  for (const Ref<Joint>& joint : launcherJoints) joint->SetEnabled(false);
  // With the default range a full stretch gives -3.31 and half of it -1.655. Stretch has a lower
  // bound, so even the slightest drag moves the pouch by that much at once.
  float back = Stretch() / GameMath::maxAimingSwipeDistance * (minLauncherRotate - maxLauncherRotate);
  cannonRigidbody->Stop();
  cannonLauncher->transform.SetLocalPosition(Vector2{back, 0});
  // The crew's share begins at 0 for the shortest swipe, unlike the pouch's travel.
  PoseCrew(InverseLerp(GameMath::minAimingSwipeDistance, GameMath::maxAimingSwipeDistance, Stretch()));
}

Ref<Projectile::BaseProjectile> Player_Slingshot_Cannon::BorrowProjectileFromPool(ProjectileType type) {
  Ref<Shot> stone = Player_cannon_1::BorrowProjectileFromPool(type);
  if (!stone) return nullptr;
  stone->object.SetActive(true);
  // Raised only while it lies in the pouch; Shoot puts the usual order back.
  if (auto picture = stone->Get<SpriteRenderer>()) picture->order = 100;
  return stone;
}

void Player_Slingshot_Cannon::Aiming(Vector2 shootVector) {
  if (!CanPreview(projectile)) return;
  if (!projectile->object.ActiveSelf()) return ClearAim();
  // The path starts from the stone itself, so the dots follow the drawn pouch.
  ShowPlainDots(Flight(*projectile->GetBody(), projectile->transform.Position(), shootVector, 455, 35));
}

void Player_Slingshot_Cannon::Shoot() {
  if (projectile) {
    if (auto picture = projectile->Get<SpriteRenderer>()) picture->order = GameConsts::defaultProjectileSortingOrder;
    projectile->followTrajectory = true;
  }
  Player_cannon_1::Shoot();
  // Comes after the base shot, so the pouch is still drawn when the stone leaves.
  EnableLauncherJoints();
  if (weaponCharacters.empty()) return;
  weaponCharacters[0]->WeaponLoaded();
  weaponCharacters[0]->SetCharacterAnimationTime(0);
}

// A pouch that was held still for long sleeps, and a new joint does not wake it.
void Player_Slingshot_Cannon::EnableLauncherJoints() {
  for (const Ref<Joint>& joint : launcherJoints) {
    // OnFrame may call this on frame after frame; joints that are already on are passed over, and
    // the body is not woken needlessly.
    if (joint->Enabled()) continue;
    joint->SetEnabled(true);
    cannonRigidbody->WakeUp();
  }
}

// A finger that was lost, or lifted after the last enemy fell, leaves the pouch drawn. So that goes home too.
void Player_Slingshot_Cannon::OnFrame() {
  Player_cannon_1::OnFrame();
  if ((controlFinger == noFinger || HasFingerLeft()) && !isDestroyed) EnableLauncherJoints();
  for (size_t i = 0; i < elasticOffsets.size(); i++)
    launcherElastics[i]->points.at(1) =
        cannonLauncher->IsActive() ? ToPouch(*launcherElastics[i]) - elasticOffsets[i] : Vector3{};
}

void Player_Slingshot_Cannon::OnPartFrozen(WeaponPart& part) {
  Player_cannon_1::OnPartFrozen(part);
  // Frost on another part does not release the pouch.
  if (&part.object == cannonLauncher.Get()) LetGo();
}

void Player_Slingshot_Cannon::OnCharacterFrozen() {
  Player_cannon_1::OnCharacterFrozen();
  LetGo();
}

// A lost weapon's pouch snaps home. Left drawn, it would fall through the deck.
void Player_Slingshot_Cannon::FreeLoadedCatapult() {
  Player_cannon_1::FreeLoadedCatapult();
  if (!isDestroyed) return;
  cannonLauncher->transform.SetLocalPosition({});
  EnableLauncherJoints();
}

// Only a plain stone drops: a bomb or a coil would go off on its own gun.
void Player_Slingshot_Cannon::LetGo() {
  Ref<Global::LevelProjectileControll> shots = LevelProjectileControl();
  // The slot is emptied before FreeLoadedCatapult runs, so a special projectile goes to the pool
  // and is not dropped.
  if (projectile && projectile->projectileType != shots->GetCurrentWeaponData()->defaultProjectile)
    std::exchange(projectile, nullptr)->ReturnToPool();
  FreeLoadedCatapult();
  EnableLauncherJoints();
}

}  // namespace Logic::Weapon::Cannon
