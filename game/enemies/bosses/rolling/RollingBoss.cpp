/*
 * Drives a boss on motorised wheels from its arrival to its end. OnCreated gathers the modules,
 * SpawnWeapon resets them with the crew, the explosive and the stage flags, and StartWeaponMoving
 * sets it rolling. From then on OnFrame goes by those flags: roll into view, stop at the line and
 * start shooting, and with no module left roll on past the line until a tower touch or the loss of
 * the wheels sets off the explosive. Subclasses set isDestroyed, which ends the work in OnFrame,
 * and finish through BlowUp.
 */
#include "game/enemies/bosses/rolling/RollingBoss.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/level/objects/Explosive.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace Logic::Weapon {

void RollingBoss::OnCreated() {
  // The first wheel stands for them all, as DriveWheels later gives its motor to each one. With no
  // wheels at(0) throws.
  wheelMotor = initialWheelMotor = catapultWheels.at(0)->Get<WheelJoint>()->motor;
  listOfWeapons = GetAllBelow<Module>();
  for (const auto& spawner : GetAllBelow<UniversalWeapon::UniversalWeaponSpawnUnit>()) {
    // With several spawners the last one found is kept here, though each gets the delay.
    spawnUnitWeapon = spawner;
    spawner->delayBeforeSpawnUnit = 0.1f;
  }
}

void RollingBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                   ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& character : weaponCharacters) character->InitCharacter(*this);
  for (const Ref<Module>& module : listOfWeapons) module->InitiazileWeapon(projectileControl, this);
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void RollingBoss::SetCatapultName(const std::string& name) {
  SelfLedBoss::SetCatapultName(name);
  for (const Ref<Module>& module : listOfWeapons) module->weaponName = name;
}

void RollingBoss::SetCatapultUpgrade(int level) {
  SelfLedBoss::SetCatapultUpgrade(level);
  for (const Ref<Module>& module : listOfWeapons) module->SetWeaponUpgrage(level);
}

void RollingBoss::SpawnWeapon() {
  BossMusic::Start();
  for (const auto& character : weaponCharacters) character->ResetCharacter();
  explosive->ResetExplosion();
  for (const Ref<CollisionDetect>& detector : collisionDetectors) detector->ResetDetector();
  for (const Ref<Module>& module : listOfWeapons) module->Reset();
  // Clearing initialPositionReached lets the next arrival at the line start the shooting again.
  bossIsShowed = bossIsStartRam = initialPositionReached = isGameEnded = false;
  WeaponGeneric::SpawnWeapon();
}

Ref<WeaponGeneric> RollingBoss::GetWeaponGeneric() { return *WeaponController()->weapon; }

void RollingBoss::OnEnabled() {
  EventManager::gameEnded.Add(this, &RollingBoss::GameEnded);
  EventManager::continueLevel.Add(this, &RollingBoss::GameContinued);
  WeaponGeneric::OnEnabled();
}

void RollingBoss::OnDisabled() {
  EventManager::gameEnded.Remove(this, &RollingBoss::GameEnded);
  EventManager::continueLevel.Remove(this, &RollingBoss::GameContinued);
  WeaponGeneric::OnDisabled();
  // The sound manager may be gone before the boss is disabled, so it is checked first.
  if (SoundsManager::instance) SoundsManager::StopSound("CatapultMoving", object.Id());
}

void RollingBoss::StartWeaponMoving(float, float) {
  if (!isDestroyed && !IsAnyPartForMoveFrozen()) SoundsManager::PlayLoop("CatapultMoving", object.Id());
  bossIsMoving = true;
  float zeal = WeaponIsStupid() ? 0.85f : 1;
  // Both values are worked out from initialWheelMotor, so repeated calls do not add up: the factor
  // stays 0.85 and does not become 0.7225. This also brings back the speed that StopWeaponMoving
  // set to zero.
  wheelMotor = {initialWheelMotor.speed * zeal, initialWheelMotor.strength * zeal};
  for (const Ref<SceneObject>& wheel : catapultWheels) wheel->Get<WheelJoint>()->SetEnabled(true);
  DriveWheels();
}

void RollingBoss::StopWeaponMoving() {
  SoundsManager::StopSound("CatapultMoving", object.Id());
  wheelMotor.speed = 0;
  DriveWheels();
  // Parts keep an eighth of their velocity, so 8 becomes 1. Static bodies are left out.
  for (const Ref<WeaponPart>& part : weaponParts)
    if (Ref<Body> body = part->GetRigidbody(); body && body->Kind() != BodyKind::Static)
      body->SetVelocity(body->Velocity() * 0.125f);
  bossIsMoving = false;
}

// While the frost holds one wheel the others stand too, or they would throw the boss on its back.
void RollingBoss::DriveWheels() {
  // wheelMotor itself keeps its speed through the frost, so the first call after the thaw sets the
  // wheels rolling again.
  JointMotor motor = {IsAnyPartForMoveFrozen() ? 0 : wheelMotor.speed, wheelMotor.strength};
  for (const Ref<SceneObject>& wheel : catapultWheels) wheel->Get<WheelJoint>()->motor = motor;
}

bool RollingBoss::IsAnyPartForMoveFrozen() const { return BossEnd::IsAnyWheelFrozen(catapultWheels); }

void RollingBoss::OnFrame() {
  if (isDestroyed || !WeaponController()) return;
  if (bossIsMoving) DriveWheels();
  CheckBossShowed();
  if (bossIsMoving && !bossIsStartRam) CheckStopLine();
  // Until it has been seen, a moving boss can neither start to ram nor blow up at the tower.
  if (bossIsMoving && !bossIsShowed) return;
  // An empty module list counts as all destroyed, so a boss without modules goes on to ram once it
  // is seen.
  if (!bossIsStartRam && CheckAllWeaponsDestroyed()) {
    bossIsStartRam = true;
    StartWeaponMoving(0, 1);
  }
  CheckTowerRam();
  // Without wheels it can't ram, and would stand there harmless for good.
  bool hasWheels = std::ranges::any_of(catapultWheels, [](const auto& wheel) { return wheel->IsActive(); });
  // CheckTowerRam may just have ended the boss, so isDestroyed is asked again.
  if (bossIsStartRam && !isDestroyed && !hasWheels) DetonateExplosive(false);
}

void RollingBoss::CheckBossShowed() {
  if (bossIsShowed || !BossEnd::HasComeIntoView(*this)) return;
  EventManager::bossHideffect(0);
  bossIsShowed = true;
}

void RollingBoss::CheckStopLine() {
  // The boss comes from the right: with the view's edge at 40 and an offset of 10 the line is 30,
  // and the first x below 30 stops it.
  float line = InfoGameplayController::instance->HorizontalExtendRight() - MovingOffsetFromRightSide;
  if (weaponParts.front()->transform.Position().x >= line) return;
  StopWeaponMoving();
  if (!std::exchange(initialPositionReached, true)) StartShooting();
}

void RollingBoss::StartShooting() {
  for (const Ref<Module>& module : listOfWeapons) module->StartWeaponShooting(module->isFastShoot);
}

void RollingBoss::StopShooting() {
  for (const Ref<Module>& module : listOfWeapons) module->StopWeaponShooting();
}

bool RollingBoss::CheckAllWeaponsDestroyed() const {
  return std::ranges::all_of(listOfWeapons, [](const Ref<Module>& module) { return module->IsDestroyed(); });
}

void RollingBoss::CheckTowerRam() {
  if (BossEnd::HasTouchedTower(collisionDetectors)) DetonateExplosive(true);
}

void RollingBoss::DetonateExplosive(bool towerTouched) {
  BossEnd::Detonate(*this, *explosive, towerTouched, PiercingDamage());
}

void RollingBoss::BlowUp(AchievementType kill) {
  // The qualified call runs the base version, not the subclass override that leads to BlowUp,
  // which would otherwise be entered again.
  WeaponGeneric::WeaponDestroyed();
  DetonateExplosive(false);
  BossEnd::CountKill(*this, kill);
  BossMusic::Stop();
}

void RollingBoss::GameEnded(bool isWin) {
  isGameEnded = true;
  StopShooting();
  if (!isWin) BossMusic::StopSoon();
}

}  // namespace Logic::Weapon
