/*
 * A flying pet that fires shells in an arc from a turning barrel. Each recharge draws a force and
 * starts a routine that finds a target, halts the flight, aims, fires, lowers the barrel and
 * recharges. The force links the steps: the angle is computed for it and the shell is launched
 * with it, so it must not change in between. Two tweens turn the same launcher, and only one of
 * them may run at a time.
 */
#include "game/abilities/pets/PetFlyWeaponGeneric.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/IHasProjectileInitializators.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/ProjectileSettings.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Physics.h"
#include "runtime/time/Tween.h"

// It carries a small cannon, and works out the arc to its target.
class PetWarrior : public PetFlyWeaponGeneric, public IHasProjectileInitializators {
 public:
  Ref<Transform> projectilePosition;  // it fires along this x axis
  Ref<SceneObject> launcher;
  std::vector<float> shootingVelocity{325, 425};  // the impulse: from, to
  // Decides which way the launcher turns for a rising shot: true keeps the computed angle, false
  // negates it.
  bool needInvertAngles = true;
  Logic::Weapon::UniversalWeapon::ProjectileSettings projectileSettings;
  SoundName soundEffectName{"CannonShoot"};
  EffectManager::EffectsType effectShootType = EffectManager::EffectsType::CannonShoot;
  FIELDS(PetWarrior, PetFlyWeaponGeneric, projectilePosition, launcher, shootingVelocity, needInvertAngles,
         projectileSettings, soundEffectName, effectShootType)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnDisabled() override;
  std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() override {
    return PetWeaponGeneric::ProjectileInitializators();
  }

 protected:
  void OnWeaponRecharged() override;

 private:
  Routine FindEnemyAndShooting();
  Routine Aim(Ref<Logic::Projectile::BaseProjectile> shell);
  float BarrelAngleFor(const Logic::Projectile::BaseProjectile& shell) const;
  void Fire(Logic::Projectile::BaseProjectile& shell);
  void LowerBarrel();

  ProjectileType shootingProjectileType{};
  Vector3 initialLauncherRotation;
  Tween aiming, defaultRotator;
  float shootingForce = 0;
};

namespace {
// The lower of the two that reach the place; where none does, the one that carries farthest.
float FlatLaunchAngle(Vector2 way, float speed, float gravity) {
  // The side is dropped, so targets equally far to the left and right give the same angle.
  float x = std::fabs(way.x), squared = speed * speed;
  // This is the root term of the projectile equation. With speed 20, gravity 10 and a target 20
  // away at the same height, it is 160000 - 40000 = 120000, and the angle comes to about 15
  // degrees. At a distance of 50 it is negative: out of reach.
  float reserve = squared * squared - gravity * (gravity * x * x + 2 * way.y * squared);
  if (reserve < 0) return 45;
  // Straight above or below, the formula loses its horizontal part, and for a target at the very
  // same point it would have no direction at all.
  if (x == 0) return std::copysign(90.0f, way.y);
  return Vector2{gravity * x, squared - std::sqrt(reserve)}.Angle();
}
}  // namespace

void PetWarrior::InitializeWeapon(PetWeaponController& holder) {
  PetFlyWeaponGeneric::InitializeWeapon(holder);
  shootingProjectileType = OwnProjectileType("Projectile for pet warrior not found");
  // Remembered as the resting position that LowerBarrel returns to.
  initialLauncherRotation = launcher->transform.LocalAngles();
}

// When it is destroyed, and before it enters anew.
void PetWarrior::OnDisabled() {
  PetFlyWeaponGeneric::OnDisabled();
  // The tweens are separate from the shooting routine, so they are ended by themselves.
  aiming.Kill();
  defaultRotator.Kill();
}

void PetWarrior::OnWeaponRecharged() {
  // Drawn once per shot, before aiming, because both the angle and the launch depend on it.
  shootingForce = Random::Shared().Range(shootingVelocity.at(0), shootingVelocity.at(1));
  StartRoutine(FindEnemyAndShooting());
}

Routine PetWarrior::FindEnemyAndShooting() {
  co_await WaitUntilItCanShoot();
  co_await AcquireTarget();
  PauseFlight();
  // Without a shell from the pool, aiming and firing are left out, but the circle goes on.
  if (auto shell = controller->GetProjectileFromPool(shootingProjectileType)) {
    co_await Aim(shell);
    // The pet may have been frozen while the barrel turned, so the shot waits for the thaw.
    co_await WaitForThaw();
    Fire(*shell);
  }
  co_await WaitAtOwnPace(0.5f);
  co_await WaitForThaw();
  LowerBarrel();
  co_await WaitForFight();
  ResumeFlight();
  StartWeaponRecharge();
}

Routine PetWarrior::Aim(Ref<Logic::Projectile::BaseProjectile> shell) {
  // The barrel may still be on its way down from the last shot, and the two turns would work
  // against each other.
  defaultRotator.Kill();
  // The angle is computed once as the turn begins; a target that moves during the half second is
  // not followed.
  aiming = AsScaled(RotateTo(launcher->transform, BarrelAngleFor(*shell), 0.5f), &GetIgnoreSlowmoScaler);
  co_await aiming.End();
}

float PetWarrior::BarrelAngleFor(const Logic::Projectile::BaseProjectile& shell) const {
  constexpr float lift = 5;
  float scale = projectileSettings.scaleFactor;
  // Impulse divided by mass gives speed. An impulse of 325 on a mass of 10 gives 32.5 at scale 1,
  // and 16.25 at scale 2.
  float speed = shootingForce / (scale * static_cast<float>(shell.defaultMass));
  float gravity = Physics::gravity.Length() * shell.DefaultGravityScale() * scale;
  float angle = FlatLaunchAngle(target->transform.Position() - launcher->transform.Position(), speed, gravity);
  // The lift is added after the sign is chosen, so it does not flip with needInvertAngles.
  return (needInvertAngles ? angle : -angle) + lift;
}

void PetWarrior::Fire(Logic::Projectile::BaseProjectile& shell) {
  shell.SpawnProjectileAtCatapult(GameSide::Player1, projectilePosition, projectileSettings.scaleFactor);
  shell.SetStatisticsShotToken(Logic::Global::PlayerShotsStatisticUpdater::DummyShotToken());
  InitProjectile(shell.object);
  // The shell leaves along the barrel as it stands now, so the aim takes effect only through the
  // launcher's rotation.
  shell.Shoot(Vector2(projectilePosition->Right()) * shootingForce, false);
  SoundsManager::PlaySound(soundEffectName);
  EffectManager::PlayEffect(effectShootType, projectilePosition->Position(), 3, projectilePosition->Angle() - 180);
  for (const auto& change : projectileSettings.overrideData) shell.ContactsDetector->damagesData->OverrideData(change);
  // The next shot has to find its own target.
  target = nullptr;
}

// It is down just before the next shot can be due.
void PetWarrior::LowerBarrel() {
  // Counts from the shortest recharge possible: 4 seconds at a factor of 1 give 3.6 seconds for
  // the way down.
  float seconds =
      std::ranges::min(rechargeTime) * Logic::Global::PlayerPetsManager::instance->GetShootSpeedPerLevel() * 0.9f;
  defaultRotator =
      AsScaled(RotateLocalTo(launcher->transform, initialLauncherRotation, seconds), &GetIgnoreSlowmoScaler);
}
