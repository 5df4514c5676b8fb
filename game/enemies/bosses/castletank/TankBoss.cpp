/*
 * Controls a ground boss that drives to a random place, fights there, and rams the player's side
 * once its modules are gone. OnFrame starts the ram and SelfDestruct ends it on contact; that and
 * an ordinary defeat both go through WeaponDestroyed, which scatters the track and sets off the
 * charge. isMovingToTower, isDriverDead and isExploded steer these steps, and SpawnWeapon clears
 * them for the next life.
 */
#include "game/enemies/bosses/castletank/TankBoss.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/WheelJoint.h"

// The start and the stops of the music both ask this, so they stay paired.
static bool PlaysBossMusic() { return !IsActiveScene(SceneIndex::SingleScene); }

// The charge notes its place once: after a blast it lies elsewhere.
void TankBoss::InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void TankBoss::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  // The base class spawns first, because the track can be mended only when its pieces are back in
  // place.
  track.Mend();
  trackPart->SetEnabled(true);
  isExploded = isMovingToTower = isDriverDead = hasCommanderFled = false;
  if (explosive) explosive->ResetExplosion();
  if (PlaysBossMusic()) SoundsManager::BackgroundMusicStack.PlayBossEncounterMusic();
  CallAfter(0.2f, Clock::Real, this, [this] { StartWeaponMoving(0, 1); });
}

void TankBoss::StartWeaponMoving(float, float) {
  // A tank without a driver stays put, and one on its ram keeps its goal.
  if (isDriverDead || isMovingToTower) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  float right = view.HorizontalExtendRight(), center = (view.HorizontalExtendLeft() + right) / 2;
  // With a view from -10 to 10 and offsets of 2 and -3, the centre is 0 and the place is drawn
  // between 2 and 7.
  DriveTo(Random::Shared().Range(center + movingOffsetFromCenter, right + movingOffsetFromRightSide));
}

void TankBoss::DriveTo(float x) {
  SetDestinationPosition(x);
  unitGroundMoving->StartWeaponMoving(x, 1);
}

void TankBoss::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  if (isGameEnded || isDestroyed) return;
  if (isMovingToTower) {
    if (collisionDetect->IsTowerCollisionDetect() || collisionDetect->IsPlayerCollisionDetect()) SelfDestruct();
  } else if (!listOfWeapons.empty() && CheckAllWeaponsDestroyed()) {
    // DriveTo is called directly because StartWeaponMoving would draw a random place. A tank with
    // no listed modules does not get here.
    DriveTo(InfoGameplayController::instance->HorizontalExtendLeft());
    isMovingToTower = true;
  }
}

void TankBoss::SelfDestruct() {
  if (isExploded || !explosive) return;
  HitAllWeaponPart(nullptr, 100000);
  // If the blows above have already destroyed the tank, this returns at its first test.
  WeaponDestroyed();
  // Brake may have locked the rotation less than 0.2 seconds ago.
  LockHull(false);
  trackPart->SetEnabled(false);
  isExploded = true;
}

// A cannon notices the loss of its barrel only in its next frame.
static bool IsLostCannon(Ref<Logic::Weapon::UniversalWeaponBase> module) {
  auto* cannon = dynamic_cast<Logic::Weapon::UniversalWeapon::UniversalWeaponCannon*>(module.Get());
  // Other kinds of module give a null pointer and do not count. The launcher is asked as well, so
  // a cannon counts as lost in the same frame as its barrel.
  return cannon && (cannon->IsDestroyed() || cannon->launcher->Get<IUniversalPart>()->IsDestroyed());
}

void TankBoss::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  // The flag is set only when the count is exactly two, so the escape starts once per life. at(1)
  // throws if the tank has fewer than two characters.
  if (std::ranges::count_if(listOfWeapons, IsLostCannon) == 2 && !std::exchange(hasCommanderFled, true))
    weaponCharacters.at(1)->EscapingProcess();
}

void TankBoss::CharacterKilled(Logic::Character::CharacterBase& character) {
  // The driver's death does not halt a ram that has begun.
  if (character.Name() == "CharacterDriver" && !isMovingToTower) Brake();
}

// So sudden a stop would throw it on its nose.
void TankBoss::Brake() {
  // Set at once, so that a start still pending from SpawnWeapon is refused.
  isDriverDead = true;
  StopMovementSound();
  LockHull(true);
  CallAfter(0.2f, Clock::Real, this, [this] { LockHull(false); });
  // A target speed of zero with a strong motor holds the wheels instead of letting them coast.
  for (const Ref<SceneObject>& wheel : wheels) wheel->Get<WheelJoint>()->motor = {0, 10000};
  for (const Ref<WeaponPart>& part : weaponParts)
    if (Ref<Body> body = part->GetRigidbody(); body && body->Kind() == BodyKind::Dynamic) body->SetVelocity({});
  unitGroundMoving->StopWeaponMoving(false);
}

void TankBoss::LockHull(bool locked) {
  // The part is found by its name, so renaming it would make both the lock and the release do
  // nothing.
  for (const Ref<WeaponPart>& part : weaponParts)
    if (part->Name() == "24") part->GetRigidbody()->SetLocks({.rotation = locked});
}

void TankBoss::WeaponDestroyed() {
  // The kill, the scattering and the blast must happen once, though several paths lead here.
  if (isDestroyed) return;
  StopMovementSound();
  WeaponController()->Get<EnemyWeaponController>()->BossKillAchievementProgress(AchievementType::BossTankKill, false);
  GroundWeaponGeneric::WeaponDestroyed();
  trackPart->SetEnabled(false);
  if (PlaysBossMusic()) SoundsManager::BackgroundMusicStack.StopBossEncounterMusic();
  track.FallApart(wheels, caterpillarParts);
  if (!explosive) return;
  explosive->transform.SetParent(nullptr);  // below a broken hull it would be inactive, and do no harm
  explosive->Explode(true, WeaponDataLoader::instance->GetRamDamage(CatapultName(), 0), -1);
}

void TankBoss::GameEnded(bool isWin) {
  GroundWeaponGeneric::GameEnded(isWin);
  StopRoutines();
  if (isWin || isDestroyed) return;  // its own blast may have ended the game
  // The parts are frozen where they stand; OnLevelContinued undoes this if the level goes on.
  for (const Ref<WeaponPart>& part : weaponParts) part->SetPartStatic();
  if (PlaysBossMusic()) SoundsManager::BackgroundMusicStack.StopBossEncounterMusic();
}

void TankBoss::OnLevelContinued() {
  isGameEnded = false;
  for (const Ref<WeaponPart>& part : weaponParts) part->ResetRigidbody();
}

void TankBoss::OnEnabled() {
  GroundWeaponGeneric::OnEnabled();
  // Added and removed in step with the object's enabling, so a disabled tank gets no call.
  EventManager::continueLevel.Add(this, &Self::OnLevelContinued);
}

void TankBoss::OnDisabled() {
  GroundWeaponGeneric::OnDisabled();
  EventManager::continueLevel.Remove(this, &Self::OnLevelContinued);
  StopMovementSound();
}

void TankBoss::StopMovementSound() { SoundsManager::StopSound("EnemyBossTank_Movement", object.Id()); }
