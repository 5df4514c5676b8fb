#include "game/enemies/units/road/EnemyGroundGoliath.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/mortars/UniversalWeaponMortarCover.h"
#include "game/enemies/units/road/BlowUp.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/modes/tank/enemies/ground/MoverState_MoveNearPoint.h"
#include "game/modes/tank/enemies/ground/MoverState_MoveToPlayerTank.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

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
  retreat->AnchorPointProvider = [] { return InfoGameplayController::instance->HorizontalExtendRight(); };
  logic.AddState(retreat);
  logic.ObstacleDetected.Add(this, &Self::OnObstacleDetected);
  logic.NoObstacle.Add(this, &Self::OnNoObstacle);
  Get<UnitGroundMoving>()->onArrivedToDestination.Add(this, &Self::Attack);
}

void EnemyGroundGoliath::SpawnWeapon() {
  if (explosive) explosive->ResetExplosion();
  GroundWeaponGeneric::SpawnWeapon();
  weapon = GetBelow<UniversalWeapon::UniversalWeaponMortarCover>(Inactive::Include);
  weaponDestroyed = false;
  CallAfter(0.2f, Clock::Real, this, [this] { weapon->StopWeaponShooting(); });
}

void EnemyGroundGoliath::OnObstacleDetected(TankModeGroundUnitMovingLogic::ObstacleDetectedEventArgs) {
  mover->ChangeStateIfNot<MoverState_MoveNearPoint>(0);
}

void EnemyGroundGoliath::OnNoObstacle() { mover->ChangeStateIfNot<MoverState_MoveToPlayerTank>(2); }

void EnemyGroundGoliath::Attack() {
  if (IsDestroyed() || !dynamic_cast<MoverState_MoveToPlayerTank*>(mover->CurrentState())) return;
  if (!hatch->IsDestroyed() && CheckShowed()) SoundsManager::PlaySound(hatchSfx);
  weapon->OpenCowerAndShoot();
  weapon->StartWeaponRecharge(false);
  mover->ChangeState<MoverState_MoveNearPoint>(0.25f);
}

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
  projectile->ContactsDetector->damagesData->AllDamageMultipliers.Set(
      Id(), WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()));
  BrakeSpin(projectile->GetBody());
}

void EnemyGroundGoliath::BrakeSpin(Ref<Body> shell) {
  dragger.Kill();
  auto brake = [this, shell](float drag) {
    shell && shell->object.IsActive() ? shell->SetSpinDrag(drag) : dragger.Kill();
  };
  dragger = TweenValue(shell->SpinDrag(), spawnProjectileDrag, spawnProjectileDragDuration, brake)
                .Ease(spawnProjectileDragEase)
                .Owner(this);
}

void EnemyGroundGoliath::OnDetectChildCollision2D(SceneObject&, const Contact& contact) {
  if (!contact.other || !contact.other->object.HasTag(Tags::CatapultPart)) return;
  Ref<WeaponPart> part = contact.other->Get<WeaponPart>();
  if (part && part->GetWeaponSide() != WeaponController()->weaponSide) WeaponDestroyed();
}

void EnemyGroundGoliath::WeaponDestroyed() {
  if (std::exchange(weaponDestroyed, true)) return;
  GroundWeaponGeneric::WeaponDestroyed();
  BlowUp(*this, explosive, weaponParts);
  dragger.Kill();
}

}  // namespace Logic::Weapon
