/*
 * Carries out one fire attack for each finished recharge: the pet halts, waits out a freeze, turns
 * its launcher to a target, borrows a fire stream from the pool, burns for a while, gives it back,
 * walks on and recharges. isShootingProcess spans the time from lighting the stream to EndShot,
 * and the freeze callbacks use it to cut a shot short or to put off a thaw. Disabling the pet runs
 * the same clean-up.
 */
#include "game/abilities/pets/PetGroundWeaponGeneric.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/IHasProjectileInitializators.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/monetisation/GameMessages.h"
#include "game/projectiles/shots/FireStream.h"
#include "runtime/time/Tween.h"

// It turns its head to an enemy and breathes fire.
class PetFlame : public PetGroundWeaponGeneric, public IHasProjectileInitializators {
 public:
  SoundName shotSoundName = "Pet_Flamethrower_Shot";
  float shotSoundVolume = 1;
  float shootDuration = 1;
  Ref<Transform> projectilePosition;
  Ref<SceneObject> launcher;
  std::vector<float> damagePerPhysicsFrame{1.5f, 1.6f, 1.7f, 1.8f, 1.9f};  // by upgrade
  FIELDS(PetFlame, PetGroundWeaponGeneric, shotSoundName, shotSoundVolume, shootDuration, projectilePosition, launcher,
         damagePerPhysicsFrame)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnDisabled() override;
  // The interface and the pet base both offer this list, so the override sends callers of either
  // to the base's one.
  std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() override {
    return PetWeaponGeneric::ProjectileInitializators();
  }

 protected:
  void OnWeaponRecharged() override { StartRoutine(FindEnemyAndShooting()); }
  void OnPetFrozen(float duration) override;
  void OnPetUnfrozen() override;

 private:
  Routine FindEnemyAndShooting();
  Routine Aim();
  Routine Spray();
  void Ignite();
  void Extinguish();
  void EndShot();

  ProjectileType shootingProjectileType{};
  Ref<Logic::Projectile::BaseProjectile> fireStreamProjectile;
  Vector2 direction;
  Tween turning;
  bool isShootingProcess = false, thawsAfterShot = false;
};

void PetFlame::InitializeWeapon(PetWeaponController& holder) {
  PetGroundWeaponGeneric::InitializeWeapon(holder);
  std::vector<ProjectileType> types = Logic::Global::PlayerPetsManager::instance->GetProjectileType();
  if (types.empty()) return GameMessages::Report("Projectile for pet flame not found");
  shootingProjectileType = types.front();
}

// When it is destroyed, and before it enters anew.
void PetFlame::OnDisabled() {
  PetGroundWeaponGeneric::OnDisabled();
  turning.Kill();
  Extinguish();
  // Cleared before EndShot, which would otherwise also unfreeze the pet.
  thawsAfterShot = false;
  EndShot();
}

Routine PetFlame::FindEnemyAndShooting() {
  co_await Until([this] { return CanShoot(); });
  StopPetMoving();
  co_await WaitForThaw();
  co_await Aim();
  // A freeze or a pause in the fighting may come during the turn, so both are checked again before
  // the stream is taken.
  co_await WaitForThaw();
  co_await Until([this] { return CanShoot(); });
  fireStreamProjectile = controller->GetProjectileFromPool(shootingProjectileType);
  // Without a projectile the shot is skipped, but the pet still walks on and recharges.
  if (fireStreamProjectile) co_await Spray();
  co_await WaitForThaw();
  co_await Until([this] { return !isGameEnded; });
  MoveOn();
  StartWeaponRecharge();
}

Routine PetFlame::Aim() {
  // The target may disappear during the waits, so the search repeats until one is still there
  // after them.
  do {
    co_await SearchTarget();
    co_await WaitForThaw();
    co_await Until([this] { return !isGameEnded; });
  } while (!target);
  direction = Vector2(target->transform.Position() - launcher->transform.Position()).Normalized();
  // Angle from the x axis: a target as far up as to the right, direction about (0.71, 0.71), gives
  // 45 degrees.
  float degrees = std::atan2(direction.y, direction.x) * 180 / std::numbers::pi_v<float>;
  turning = AsScaled(RotateTo(launcher->transform, degrees, 0.5f), &GetIgnoreSlowmoScaler);
  co_await turning.End();
}

Routine PetFlame::Spray() {
  Ignite();
  // With shootDuration 1 the flame burns for 0.5 and has 0.2 to die away before the stream goes
  // back to the pool; a last 0.5 passes before the pet moves.
  co_await WaitAtOwnPace(shootDuration / 2);
  Extinguish();
  co_await WaitAtOwnPace(shootDuration / 5);
  EndShot();
  co_await WaitAtOwnPace(0.5f);
}

void PetFlame::Ignite() {
  isShootingProcess = true;
  Logic::Projectile::BaseProjectile& stream = *fireStreamProjectile;
  // It must begin to burn well before it is taken back.
  if (auto* fire = dynamic_cast<Logic::Projectile::FireStream*>(&stream))
    fire->delayToEnableFireCollider = std::min(0.7f, shootDuration / 4 / GetIgnoreSlowmoScaler());
  stream.SpawnProjectileAtCatapult(GameSide::Player1, projectilePosition, 1);
  // Most carts halt farther away than it is long, and islands hang there.
  float reach =
      target ? Logic::Projectile::FireStream::ScaleFor(projectilePosition->Position(), target->transform.Position())
             : 1;
  // The reach can lengthen the stream but not shorten it below its own length.
  stream.transform.SetLocalScale({std::max(1.0f, reach), 1, 1});
  stream.ContactsDetector->damagesData->SetTempHitDamageMultiplier(damagePerPhysicsFrame.at(controller->upgradeId));
  stream.SetStatisticsShotToken(Logic::Global::PlayerShotsStatisticUpdater::DummyShotToken());
  InitProjectile(stream.object);
  stream.Shoot(direction, false);
  SoundsManager::PlaySound(shotSoundName, InstanceId(), SoundRepeat::Loop,
                           {.volume = shotSoundVolume, .maxAmountOnScene = 1});
  target = nullptr;
}

void PetFlame::Extinguish() {
  if (fireStreamProjectile) fireStreamProjectile->DisableVisualEffects();
  SoundsManager::StopSound(shotSoundName, InstanceId());
}

void PetFlame::EndShot() {
  // Emptied before the return, so a second EndShot cannot give the same stream back twice.
  if (auto stream = std::exchange(fireStreamProjectile, nullptr)) stream->ReturnToPool();
  isShootingProcess = false;
  if (std::exchange(thawsAfterShot, false)) IsFrozen = false;
}

void PetFlame::OnPetFrozen(float duration) {
  PetGroundWeaponGeneric::OnPetFrozen(duration);
  // A new freeze cancels a thaw still waiting for the shot to end.
  thawsAfterShot = false;
  if (isShootingProcess) Extinguish();
}

// During a shot the pet stays frozen and the thaw is left to EndShot; otherwise both flags become
// false at once.
void PetFlame::OnPetUnfrozen() { IsFrozen = thawsAfterShot = isShootingProcess; }
