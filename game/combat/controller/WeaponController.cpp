/*
 * Takes a unit through its life in a level: bound and hidden at first, then placed and allowed to
 * act, then stopped at its end. The clear zones follow these steps and are on only between spawn
 * and end. The remaining methods answer what kind of unit it is at the moment and whether it is in
 * view.
 */
#include "game/combat/controller/WeaponController.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/level/objects/ClearZone.h"
#include "game/level/paths/PhysicsPath.h"
#include "runtime/physics/colliders/Collider.h"

void WeaponController::OnCreated() {
  if (!weapon) weapon = GetBelow<Logic::Weapon::WeaponGeneric>(Inactive::Include);
}

void WeaponController::InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                        Ref<Logic::Global::LevelProjectileControll>) {
  CurrentLevelLogic = levelLogic;
  object.SetActive(false);
  for (const Ref<Collider>& zone : clearZones) {
    zone->Get<Logic::Additional::ClearZone>()->SetProtectingWeapon(this);
    // As triggers the zones report contacts but push nothing away.
    zone->SetTrigger(true);
  }
  SwitchClearZones(false);
  isImprisonedInBubble = isTeleportation = false;
}

void WeaponController::SpawnWeapon(Vector2 spawnPoint) {
  // Placed before it is activated, so it never shows up at its former place, and enabled last. The
  // flags are cleared again because a unit can be spawned more than once after a single
  // InitializeWeapon.
  transform.SetPosition(spawnPoint);
  isImprisonedInBubble = isTeleportation = false;
  SwitchClearZones(true);
  object.SetActive(true);
  EnableWeapon();
}

// The object stays active here; only its zones and its right to act end.
void WeaponController::WeaponDestroyed() {
  SwitchClearZones(false);
  DisableWeapon();
  isTeleportation = false;
}

void WeaponController::SwitchClearZones(bool on) {
  for (const Ref<Collider>& zone : clearZones) zone->SetEnabled(on);
}

Routine WeaponController::DelayWeaponEnabling(float time) {
  DisableWeapon();
  co_await Seconds(time);
  EnableWeapon();
}

void WeaponController::SetPhysicPath(Ref<SceneObject> path) {
  // A null path, or one without a PhysicsPath, leaves the former one in place.
  if (auto found = path ? path->Get<Logic::Additional::PhysicsPath>() : nullptr) physicPath = found;
}

bool WeaponController::CheckFlyingWeapon() const {
  if (dynamic_cast<IFlyingWeapon*>(weapon.Get())) return true;
  auto* mixed = dynamic_cast<Logic::Weapon::MixWeaponGeneric*>(weapon.Get());
  return mixed && mixed->weaponStatus == MixWeaponStatus::Fly;
}

bool WeaponController::CheckGroundWeapon() const {
  if (dynamic_cast<IGroundWeapon*>(weapon.Get())) return true;
  // A mixed unit is judged by its present status alone, so while it flies a UnitGroundMoving
  // beside it does not count.
  if (auto* mixed = dynamic_cast<Logic::Weapon::MixWeaponGeneric*>(weapon.Get()))
    return mixed->weaponStatus == MixWeaponStatus::Ground;
  return weapon && weapon->Get<Logic::Weapon::UnitGroundMoving>();
}

bool WeaponController::IsVisibleOnScreen() const {
  if (!weapon) return false;
  Ref<Transform> point = weapon->ReferencePoint();
  // Without a reference point the world's origin is tested. With a vertical extent of 5, y may run
  // from -4.5 to 5, both included.
  Vector2 place = point ? point->Position() : Vector3{};
  InfoGameplayController& view = *InfoGameplayController::instance;
  return place.x >= view.HorizontalExtendLeft() && place.x <= view.HorizontalExtendRight() &&
         place.y >= 0.5f - view.VerticalExtend() && place.y <= view.VerticalExtend();
}
