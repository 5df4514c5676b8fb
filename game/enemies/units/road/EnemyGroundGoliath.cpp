/*
 * Runs a ground unit through a cycle of approach, shot and retreat, and blows it up when it
 * touches an enemy part. Initialize gives the mover its two states and subscribes to its events.
 * Arrival leads to Attack, which fires, starts the recharge and switches to the retreat, and
 * OnWeaponRecharged sends the unit forward again. Obstacles switch between the same two states.
 * Contacts of its parts come in through OnDetectChildCollision2D, and WeaponDestroyed sets off the
 * charge. SpawnWeapon must have found the weapon before an attack can use it.
 */
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/mortars/UniversalWeaponMortarCover.h"
#include "game/enemies/units/road/BlowUp.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/modes/tank/enemies/ground/MoverState_MoveNearPoint.h"
#include "game/modes/tank/enemies/ground/MoverState_MoveToPlayerTank.h"
#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// Crawls up to the tank, fires one shell from below its hatch, and backs off to recharge. A touch blows it up.
class EnemyGroundGoliath : public GroundWeaponGeneric,
                           public ITankModeGroundUnitMovingLogicStateMachineInitializer,
                           public ICollisionDetector {
 public:
  PlaySoundSettings hatchSfx;
  Ref<WeaponPart> hatch;
  Ref<Additional::Explosive> explosive;
  // The brake on a shell's spin
  Curve spawnProjectileDragEase = Curve::Line(1, 0);
  float spawnProjectileDrag = 5, spawnProjectileDragDuration = 1;
  // Handed to the approach state when Initialize builds it.
  float stopDistanceToPlayer = 10;
  FIELDS(EnemyGroundGoliath, GroundWeaponGeneric, hatchSfx, hatch, explosive, spawnProjectileDragEase,
         spawnProjectileDrag, spawnProjectileDragDuration, stopDistanceToPlayer)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void Initialize(TankModeGroundUnitMovingLogic& logic) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnWeaponRecharged(UniversalWeaponBase& module) override;
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;

 private:
  void OnObstacleDetected(TankModeGroundUnitMovingLogic::ObstacleDetectedEventArgs);
  void OnNoObstacle();
  void Attack();
  void BrakeSpin(Ref<Body> shell);

  // Looked up afresh at each spawn, and null before the first one.
  Ref<UniversalWeapon::UniversalWeaponMortarCover> weapon;
  Ref<TankModeGroundUnitMovingLogic> mover;
  // One brake serves all shells, so a new shot ends the brake on the shell before it.
  Tween dragger;
  bool weaponDestroyed = false;
  std::vector<Ref<ChildToParentCollision>> collisionDetectors;
};

// The parts have their own colliders, and the detectors pass those contacts up to this object.
void EnemyGroundGoliath::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (explosive) explosive->InitExplosive(this, ::GameSide::AI);
  collisionDetectors = GetAllBelow<ChildToParentCollision>();
  for (const auto& detector : collisionDetectors) detector->AddBaseController(this);
}

void EnemyGroundGoliath::Initialize(TankModeGroundUnitMovingLogic& logic) {
  mover = logic;
  logic.SetInitialState<MoverState_MoveToPlayerTank>();
  logic.AddState(std::make_shared<MoverState_MoveToPlayerTank>(stopDistanceToPlayer));
  auto retreat = std::make_shared<MoverState_MoveNearPoint>();
  // A function rather than a fixed point, so the right edge is looked up whenever the state asks
  // for it.
  retreat->AnchorPointProvider = [] { return InfoGameplayController::instance->HorizontalExtendRight(); };
  logic.AddState(retreat);
  logic.ObstacleDetected.Add(this, &Self::OnObstacleDetected);
  logic.NoObstacle.Add(this, &Self::OnNoObstacle);
  Get<UnitGroundMoving>()->onArrivedToDestination.Add(this, &Self::Attack);
}

// The charge and the flag are renewed here because the same unit can be spawned again after it has
// blown up.
void EnemyGroundGoliath::SpawnWeapon() {
  if (explosive) explosive->ResetExplosion();
  GroundWeaponGeneric::SpawnWeapon();
  weapon = GetBelow<UniversalWeapon::UniversalWeaponMortarCover>(Inactive::Include);
  weaponDestroyed = false;
  // Shots are to come from Attack alone, so the weapon's own firing is halted shortly after the
  // spawn.
  CallAfter(0.2f, Clock::Real, this, [this] { weapon->StopWeaponShooting(); });
}

void EnemyGroundGoliath::OnObstacleDetected(TankModeGroundUnitMovingLogic::ObstacleDetectedEventArgs) {
  mover->ChangeStateIfNot<MoverState_MoveNearPoint>(0);
}

void EnemyGroundGoliath::OnNoObstacle() { mover->ChangeStateIfNot<MoverState_MoveToPlayerTank>(2); }

// The arrival event doesn't tell which trip has ended. The check of the state keeps the end of a
// retreat from firing a shot.
void EnemyGroundGoliath::Attack() {
  if (IsDestroyed() || !dynamic_cast<MoverState_MoveToPlayerTank*>(mover->CurrentState())) return;
  if (!hatch->IsDestroyed() && CheckShowed()) SoundsManager::PlaySound(hatchSfx);
  weapon->OpenCowerAndShoot();
  weapon->StartWeaponRecharge(false);
  mover->ChangeState<MoverState_MoveNearPoint>(0.25f);
}

// Firing is halted again, so that the recharged shot waits for the next arrival. The mover is null
// if Initialize was not called.
void EnemyGroundGoliath::OnWeaponRecharged(UniversalWeaponBase& module) {
  GroundWeaponGeneric::OnWeaponRecharged(module);
  if (IsDestroyed()) return;
  weapon->StopWeaponShooting();
  if (mover) mover->ChangeState(typeid(MoverState_MoveToPlayerTank));
}

void EnemyGroundGoliath::OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                                             ProjectileType type) {
  GroundWeaponGeneric::OnProjectileShooted(module, projectile, type);
  if (IsDestroyed() || !projectile) return;
  // The shell's damage is scaled by the ram damage in the record for this unit's name and upgrade.
  projectile->ContactsDetector->damagesData->AllDamageMultipliers.Set(
      Id(), WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()));
  BrakeSpin(projectile->GetBody());
}

void EnemyGroundGoliath::BrakeSpin(Ref<Body> shell) {
  dragger.Kill();
  auto brake = [this, shell](float drag) {
    // The shell may be switched off before the brake ends, and its drag must then be left alone.
    shell && shell->object.IsActive() ? shell->SetSpinDrag(drag) : dragger.Kill();
  };
  // The curve runs from 1 down to 0, so the drag starts high and falls to the shell's own. With an
  // own drag of 1 it is 5 at first, 3 halfway and 1 after a second.
  dragger = TweenValue(shell->SpinDrag(), spawnProjectileDrag, spawnProjectileDragDuration, brake)
                .Ease(spawnProjectileDragEase)
                .Owner(this);
}

// Parts of the unit's own side may touch it without harm, as may anything that is not a weapon
// part.
void EnemyGroundGoliath::OnDetectChildCollision2D(SceneObject&, const Contact& contact) {
  if (!contact.other || !contact.other->object.HasTag(Tags::CatapultPart)) return;
  Ref<WeaponPart> part = contact.other->Get<WeaponPart>();
  if (part && part->GetWeaponSide() != WeaponController()->weaponSide) WeaponDestroyed();
}

void EnemyGroundGoliath::WeaponDestroyed() {
  // The flag is set first because BlowUp destroys the remaining parts, which may lead back here.
  if (std::exchange(weaponDestroyed, true)) return;
  GroundWeaponGeneric::WeaponDestroyed();
  BlowUp(*this, explosive, weaponParts);
  dragger.Kill();
}

}  // namespace Logic::Weapon
