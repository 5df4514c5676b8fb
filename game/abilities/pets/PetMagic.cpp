/*
 * A flying pet that casts a homing ball at an enemy after each recharge. One routine finds a
 * target, halts the flight, plays the spell effect, casts and starts the next recharge. Freezing
 * and destruction cancel that routine and hand back an effect still in use; after a thaw a fresh
 * recharge begins the circle again.
 */
#include "game/abilities/pets/PetFlyWeaponGeneric.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/IHasProjectileInitializators.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/ProjectileSettings.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/projectiles/bombs/MagicBallProjectile.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

// It conjures a ball that finds its way to a part of an enemy.
class PetMagic : public PetFlyWeaponGeneric, public IHasProjectileInitializators {
 public:
  Ref<Transform> projectilePosition;
  Logic::Weapon::UniversalWeapon::ProjectileSettings projectileSettings;
  SoundName shotSoundName{"Pet_Mage_Shot"};
  float shotSoundVolume = 1;
  EffectManager::EffectsType shotEffect = EffectManager::EffectsType::MagicShot;  // the spell takes as long as this
  FIELDS(PetMagic, PetFlyWeaponGeneric, projectilePosition, projectileSettings, shotSoundName, shotSoundVolume,
         shotEffect)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnPetDestroyed() override;
  // Both bases are served by the pet's own list, so changes made through the interface reach the
  // balls it casts.
  std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() override {
    return PetWeaponGeneric::ProjectileInitializators();
  }

 protected:
  void OnWeaponRecharged() override { shooter = StartRoutine(FindEnemyAndShooting()); }
  void OnPetFrozen(float duration) override;
  void OnPetUnfrozen() override;

 private:
  Routine FindEnemyAndShooting();
  Routine Conjure();
  void Cast(Logic::Projectile::BaseProjectile& ball);
  void CancelShooting();

  ProjectileType shootingProjectileType{};
  // Set only while the spell is being conjured; otherwise CancelShooting has nothing to return.
  Ref<SceneObject> shotEffectInstance;
  RoutineHandle shooter;
};

void PetMagic::InitializeWeapon(PetWeaponController& holder) {
  PetFlyWeaponGeneric::InitializeWeapon(holder);
  shootingProjectileType = OwnProjectileType("Projectile for pet magic not found");
}

Routine PetMagic::FindEnemyAndShooting() {
  co_await WaitUntilItCanShoot();
  co_await AcquireTarget();
  PauseFlight();
  co_await Conjure();
  co_await WaitForFight();
  // Conjuring takes time, so the target chosen before it may be gone, and Cast reads the target's
  // transform.
  if (!IsTargetFound()) co_await AcquireTarget();  // it fell during the spell
  // With no ball from the pool the shot is skipped, but the pet still flies on and recharges.
  if (auto ball = controller->GetProjectileFromPool(shootingProjectileType)) Cast(*ball);
  co_await WaitAtOwnPace(0.5f);
  co_await WaitForThaw();
  co_await WaitForFight();
  ResumeFlight();
  StartWeaponRecharge();
}

Routine PetMagic::Conjure() {
  shotEffectInstance = EffectManager::GetEffect(shotEffect, projectilePosition->Position(), 3, false);
  ClaimEffect(*shotEffectInstance);
  SoundsManager::PlaySound(shotSoundName, {.volume = shotSoundVolume});
  Ref<ParticleSystem> sparks = shotEffectInstance->Get<ParticleSystem>();
  // An effect without a particle system adds no waiting time, and the ball follows at once.
  co_await WaitAtOwnPace(sparks ? sparks->duration : 0);
  // The effect has played out, so a later cancel must not return it to the pool.
  shotEffectInstance = nullptr;
}

void PetMagic::Cast(Logic::Projectile::BaseProjectile& ball) {
  ball.SpawnProjectileAtCatapult(GameSide::Player1, projectilePosition, projectileSettings.scaleFactor);
  for (const auto& change : projectileSettings.overrideData) ball.ContactsDetector->damagesData->OverrideData(change);
  // Only a MagicBallProjectile gets a curved path and a target to follow; another type is launched
  // with the common settings alone.
  if (auto* homing = dynamic_cast<Logic::Projectile::MagicBallProjectile*>(&ball)) {
    auto& flight = homing->FlyingSettings;
    // The vertical shift is the height of the target over the pet: a target at 4 and a pet at 15
    // give -11. The sign carries the direction, so it must not be randomised.
    flight.supportFlyPointShift = {2, target->transform.Position().y - transform.Position().y};
    flight.randomizeShiftSign = false;
    flight.clampShift = true;
    flight.SetMaxShiftAsDistancePercent(0.5f);
    homing->TargetProvider = target->transform;
  }
  ball.ChangeLaunchedSide(GameSide::Player1);
  ball.SetStatisticsShotToken(Logic::Global::PlayerShotsStatisticUpdater::DummyShotToken());
  InitProjectile(ball.object);
  ball.Shoot({1, 0}, false);
  // Every cast needs a target of its own; the next circle starts without this one.
  target = nullptr;
}

void PetMagic::OnPetDestroyed() {
  PetFlyWeaponGeneric::OnPetDestroyed();
  CancelShooting();
}

void PetMagic::OnPetFrozen(float duration) {
  PetFlyWeaponGeneric::OnPetFrozen(duration);
  CancelShooting();
}

// One that has survived its fall fights on from where it lies.
void PetMagic::OnPetUnfrozen() {
  PetFlyWeaponGeneric::OnPetUnfrozen();
  StartWeaponRecharge();
}

void PetMagic::CancelShooting() {
  // The exchange empties the handle as it hands the effect back, so a pet frozen first and
  // destroyed later does not return it twice.
  if (shotEffectInstance) ObjectPools::Return(std::exchange(shotEffectInstance, nullptr));
  StopAndNullify(shooter);
}
