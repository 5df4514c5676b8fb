#include "game/enemies/modules/UniversalWeaponCannon.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponCannon::Reset() {
  UniversalWeaponWithProjectile::Reset();
  weaponAimingStarted = false;
}

bool UniversalWeaponCannon::CheckLauncherDestroyed() const { return launcher->Get<WeaponPart>()->IsDestroyed(); }

void UniversalWeaponCannon::Work() {
  if (!IsProjectileLoaded()) return LoadProjectileToWeapon();
  if (!weaponAimingStarted) return StartAiming();
  if (!CheckCannonRotation()) return RotateLauncher();
  WeaponShoot();
  StartWeaponRecharge(false);
}

void UniversalWeaponCannon::StartAiming() {
  weaponAimingStarted = true;
  RecalculateAngles();
  DrawShot();
  // One that is to miss looks for a shot beside the player's weapon, but not for ever.
  if (Enemy().WeaponIsStupid())
    for (int tries = 0; tries < 51 && WouldHitPlayer(); tries++) DrawShot();
  for (const Ref<Character::CharacterBase>& character : weaponCharacters) {
    character->WeaponLoaded();
    character->SetCharacterAnimationTime(InverseLerp(minLauncherBound, maxLauncherBound, cannonRotationAngle));
  }
}

// A hinge counts against the angle of its object.
void UniversalWeaponCannon::RecalculateAngles() {
  JointLimits limits = launcher->Get<HingeJoint>()->limits;
  minLauncherBound = -limits.upper;
  maxLauncherBound = -limits.lower;
  minBound = std::clamp(AngleTo(topViewportOffset), minLauncherBound, maxLauncherBound);
  maxBound = std::clamp(AngleTo(bottomViewportOffset), minLauncherBound, maxLauncherBound);
}

// That makes the barrel point there, a little inside the player's edge of the view.
float UniversalWeaponCannon::AngleTo(float viewportHeight) const {
  InfoGameplayController& info = *InfoGameplayController::instance;
  Vector2 target{Lerp(info.HorizontalExtendLeft(), info.HorizontalExtendRight(), 0.1f),
                 Lerp(info.VerticalExtendBottom(), info.VerticalExtendTop(), viewportHeight)};
  float angle = (Vector2(launcher->transform.Position()) - target).Angle();
  return DeltaAngle(launcher->transform.Parent()->Angle(), angle);
}

void UniversalWeaponCannon::DrawShot() {
  cannonRotationAngle = Random::Shared().Range(minBound, maxBound);
  cannonShootForce = Random::Shared().Range(-625.0f, -525.0f) * shootForceMultiplier;
}

Vector2 UniversalWeaponCannon::GetShootingVelocity() const {
  return Direction(launcher->transform.Parent()->Angle() + cannonRotationAngle) * cannonShootForce;
}

bool UniversalWeaponCannon::WouldHitPlayer() const {
  float turn = cannonRotationAngle - launcher->transform.LocalAngle();
  Vector2 hinge = launcher->transform.Position(), muzzle = projectileSpawnPosition->Position();
  return IsTrajectoryPointInPlayerZone(hinge + (muzzle - hinge).Rotated(turn),
                                       GetShootingVelocity() / loadedProjectile->GetBody()->Mass());
}

void UniversalWeaponCannon::RotateLauncher() {
  Transform& barrel = launcher->transform;
  barrel.SetLocalAngle(MoveTowardsAngle(barrel.LocalAngle(), cannonRotationAngle, rotationSpeed));
}

bool UniversalWeaponCannon::CheckCannonRotation() const {
  return std::fabs(DeltaAngle(launcher->transform.LocalAngle(), cannonRotationAngle)) < 0.1f;
}

void UniversalWeaponCannon::WeaponShoot() {
  SoundsManager::PlaySound(soundEffectName);
  PlayShootEffect();
  Shoot(GetShootingVelocity());
  weaponAimingStarted = false;
}

void UniversalWeaponCannon::PlayShootEffect() {
  if (effectShootType == EffectManager::EffectsType::None) return;
  if (Ref<SceneObject> effect = EffectManager::GetEffect(effectShootType))
    ObjectPools::WithInit(effect)
        .WithPosition(projectileSpawnPosition->Position())
        .WithRotation(launcher->transform.Rotation())
        .WithAutoReturn(3, false)
        .GetOrCreate();
}

}  // namespace Logic::Weapon::UniversalWeapon
