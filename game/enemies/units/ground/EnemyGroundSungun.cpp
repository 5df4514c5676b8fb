/*
 * Runs a ground enemy whose shots leave enlarged and with overridden damage while its mirrors
 * work. Arriving at its place starts the shooting and the charging routine CatchSunLight, and each
 * reinforced shot restarts that routine. The routine only times the visible light: CanCharge
 * decides whether a shot is reinforced at the moment it leaves, however far the light has come.
 * Ice on the mirrors or the gun, or a dancing character, puts the light out and stops the "Energy"
 * module until Resume starts both again. Losing the mirrors ends the charging and changes the
 * modules' recharge range.
 */
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {

// Catches the sun in its mirrors between its shots. As long as they work, each shot is larger and hurts more.
class EnemyGroundSungun : public GroundWeaponGeneric {
 public:
  Ref<WeaponPart> transmitter, launcher;                     // the mirrors, and the gun
  Ref<SceneObject> amplifier, sunLight;                      // shown while it charges
  std::vector<Ref<Transform>> mirrorsPoint;                  // the light rests at the first
  float minRechargeLaserTime = 2, maxRechargeLaserTime = 4;  // of all modules, until the mirrors are lost
  float catchSunLightDuration = 1;
  float sizeReinforcedProjectile = 3;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideReinforcedShootData;
  SoundName chargingSound{"SunGun_Charging"};
  FIELDS(EnemyGroundSungun, GroundWeaponGeneric, transmitter, launcher, amplifier, sunLight, mirrorsPoint,
         minRechargeLaserTime, maxRechargeLaserTime, catchSunLightDuration, sizeReinforcedProjectile,
         overrideReinforcedShootData, chargingSound)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnWeaponRechargeStarted(UniversalWeaponBase& module, float rechargeTime, bool isFastShoot) override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void OnFrame() override;

 private:
  static constexpr const char* energy = "Energy";  // the module that the mirrors feed

  void CheckDistanceToGroundDefences();
  // Either part is enough: ice on the gun holds up the charging just as ice on the mirrors does.
  bool IsIced() const { return transmitter->IsFrozen() || launcher->IsFrozen(); }
  bool CanCharge() const { return !isDestroyed && transmitter->object.IsActive() && !IsIced(); }
  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  void StartWorkSunGun(float decrementTime);
  Routine CatchSunLight(float decrementTime);
  Routine UntilFree();
  float NextChargingWait();
  void MoveSunLight();
  void PutOutLight();
  void Interrupt();
  void Resume();

  std::vector<Vector3> path;
  Tween sunlightTween;  // the wait before the light's travel, then the travel
  // At most one routine runs, as StartWorkSunGun stops the former before it starts another.
  RoutineHandle charging;
  // The last module's own range, given to every module once the mirrors are lost. Both stay 0 if
  // there are no modules.
  float oldMinRechargeLaserTime = 0, oldMaxRechargeLaserTime = 0;
  float recharge = 0;  // the last one's length, at his upgrade
  // Set by the first call of NextChargingWait in a life, so true means that the first wait has
  // already been handed out.
  bool isFirstShoot = false;
};

// Not at each spawn: a life that ends with whole mirrors leaves their range in the modules.
void EnemyGroundSungun::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (listOfWeapons.empty()) return;
  oldMinRechargeLaserTime = listOfWeapons.back()->MinRechargeTime();
  oldMaxRechargeLaserTime = listOfWeapons.back()->MaxRechargeTime();
}

void EnemyGroundSungun::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  bool isLeftHanded = Global::DataManager::instance->IsLeftHandControl();
  // A share of the view's width: 0.82 to 0.95 of it with left-handed controls, 0.1 to 0.18
  // otherwise.
  float share = isLeftHanded ? Random::Shared().Range(0.82f, 0.95f) : Random::Shared().Range(0.1f, 0.18f);
  SetDestinationPosition(Camera::Main()->ViewportToWorld({share, 0}).x);
  PutOutLight();
  for (const auto& module : listOfWeapons) module->SetRechargeTime(minRechargeLaserTime, maxRechargeLaserTime);
  // No recharge has been reported in this life yet, so the shortest one serves until then.
  recharge = minRechargeLaserTime;
  isFirstShoot = false;
}

void EnemyGroundSungun::StartWeaponMoving(float movePosition, float speedMultiplier) {
  GroundWeaponGeneric::StartWeaponMoving(movePosition, speedMultiplier);
  if (!isShowed) StopShooting(energy);  // making room for the next cart, he would never begin again
}

void EnemyGroundSungun::StopWeaponMoving() {
  GroundWeaponGeneric::StopWeaponMoving();
  if (isDestroyed) return PutOutLight();
  StartShooting();
  // Takes one second off the first wait of two, so the light appears a second after he stops.
  StartWorkSunGun(1);
}

void EnemyGroundSungun::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  CheckDistanceToGroundDefences();
}

void EnemyGroundSungun::CheckDistanceToGroundDefences() {
  const auto& defences = InfoGameplayController::instance->groundDefences;
  // Only the last defence in the list is measured. The base version is called by name because this
  // repeats in every frame within 20 units, and the override would start shooting and charging
  // anew each time.
  if (!defences.empty() && Distance(CurrentPosition(), Vector2(defences.back()->transform.Position())) < 20)
    GroundWeaponGeneric::StopWeaponMoving();
}

void EnemyGroundSungun::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                            ProjectileType type) {
  GroundWeaponGeneric::OnProjectileShooted(module, projectile, type);
  if (!projectile) return;
  // The scale is written for plain shots too, so a projectile that was enlarged before goes back
  // to 1.
  float size = 1;
  if (CanCharge()) {
    OverrideProjectileData(*projectile);
    // The next charge is timed from this very shot, so nothing is taken off its wait.
    StartWorkSunGun(0);
    size = sizeReinforcedProjectile;
  }
  projectile->transform.SetLocalScale({size, size, size});
}

void EnemyGroundSungun::OverrideProjectileData(Projectile::BaseProjectile& projectile) const {
  for (const auto& change : overrideReinforcedShootData) projectile.ContactsDetector->damagesData->OverrideData(change);
}

void EnemyGroundSungun::StartWorkSunGun(float decrementTime) {
  charging.Stop();
  if (object.IsActive()) charging = StartRoutine(CatchSunLight(decrementTime));
}

Routine EnemyGroundSungun::CatchSunLight(float decrementTime) {
  // Only the first wait is fitted to the shot. If no shot restarts the routine, later passes wait
  // a whole recharge. The loop ends when CanCharge fails, and then it takes StartWorkSunGun to
  // begin again.
  for (float wait = NextChargingWait() - decrementTime; CanCharge(); wait = recharge) {
    co_await Seconds(wait);
    // Ice or a dance may have begun during the wait; this holds the light back without ending the
    // routine.
    co_await UntilFree();
    if (isDestroyed) co_return;
    MoveSunLight();
    // One second in which the light rests, then its travel.
    co_await Seconds(catchSunLightDuration + 1);
    co_await UntilFree();
  }
}

void EnemyGroundSungun::OnWeaponRechargeStarted(UniversalWeaponBase& module, float rechargeTime, bool isFastShoot) {
  GroundWeaponGeneric::OnWeaponRechargeStarted(module, rechargeTime, isFastShoot);
  // Other modules and fast shots are left out, as their recharge would mistime the light for the
  // next full one.
  if (module.universalWeaponName == energy && !isFastShoot) recharge = rechargeTime;
}

// The light is to reach the gun before the next shot, which would stop one that has not begun.
float EnemyGroundSungun::NextChargingWait() {
  // With a recharge of 4 and a travel of 1 the wait is 4 - 1 - 1 = 2: the light appears at 2, sets
  // off at 3 and arrives at 4. A recharge below 2 would give a negative wait, hence the floor of
  // 0. The first call of a life returns 2.
  return std::exchange(isFirstShoot, true) ? std::max(recharge - catchSunLightDuration - 1, 0.0f) : 2;
}

Routine EnemyGroundSungun::UntilFree() {
  co_await While([this] { return IsIced(); });
  co_await While([this] { return weaponCharacters.front()->IsPlayingForcedAnim(); });
}

void EnemyGroundSungun::MoveSunLight() {
  PutOutLight();
  path.clear();
  for (const Ref<Transform>& mirror : mirrorsPoint)
    if (mirror->object.IsActive()) path.push_back(mirror->Position());
  sunLight->SetActive(true);
  amplifier->SetActive(true);
  SoundsManager::PlaySound(chargingSound);
  // One handle holds first the delay and then the travel, so a single Kill in PutOutLight ends
  // whichever is running. This second is the 1 that CatchSunLight and NextChargingWait add or
  // subtract; change them together.
  sunlightTween = CallAfter(1, Clock::Real, this, [this] {
    sunlightTween =
        MoveAlong(sunLight->transform, PathShape::Straight, path, catchSunLightDuration).Owner(this).OnEnd([this] {
          PutOutLight();
        });
  });
}

// Serves as the reset before each travel as well as the end of it. It needs at least one entry in
// mirrorsPoint, even if that mirror is no longer active.
void EnemyGroundSungun::PutOutLight() {
  sunlightTween.Kill();
  sunLight->SetActive(false);
  sunLight->transform.SetPosition(mirrorsPoint.front()->Position());
  amplifier->SetActive(false);
}

void EnemyGroundSungun::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  // Once the mirrors are gone, each further lost part comes through here again and sets the same
  // values.
  if (!transmitter->IsDestroyed()) return;
  charging.Stop();
  for (const auto& module : listOfWeapons) module->SetRechargeTime(oldMinRechargeLaserTime, oldMaxRechargeLaserTime);
}

void EnemyGroundSungun::OnPartFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartFrozen(part);
  if (IsIced()) Interrupt();
}

void EnemyGroundSungun::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  Resume();
}

void EnemyGroundSungun::OnCharacterBeganDansing(Character::CharacterBase& character) {
  GroundWeaponGeneric::OnCharacterBeganDansing(character);
  Interrupt();
}

void EnemyGroundSungun::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  GroundWeaponGeneric::OnCharacterFinishedDansing(character);
  Resume();
}

// The routine is left alive: it holds in UntilFree, and Resume replaces it with a new one.
void EnemyGroundSungun::Interrupt() {
  PutOutLight();
  StopShooting(energy);
}

void EnemyGroundSungun::Resume() {
  if (isDestroyed) return;
  for (const auto& module : listOfWeapons)
    if (module->universalWeaponName == energy) module->StartWeaponShooting(false);
  StartWorkSunGun(1);
}

}  // namespace Logic::Weapon
