/*
 * Runs an enemy that is its own gunner, with one animator for shooting, dancing and blindness. A
 * dance or a blinding borrows that animator and switches the weapon modules off, and ReturnToWork
 * restores both. The two states may overlap, so the working controller is saved only when the
 * first begins and given back when the last ends. Hits on other parts are passed on to the first
 * part.
 */
#include "game/enemies/units/machines/EnemySnowMan.h"

#include "game/characters/looks/CharacterLinker.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/modules/cannons/UniversalWeaponMachinegun.h"
#include "game/enemies/units/machines/FirstDebris.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace Logic::Weapon {

void EnemySnowMan::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                    ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (auto linker = weaponParts.front()->Get<Character::CharacterLinker>()) linker->StickmanInitialized();
  // SpawnWeapon calls ReturnToWork before any dance could have saved a controller, so one must be
  // stored here.
  defaultAnimatorController = animatorController->controller;
}

void EnemySnowMan::SpawnWeapon() {
  constexpr int backpackUpgrade = 2;
  IsDancing = IsBlinding = false;
  ReturnToWork();  // it may have gone to its pool in a dance
  SimpleWeaponGeneric::SpawnWeapon();
  Helper::CreateScreenGrid();
  FitCollidersToSprites();
  backpack->object.SetActive(CatapultUpgrade() == backpackUpgrade);
  if (auto linker = weaponParts.front()->Get<Character::CharacterLinker>(); linker && !CatapultName().empty())
    linker->SetStickmanSprites(CatapultName(), CatapultUpgrade());
  // Kinematic bodies do not answer to gravity or impulses, so hits cannot push the snowman over.
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetKind(BodyKind::Kinematic);
  if (Ref<Animator> own = Get<Animator>()) own->SetEnabled(true);
}

// At the first upgrade too: its last life may have been at another.
void EnemySnowMan::FitCollidersToSprites() {
  for (const Ref<WeaponPart>& part : weaponParts) {
    Ref<PolygonCollider> shape = part->Get<PolygonCollider>();
    Ref<Sprite> sprite = part->GetSpriteRenderer()->sprite;
    // A part without a sprite outline keeps the collider it has.
    if (shape && sprite && !sprite->Outline().empty()) shape->SetPaths(sprite->Outline());
  }
}

void EnemySnowMan::OnHitPart(WeaponPart& part, float hitForce) {
  SoundsManager::PlaySound("EnemySnowman_injured", {.maxAmountOnScene = 1});
  if (!carrot->IsDestroyed()) {
    carrot->PartDestroyed(false);
    // The debris is looked up only after the carrot has been broken, and there may be none.
    if (Ref<Body> nose = FirstDebrisOf(*carrot)) nose->ApplyImpulse({-7, 0});
  }
  // The first part has already taken its own hit, and passing that on would count it twice. The
  // check also ends the chain if the passed hit is reported here in turn.
  if (&part != weaponParts.front().Get()) weaponParts.front()->PartHit(nullptr, hitForce, false, false);
}

void EnemySnowMan::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) {
  SoundsManager::PlaySound("EnemySnowman_Shoot", {.volume = 0.6f});
  animatorController->Trigger("isShoot");
}

void EnemySnowMan::BeginDance() {
  if (WeaponController()->isImprisonedInBubble || IsDancing || isDestroyed) return;
  LeaveWork(CharacterAnimType::Dancing, "Dance_Snowman");
  IsDancing = true;
  // Shots still queued from a burst would otherwise go on into the dance.
  for (const auto& module : listOfWeapons)
    if (auto* gun = dynamic_cast<UniversalWeapon::UniversalWeaponMachinegun*>(module.Get())) gun->StopQueueShooting();
}

void EnemySnowMan::StopDance() {
  // Stopping a dance that never began does nothing. If the snowman is still blind, only the flag
  // is cleared, and StopBlind brings it back to work.
  if (!std::exchange(IsDancing, false) || IsBlinding) return;
  ReturnToWork();
  for (const auto& module : listOfWeapons) module->StartWeaponRecharge(false);
}

void EnemySnowMan::BeginBlind() {
  if (IsBlinding || isDestroyed) return;
  LeaveWork(CharacterAnimType::Blind, "Blind_Snowman");
  IsBlinding = true;
}

void EnemySnowMan::StopBlind() {
  if (std::exchange(IsBlinding, false) && !IsDancing) ReturnToWork();
}

void EnemySnowMan::LeaveWork(CharacterAnimType type, std::string_view state) {
  // If it is blinded while dancing, the animator holds the dance controller, and saving that would
  // make it dance at work for good. The callers therefore set their own flag only after this call.
  if (!IsDancing && !IsBlinding) defaultAnimatorController = animatorController->controller;
  animatorController->controller = Global::AnimationManager::instance->GetAnimatorControllerByType(type);
  animatorController->Play(state);
  for (const auto& module : listOfWeapons) module->SetEnabled(false);
}

void EnemySnowMan::ReturnToWork() {
  animatorController->controller = defaultAnimatorController;
  for (const auto& module : listOfWeapons) module->SetEnabled(true);
}

void EnemySnowMan::WeaponDestroyed() {
  if (isDestroyed) return;
  SimpleWeaponGeneric::WeaponDestroyed();
  // It may die in a dance or blind, with the borrowed controller still in place.
  ReturnToWork();
  SoundsManager::PlaySound("EnemySnowman_Die");
}

}  // namespace Logic::Weapon
