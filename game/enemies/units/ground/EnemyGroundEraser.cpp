/*
 * Drains one armour pool as plates are hit, breaks plates as the pool falls past set levels, and
 * carries robot bombs through a chute before pushing them out. InitializeWeapon has to come before
 * SpawnWeapon, which uses the stopping range and the bomb cannon found there. A shot bomb goes
 * from OnProjectileShooted into CarryAlongChute, which calls itself again after each leg and ends
 * in PushOut. The tween, the point index and bombInChute describe one bomb at a time, so a new
 * shot takes them over from the last.
 */
#include "game/enemies/units/ground/EnemyGroundEraser.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/GroupWeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/level/objects/Explosive.h"
#include "game/level/paths/StandartPhysicsPath.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

// A plate that is already broken is passed over, so callers may repeat the call. The cast is to a
// reference and throws if the plate is not a GroupWeaponPart, so the rows may hold no other kind.
static void BreakPlate(WeaponPart& plate) {
  if (!plate.IsDestroyed()) dynamic_cast<GroupWeaponPart&>(plate).BasePartDestroyed(false);
}

void EnemyGroundEraser::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  explosive->InitExplosive(nullptr, ::GameSide::AI);
  minXPosition = 12;
  // With the right edge at 40, the wagon stops somewhere between 12 and 33.
  maxXPosition = InfoGameplayController::instance->HorizontalExtendRight() - 7;
  // The loop runs to the end, so the last matching cannon is kept. SpawnWeapon dereferences it, so
  // the unit needs one.
  for (const auto& module : listOfWeapons) {
    auto* cannon = dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(module.Get());
    if (cannon && cannon->projectileSettings.type == ProjectileType::RoboBomb) roboBombWeapon = module;
  }
}

void EnemyGroundEraser::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  SetDestinationPosition(Random::Shared().Range(minXPosition, maxXPosition));
  // Read before the pool is filled, because the pool and the thresholds are both scaled by it. At
  // 1.5 the pool starts at 3300 and the first plate goes below 3150.
  updateHealthMultiplier = GetWeaponHealthMultiplier();
  amountDestroyedBottomArmourPart = amountDestroyedMiddleArmourPart = 0;
  armourHealth = maxArmourHealth * updateHealthMultiplier;
  explosive->ResetExplosion();
  shootObjectPath->transform.SetLocalPosition({});
  // The bomb cannon stays off during the drive and is switched on at arrival.
  roboBombWeapon->SetEnabled(false);
}

void EnemyGroundEraser::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  roboBombWeapon->SetEnabled(true);
}

void EnemyGroundEraser::OnPartHit(WeaponPart&, float hitForce) {
  armourHealth -= hitForce;
  WearRow(bottomArmourParts, thresholdForDestroyBottomArmourPart, amountDestroyedBottomArmourPart);
  WearRow(middleArmourParts, thresholdForDestroyMiddleArmourPart, amountDestroyedMiddleArmourPart);
  // The test includes equality: with a threshold of 0 the top goes at exactly zero armour, just
  // when IsUnderArmour turns false. The pool is not clamped, so later hits come here again and
  // find the plates already broken.
  if (armourHealth <= thresholdForDestroyTopArmourPart * updateHealthMultiplier) BreakTop();
}

// Scans from the first threshold not yet passed, so the list must run from high to low. At
// multiplier 1, a hit of 300 on 2200 leaves 1900: 2100 and 1950 are passed, two plates break, and
// the next scan starts at 1800.
void EnemyGroundEraser::WearRow(const Plates& row, const std::vector<float>& thresholds, int& passed) {
  for (int i = passed; i < std::ssize(thresholds); i++) {
    if (armourHealth >= thresholds[i] * updateHealthMultiplier) continue;
    passed++;
    Plates whole = row;
    // The choice is made among plates still whole, gathered anew for each threshold. If none is
    // left, the threshold still counts as passed.
    std::erase_if(whole, [](const auto& plate) { return plate->IsDestroyed(); });
    if (!whole.empty()) BreakPlate(*whole[Random::Shared().Range(0, static_cast<int>(whole.size()))]);
  }
}

void EnemyGroundEraser::BreakTop() {
  for (const Ref<WeaponPart>& plate : topArmourParts) BreakPlate(*plate);
}

void EnemyGroundEraser::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  // In a bubble the loss of a part brings the top row down, whatever armour remains.
  if (WeaponController()->isImprisonedInBubble) BreakTop();
}

void EnemyGroundEraser::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                            ProjectileType type) {
  if (!projectile || type != ProjectileType::RoboBomb ||
      !dynamic_cast<UniversalWeapon::UniversalWeaponCannon*>(&module))
    return;
  projectile->GetBody()->ApplySpinImpulse(projectileRotationAngleInsideUnit);
  projectile->IsIgnoreGroundDisabler = true;
  projectile->transform.SetPosition(shootObjectPath->startPoint->Position());
  // Both bombs would share one point index, so the earlier bomb's tween is ended before the new
  // one starts.
  projectileMovingTween.Kill();
  nextPathPointId = 0;  // the last bomb may not have come through
  // Set before the ride begins: with no path points CarryAlongChute pushes the bomb out at once
  // and clears this field.
  bombInChute = projectile;
  CarryAlongChute(projectile);
}

// Moves the bomb one leg. The time is length over speed, so 10 units at 20 take half a second and
// the pace stays even on legs of unequal length.
void EnemyGroundEraser::CarryAlongChute(Ref<Projectile::BaseProjectile> bomb) {
  const auto& points = shootObjectPath->Points;
  if (nextPathPointId >= std::ssize(points)) return PushOut(*bomb);
  Vector3 from =
      (nextPathPointId == 0 ? *shootObjectPath->startPoint : points[nextPathPointId - 1]->transform).Position();
  Vector3 to = points[nextPathPointId]->transform.Position();
  projectileMovingTween = MoveTo(bomb->transform, to, Distance(from, to) / projectileSpeedInsideUnit)
                              .Ease(Ease::Linear)
                              .Owner(this)
                              .OnEnd([this, bomb] {
                                nextPathPointId++;
                                // A bomb that went back to the pool during the leg ends the chain
                                // here. The index is left as it is, since the next shot resets it.
                                if (!bomb->IsInPool())
                                  CarryAlongChute(bomb);
                                else
                                  bombInChute = nullptr;
                              });
}

void EnemyGroundEraser::PushOut(Projectile::BaseProjectile& bomb) {
  nextPathPointId = 0;
  bombInChute = nullptr;
  // A frozen bomb gets no push, yet it is still marked as on the ground below.
  if (!bomb.IsFrozen()) bomb.GetBody()->ApplyImpulse({projectileForceOutsideUnit, 0});
  bomb.IsOnGround = true;
}

void EnemyGroundEraser::WeaponDestroyed() {
  GroundWeaponGeneric::WeaponDestroyed();
  if (!explosive->IsExploded()) explosive->transform.SetParent(nullptr);  // or it would be hidden with its part
  explosive->Explode(false, WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()), -1);
  projectileMovingTween.Kill();
  // Without its push it would creep to the tower; a bomb that stands on the ground goes off.
  if (bombInChute && !bombInChute->IsInPool()) bombInChute->IsOnGround = true;
  bombInChute = nullptr;
}

}  // namespace Logic::Weapon
