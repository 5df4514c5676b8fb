/*
 * Carries a crewed flier through its life: one set-up, a reset at each spawn, flight over the
 * grid, then a break-up. Health and crew are counted apart, and either one running out calls
 * WeaponDestroyed. Freezing hands the flier from the grid controller to physics, so that it falls.
 * A derived class supplies the sound and the stall, and can call BreakUp for the shared part of
 * its destruction.
 */
#include "game/enemies/units/flying/CrewedFlier.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/units/flying/Plummet.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::Fly {

void CrewedFlier::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                   ::WeaponController& controller) {
  FlyBase::InitializeWeapon(projectileControl, controller);
  for (const auto& man : characters) man->InitCharacter(*this);
  if (debrises) debrises->InitPart(-15, WeaponPartMaterial::Wood, nullptr);
  // Kept so that SpawnWeapon can put a reused flier back where it was built.
  initialPosition = transform.LocalPosition();
  flyOnGridController = Pathfind::FlyOnGridController::FitTo(object, unitSize, flyingSpeed);
}

void CrewedFlier::SpawnWeapon() {
  if (debrises) debrises->ForceDeactivate();
  isFrozen = false;
  FlyBase::SpawnWeapon();
  for (const auto& man : characters) man->ResetCharacter();
  currentWeaponCharacters = static_cast<int>(characters.size());
  transform.SetLocalPosition(initialPosition);
  currentHealth = maxHealth * GetWeaponHealthMultiplier();
  if (debrises) debrises->InitDebrisSprites(::GameSide::AI, CatapultName(), CatapultUpgrade());
  object.SetActive(true);
  // PlummetFrozen leaves the parts dynamic, so a flier that fell frozen must be made kinematic
  // again before it flies.
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetKind(BodyKind::Kinematic);
  flyOnGridController->EnableFly();
}

void CrewedFlier::StartFlying(Vector3, float) { flyOnGridController->StartFlying(); }

// A frozen one is left to its fall.
void CrewedFlier::WeaponHit(float hitForce) {
  if (isDestroyed) return;
  currentHealth -= hitForce;
  if (currentHealth <= 0 && !isFrozen) WeaponDestroyed();
}

void CrewedFlier::CharacterKilled(Character::CharacterBase&) {
  // Unlike the health, the crew count has no test for frost: the last man's death ends even a
  // frozen flier.
  if (!isDestroyed && currentWeaponCharacters > 0 && --currentWeaponCharacters == 0) WeaponDestroyed();
}

void CrewedFlier::FrozenAllPart() {
  if (isFrozen) return;
  PlummetFrozen(weaponParts);
  Stall();
  isFrozen = true;
  flyOnGridController->DisableFly();
}

void CrewedFlier::OnMovingPartFrozen() {
  StopFlyingSound();
  flyOnGridController->OnWeaponFreezed();
  FlyBase::OnMovingPartFrozen();
}

void CrewedFlier::CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) {
  // A flier in working order ignores obstacles. A frozen one treats them as the ground.
  if (isFrozen) CollisionWithGround();
}

void CrewedFlier::BreakUp() {
  flyOnGridController->DisableFly();
  for (const auto& man : characters) man->CatapultDestroyed(true);
  if (debrises) debrises->ActivateDebris(nullptr, false);
  // The base is named outright, because a virtual call would lead back into an override that
  // itself calls BreakUp.
  FlyBase::WeaponDestroyed();
  object.SetActive(false);
  SoundsManager::PlaySound("WoodBroke", {.maxAmountOnScene = 1});
  StopFlyingSound();
  flyOnGridController->OnWeaponDestroyed();
}

void CrewedFlier::OnDisabled() {
  FlyBase::OnDisabled();
  StopFlyingSound();
}

void CrewedFlier::StopFlyingSound() { SoundsManager::StopSound(FlyingSound(), object.Id()); }

}  // namespace Logic::Weapon::Fly
