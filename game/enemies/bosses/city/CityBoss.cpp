/*
 * Runs the city boss from its drive in to its explosion; the gun cycles it starts are advanced
 * from OnFrame. InitializeWeapon has to run before SpawnWeapon, as it stores the wheel motor and
 * the view size that driving needs. After that OnFrame polls the state in a fixed order: view,
 * lost guns, tower contact, powder, drive, guns. The flags bossIsMoving, bossIsCharging,
 * initialPositionReached and isGameEnded decide which of these steps act. A critical hit, the
 * tower, the powder and the loss of all guns and wheels all end in WeaponDestroyed, which does its
 * work once per life.
 */
#include "game/enemies/bosses/city/CityBoss.h"

#include "game/characters/CharacterBase.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/level/objects/Explosive.h"
#include "game/level/objects/TankCaterpillar.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {
namespace {

constexpr const char* cityBossMovingSound = "CatapultMoving";

}  // namespace

void CityBoss::FillWeaponParts() {
  WeaponGeneric::FillWeaponParts();
  collisionDetectors = GetAllBelow<CollisionDetect>(Inactive::Include);
}

void CityBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                ::WeaponController& controller) {
  // The first wheel's motor stands for all of them. It must be read before SpeedUpMoving doubles
  // the motors, and at least one wheel must exist.
  wheelMotor = bossWheels.at(0)->motor;
  bossWheelParts.clear();
  for (const Ref<WheelJoint>& wheel : bossWheels) bossWheelParts.push_back(wheel->Get<WeaponPart>());
  gunners = {bottomCharacter, middleCharacter, topCharacter};
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& gunner : gunners) gunner->InitCharacter(*this);
  bossExplosive->InitExplosive(nullptr, ::GameSide::AI);
  // Half the width of the view, measured once. StartWeaponMoving uses it as the x of the right
  // edge, which holds while the view is centred on x = 0.
  horizontalExtend = Camera::Main()->View().Max().x - Camera::Main()->View().Center().x;
  ResetGuns();
}

void CityBoss::SpawnWeapon() {
  WeaponGeneric::SpawnWeapon();
  // A boss can be spawned again after an earlier fight, so each phase flag has to fall back before
  // OnFrame reads it.
  bossIsMoving = bossIsCharging = bossIsShowed = initialPositionReached = explosiveDetonated = isGameEnded = false;
  for (const auto& gunner : gunners) gunner->ResetCharacter();
  bossExplosive->ResetExplosion();
  BossEnd::FeelForTower(collisionDetectors, false);
  FreezeWheelsRotation(false);
  ResetGuns();
  BossMusic::Start();
}

void CityBoss::OnEnabled() {
  WeaponGeneric::OnEnabled();
  EventManager::gameEnded.Add(this, &CityBoss::GameEnded);
  EventManager::continueLevel.Add(this, &CityBoss::GameContinued);
}

void CityBoss::OnDisabled() {
  WeaponGeneric::OnDisabled();
  EventManager::gameEnded.Remove(this, &CityBoss::GameEnded);
  EventManager::continueLevel.Remove(this, &CityBoss::GameContinued);
  StopMovingSound();
}

void CityBoss::StartWeaponMoving(float, float) {
  StartMovingSound();
  SpeedUpMoving();
  bossIsMoving = true;
  // With a half width of 20 and an offset of 3, the first wheel stops near x = 17.
  movePosition = horizontalExtend - offsetRightBound;
  ReleaseWheels();
}

// The player waits, without input, until it is in view.
void CityBoss::SpeedUpMoving() {
  // Doubled from the stored motor and not from the current one, so a repeated call does not add
  // up.
  for (const Ref<WheelJoint>& wheel : bossWheels) wheel->motor = {wheelMotor.speed * 2, wheelMotor.strength};
  for (const Ref<WeaponPart>& part : weaponParts) {
    // Plain track links get no push of their own; a wheel on the same layer does, as it carries a
    // WheelJoint.
    bool isTrackLink = part->object.Layer() == Layers::Number("TrackPart") && !part->Get<WheelJoint>();
    if (part->GetRigidbody() && !isTrackLink) part->GetRigidbody()->ApplyImpulse({-750, 0});
  }
}

void CityBoss::ResetMovingSpeed() {
  for (const Ref<WheelJoint>& wheel : bossWheels) wheel->motor = wheelMotor;
}

void CityBoss::StartWeaponCharge() {
  StartMovingSound();
  // CheckWeapons calls this each frame once the guns are gone, so the exchange lets the detectors
  // be switched on only at the first call.
  if (!std::exchange(bossIsCharging, true)) BossEnd::FeelForTower(collisionDetectors, true);
  ReleaseWheels();
}

// The counterpart of StopWeaponMoving: the fixed joint that holds a wheel must let go, or the
// motor would work against it.
void CityBoss::ReleaseWheels() {
  for (const Ref<WheelJoint>& wheel : bossWheels) {
    wheel->Get<FixedJoint>()->SetEnabled(false);
    wheel->useMotor = true;
    wheel->SetEnabled(true);
  }
}

void CityBoss::StopWeaponMoving() {
  StopMovingSound();
  // The lock on rotation lasts 0.2 seconds of real time, while the fixed joints take hold and the
  // motors stop. The wheel joints themselves stay enabled.
  FreezeWheelsRotation(true);
  // Cleared so that a wheel thawing later does not bring the driving sound back through
  // OnMovingPartUnFrozen.
  bossIsMoving = false;
  for (const Ref<WheelJoint>& wheel : bossWheels) {
    wheel->Get<FixedJoint>()->SetEnabled(true);
    wheel->useMotor = false;
  }
  CallAfter(0.2f, Clock::Real, this, [this] { FreezeWheelsRotation(false); });
}

void CityBoss::FreezeWheelsRotation(bool freezeRotation) {
  for (const Ref<WeaponPart>& part : weaponParts) {
    Ref<Body> body = part->GetRigidbody();
    if (part->Name() != "0" || !body || body->Kind() == BodyKind::Static) continue;
    // Only the rotation changes; the locks on x and y are passed through as they were.
    body->SetLocks({body->Locks().x, body->Locks().y, freezeRotation});
  }
}

bool CityBoss::IsAnyPartForMoveFrozen() const {
  return std::ranges::any_of(bossWheelParts, [](const Ref<WeaponPart>& wheel) { return wheel->IsFrozen(); });
}

void CityBoss::OnMovingPartUnFrozen() {
  // One wheel has thawed, but another may still be frozen; StartMovingSound checks them all before
  // it plays.
  if (bossIsMoving || bossIsCharging) StartMovingSound();
}

void CityBoss::StartMovingSound() {
  if (!isDestroyed && !IsAnyPartForMoveFrozen()) SoundsManager::PlayLoop(cityBossMovingSound, object.Id());
}

void CityBoss::StopMovingSound() { SoundsManager::StopSound(cityBossMovingSound, object.Id()); }

void CityBoss::OnFrame() {
  if (isDestroyed) return;
  CheckBossShowed();
  CheckWeapons();
  // CheckWeapons may have detonated the boss, and the steps below are meant for a living one.
  if (isDestroyed) return;
  CheckTowerRam();
  CheckExplosiveStatus();
  if (bossIsMoving) DriveIn();
  // The guns rest after the end of the game and while time stands still, but the checks above go
  // on.
  if (isDestroyed || isGameEnded || !initialPositionReached || Time::scale == 0) return;
  CannonTick(top);
  CannonTick(middle);
  BottomGunTick();
  SpoonTick();
  BalkLauncherTick();
}

void CityBoss::CheckBossShowed() {
  if (bossIsShowed || !BossEnd::HasComeIntoView(*this)) return;
  EventManager::bossHideffect(static_cast<int>(BossEntrance::Ground));
  bossIsShowed = true;
}

void CityBoss::CheckWeapons() {
  // True in each frame after the last gun is lost, so what follows must bear being repeated.
  if (std::ranges::all_of(Guns(), [](const Gun* gun) { return gun->part->IsDestroyed(); })) {
    StartWeaponCharge();
    // Without wheels, too, it would stand there harmless for good.
    if (std::ranges::all_of(bossWheelParts, [](const auto& wheel) { return wheel->IsDestroyed(); }))
      DetonateExplosive();
  }
  // The test for escaping keeps a gunner from being sent off anew in each frame.
  for (const Gun* gun : {&top, &middle, &bottom})
    if (gun->part->IsDestroyed() && !gun->character->IsCharacterEscaping()) gun->character->EscapingProcess();
}

void CityBoss::CheckTowerRam() {
  if (BossEnd::HasTouchedTower(collisionDetectors)) DetonateExplosiveItself(true);
}

void CityBoss::CheckExplosiveStatus() {
  // The powder can go off by itself, for instance from a shot; this carries that over to the whole
  // boss.
  if (bossExplosive->IsExploded()) DetonateExplosive();
}

// At the stop point or beyond it: one long frame must not carry it through to the tower.
void CityBoss::DriveIn() {
  // It drives towards smaller x, so the difference shrinks and turns negative past the stop point.
  // For a stop at 17, both 17.1 and 12 bring it to a halt.
  if (bossWheels.front()->transform.Position().x - movePosition < 0.2f) StopWeaponMoving();
  // Despite its name, the flag is set in the first frame in view, even if the boss is still
  // rolling. The order matters: the exchange must not run before the boss is shown, or the guns
  // would never start.
  if (!bossIsShowed || std::exchange(initialPositionReached, true)) return;
  ResetMovingSpeed();
  StartWeaponsShooting();
}

void CityBoss::PartDestroyed(bool isCritical) {
  if (isCritical) {
    // This comes first, so the second call from DetonateExplosive finds isDestroyed set and the
    // kill is counted once.
    WeaponDestroyed();
    DetonateExplosive();
    return;
  }
  // The call does not tell which part broke, so the wheels are searched for a destroyed one.
  auto wheel = std::ranges::find_if(bossWheelParts, [](const Ref<WeaponPart>& part) { return part->IsDestroyed(); });
  if (wheel != bossWheelParts.end()) tankCaterpillar->WheelDestroyed(**wheel);
}

void CityBoss::DetonateExplosive() {
  // The flag is set before the hit on all parts, so a critical part that breaks from that hit
  // cannot start the detonation again.
  if (!bossExplosive || std::exchange(explosiveDetonated, true)) return;
  HitAllWeaponPart(nullptr, 100000);
  DetonateExplosiveItself(false);
}

void CityBoss::DetonateExplosiveItself(bool towerTouched) {
  bossExplosive->Explode(towerTouched, WeaponDataLoader::instance->GetRamDamage(CatapultName(), 0), -1);
  WeaponDestroyed();
}

void CityBoss::WeaponDestroyed() {
  if (isDestroyed) return;
  BossEnd::CountKill(*this, AchievementType::BossCityKill);
  // Set before the rest, so that nothing called from here can enter again or restart the driving
  // sound.
  isDestroyed = true;
  StopWeaponMoving();
  WeaponGeneric::WeaponDestroyed();
  for (const auto& gunner : gunners) gunner->CatapultDestroyed(true);
  // The routines must end before the projectiles are freed, or a salvo or a drawn balk could still
  // fire from a dead boss.
  StopGunRoutines();
  for (Gun* gun : Guns()) FreeLoadedProjectile(*gun);
  BossMusic::Stop();
}

void CityBoss::GameEnded(bool isWin) {
  isGameEnded = true;
  StopGunRoutines();
  if (!isWin) BossMusic::StopSoon();
}

void CityBoss::GameContinued() {
  // The exchange stands first, so the flag is cleared even if the guns had not begun. Rounds still
  // loaded are kept, and the new cycles use them.
  if (std::exchange(isGameEnded, false) && initialPositionReached && !isDestroyed) BeginCyclesAnew();
}

}  // namespace Logic::Weapon
