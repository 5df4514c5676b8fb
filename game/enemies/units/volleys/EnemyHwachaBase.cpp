/*
 * Keeps the firing cycle of an arrow rack: wait, allow a volley, and wait again after Shoot. The
 * end of the wait clears the aim, which tells the derived unit to draw a new angle through
 * GetNextAIAimDistance. InitializeWeapon has to run first, as it stores the rest angle and the
 * hinge limits. Destruction frees the loaded arrows before the base is torn down.
 */
#include "game/enemies/units/volleys/EnemyHwachaBase.h"
#include "game/level/LevelView.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Hwacha {

void EnemyHwachaBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                       ::WeaponController& controller) {
  HwachaBase::InitializeWeapon(projectileControl, controller);
  launcherDefaultRotation = ballistaLauncher->transform.LocalAngle();
  minLauncherRotate = ballistaLauncher->Get<HingeJoint>()->limits.lower;
  maxLauncherRotate = ballistaLauncher->Get<HingeJoint>()->limits.upper;
}

void EnemyHwachaBase::SpawnWeapon() {
  HwachaBase::SpawnWeapon();
  IsRecharged = false;
}

void EnemyHwachaBase::GetNextShootRechargeTime(bool fasterStart) {
  // The first wait starts from 0.5 instead of a drawn cooldown, and both are scaled.
  ShootRechargeTime = ScaledRechargeTime(fasterStart ? 0.5f : DrawCooldown());
  if (object.IsActive()) StartRoutine(RechargeWeapon());
}

Routine EnemyHwachaBase::RechargeWeapon() {
  co_await Seconds(ShootRechargeTime);
  // Without this the next volley would reuse the old angle, since a new one is drawn only at
  // noAim.
  AiAimDistance = angleToRotateSpoon = noAim;
  IsRecharged = true;
}

void EnemyHwachaBase::LoadProjectileToCatapult(int indexPos) {
  Ref<Global::LevelProjectileControll> pools = LevelProjectileControl();
  if (!pools) return;
  Ref<Projectile::BaseProjectile>& arrow = projectiles[indexPos];
  // Only an arrow still hanging in this slot goes back; one in flight has another parent and is
  // left alone.
  if (arrow && arrow->transform.Parent() == projectilePositions[indexPos]) arrow->ReturnToPool();  // of its last life
  arrow = CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly)
              ? pools->GetSpecialProjectileFromAiPool(CatapultName())
              : pools->GetProjectileFromAIPool();
  if (arrow) arrow->SpawnProjectileAtCatapult(GameSide(), projectilePositions[indexPos], projectileScaleFactor);
}

// Limits of -20 and 30 give a span of 50 when it is to miss: from close above it draws -20 to -5,
// from elsewhere 10 to 30. Otherwise the span is 0 and the whole range counts.
void EnemyHwachaBase::GetNextAIAimDistance(float defaultAngle, float minAngle, float maxAngle) {
  float span = IsToMiss() ? maxAngle - minAngle : 0;
  if (IsCloseAbovePlayer())
    maxAngle -= 0.7f * span;
  else
    minAngle += 0.6f * span;
  float way = defaultAngle - Random::Shared().Range(minAngle, maxAngle);
  // Gives the drawn angle less the rest angle, wrapped once: a way of -200 becomes -160 and not
  // 200.
  angleToRotateSpoon = way < -180 ? -360 - way : -way;
}

bool EnemyHwachaBase::IsToMiss() const {
  return WeaponIsStupid() || (InitController::instance && InitController::instance->IsLevelSimplified());
}

// Measured in shares of the view: (0.4, 0.7) qualifies, (0.6, 0.7) is too far right.
bool EnemyHwachaBase::IsCloseAbovePlayer() const {
  Vector2 place = LevelView::ToShare(ballistaLauncher->transform.Position());
  return place.y > 0.65f && place.x < 0.5f;
}

void EnemyHwachaBase::Shoot(int /*spoonIndex*/) {
  SoundsManager::PlaySound("CatapultLaunch_Enemy_Island_Ballista_Arrow");
  if (catapultSpoonSpring) catapultSpoonSpring->SetEnabled(true);
  IsRecharged = false;
  GetNextShootRechargeTime(false);
}

void EnemyHwachaBase::PartDestroyed(bool isCritical) {
  if (isCritical && !isDestroyed) WeaponDestroyed();
}

void EnemyHwachaBase::WeaponDestroyed() {
  // The flag is set before anything else, so a repeated call frees no arrows and tells the crew
  // nothing twice.
  if (std::exchange(isDestroyed, true)) return;
  FreeLoadedCatapult();
  weaponCharacter->CatapultDestroyed(dynamic_cast<IGroundWeapon*>(this) != nullptr);
  HwachaBase::WeaponDestroyed();
}

}  // namespace Logic::Weapon::Hwacha
