/*
 * Runs a boss that drives to a station near the right of the view, locks its wheels there and
 * fights until its weapons are gone. Each frame then checks whether the ram may start; the ram
 * frees the wheels and the saw platform and heads for the player's edge until a detector reports a
 * touch, which sets off the explosive. Apart from that, each physics step removes shots caught
 * between the platforms. The flag isMoveToTower separates the two phases: it is cleared at spawn
 * and set once by StartRam.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ICanBeExploded.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/LevelView.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/animation/Animator.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

// A rolling siege tower that stands and shoots, and crushes the shots that get between its two platforms. Disarmed, it
// lowers its saw and rams.
class EnemyBossSawTower : public GroundWeaponGeneric {
 public:
  Ref<Additional::Explosive> explosive;
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Body> sawPlatformRigidbody;  // held upright until the ram
  // A shot is crushed when it touches at least one collider from each list in the same physics
  // step.
  std::vector<Ref<Collider>> upperPlatform, lowerPlatform;
  FIELDS(EnemyBossSawTower, GroundWeaponGeneric, explosive, collisionDetectors, sawPlatformRigidbody, upperPlatform,
         lowerPlatform)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnArrivedToDestination() override;

  void OnFrame() override;
  void OnPhysicsStep() override;

 private:
  // One moving part left is enough for the ram, so the loss of the weapons alone does not finish
  // this boss.
  bool FightsOnDisarmed() const override { return !IsAllMovingPartsDestroyed(); }
  void DriveIn();
  void LockWheels(bool locked);
  void StartRam();
  void DriveAtRamSpeed();
  void CheckTowerRam();
  void DetonateExplosive(bool towerTouched);
  static std::vector<Ref<Projectile::BaseProjectile>> GetTouchedProjectiles(const std::vector<Ref<Collider>>& platform);

  bool isMoveToTower = false;
};

void EnemyBossSawTower::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
}

// Undoes what an earlier life may have left behind: locked wheels, a freed saw platform, a spent
// explosive, old touches and the ram flag. Only the platform's rotation is locked, so it still
// travels with the tower.
void EnemyBossSawTower::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  LockWheels(false);
  sawPlatformRigidbody->SetLocks({.rotation = true});
  CallAfter(0.2f, Clock::Real, this, [this] { DriveIn(); });
  explosive->ResetExplosion();
  isMoveToTower = false;
  for (const Ref<CollisionDetect>& detector : collisionDetectors) detector->ResetDetector();
}

void EnemyBossSawTower::DriveIn() {
  // The station is a share of the view and not a fixed place, so it moves with the view's width:
  // if the view runs from -40 to 40, 0.85 of the way across is 28.
  float station = LevelView::ToWorld({0.85f, 0}).x;
  SetDestinationPosition(station);
  StartWeaponMoving(station, 1);
}

void EnemyBossSawTower::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  LockWheels(true);
}

// Locks both axes and the rotation of every wheel, so the tower can't be pushed or roll away while
// it shoots. StartRam has to release them before it drives.
void EnemyBossSawTower::LockWheels(bool locked) {
  for (const Ref<WeaponPart>& wheel : partOfWheels) wheel->GetRigidbody()->SetLocks({locked, locked, locked});
}

void EnemyBossSawTower::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  CheckTowerRam();
  // The flag lets the ram start once only. A frozen moving part just postpones it, since the test
  // is repeated each frame until the thaw.
  if (!isDestroyed && !isMoveToTower && CheckAllWeaponsDestroyed() && !IsAnyPartForMoveFrozen()) StartRam();
}

// The order matters: the wheels are still locked from the station, so they are freed first, and
// the ram speed is set after StartWeaponMoving so that the ordinary start can't replace it. The
// detectors are reset so that a touch from before the ram doesn't set off the explosive.
void EnemyBossSawTower::StartRam() {
  LockWheels(false);
  if (Ref<Animator> driver = weaponCharacters.empty() ? nullptr : weaponCharacters.front()->AnimatorController();
      driver && driver->HasState("MoveToTower"))
    driver->Play("MoveToTower");
  sawPlatformRigidbody->SetLocks({});
  float playersEdge = InfoGameplayController::instance->HorizontalExtendLeft();
  SetDestinationPosition(playersEdge);
  StartWeaponMoving(playersEdge, 1);
  DriveAtRamSpeed();
  for (const Ref<CollisionDetect>& detector : collisionDetectors) detector->ResetDetector();
  isMoveToTower = true;
}

// On its own joint a wheel rolls to the left by a speed below 0.
void EnemyBossSawTower::DriveAtRamSpeed() {
  // The absolute value makes the sign of the initial speed irrelevant: 200 or -200 with a
  // multiplier of 1.5 both give -300.
  unitGroundMoving->ChangeMotorSpeed(-std::fabs(InitialMovingSpeed()) * speedForRamMultiplier);
}

// The ram speed is set again after the base class has handled the thaw, and only when the last
// frozen moving part is free.
void EnemyBossSawTower::OnPartUnFrozen(WeaponPart& part) {
  GroundWeaponGeneric::OnPartUnFrozen(part);
  if (isMoveToTower && !isDestroyed && !IsAnyPartForMoveFrozen()) DriveAtRamSpeed();
}

void EnemyBossSawTower::CheckTowerRam() {
  if (isMoveToTower && !isDestroyed && BossEnd::HasTouchedPlayer(collisionDetectors)) DetonateExplosive(true);
}

void EnemyBossSawTower::DetonateExplosive(bool towerTouched) { BossEnd::Detonate(*this, *explosive, towerTouched); }

// Both lists are complete before the first shot is dealt with, so no contacts are being walked
// while shots vanish. A shot that can detonate does so, one that can be exploded is exploded, and
// the rest go back to the pool without a blast.
void EnemyBossSawTower::OnPhysicsStep() {
  std::vector<Ref<Projectile::BaseProjectile>> lowerTouchedProjectiles = GetTouchedProjectiles(lowerPlatform);
  for (const Ref<Projectile::BaseProjectile>& shot : GetTouchedProjectiles(upperPlatform)) {
    if (std::ranges::count(lowerTouchedProjectiles, shot) == 0) continue;
    if (auto* bomb = dynamic_cast<Projectile::IDetonatingProjectile*>(shot.Get()))
      bomb->DetonateProjectile();
    else if (auto* charge = dynamic_cast<ICanBeExploded*>(shot.Get()))
      charge->Explode();
    else
      shot->ReturnToPool();
  }
}

// Lists each shot once, even if it touches several colliders of the platform; otherwise
// OnPhysicsStep would set it off twice. Triggers, contacts without a body and other layers are
// passed over, and so are colliders that no longer exist.
std::vector<Ref<Projectile::BaseProjectile>> EnemyBossSawTower::GetTouchedProjectiles(
    const std::vector<Ref<Collider>>& platform) {
  std::vector<Ref<Projectile::BaseProjectile>> touched;
  for (const Ref<Collider>& collider : platform) {
    if (!collider) continue;
    for (const Contact& contact : collider->Contacts()) {
      if (!contact.body || contact.other->IsTrigger() ||
          contact.other->object.Layer() != Layers::Number("PlayerProjectileLayer"))
        continue;
      Ref<Projectile::BaseProjectile> shot = contact.body->Get<Projectile::BaseProjectile>();
      if (shot && std::ranges::count(touched, shot) == 0) touched.push_back(shot);
    }
  }
  return touched;
}

void EnemyBossSawTower::PartDestroyed(bool isCritical) {
  GroundWeaponGeneric::PartDestroyed(isCritical);
  if (isCritical) DetonateExplosive(true);
}

void EnemyBossSawTower::WeaponDestroyed() {
  if (isDestroyed) return;
  // The explosive is detached first, so that it doesn't share the fate of the wreck that it hangs
  // on.
  explosive->transform.SetParent(nullptr);
  GroundWeaponGeneric::WeaponDestroyed();
  BossEnd::CountKill(*this, AchievementType::BossSawTowerKill);
  BossMusic::Stop();
}

}  // namespace Logic::Weapon
