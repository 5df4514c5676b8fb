/*
 * Couples the part-by-part damage of SimpleWeaponGeneric to a FlyOnGridController that moves the
 * unit. Initialization fits the controller, spawning enables it, and StartFlying sets it off
 * together with the sound loop. Frost on a moving part halts the flight, and a thaw resumes it
 * only when no such part is still frozen. Destruction shuts down both flight and sound.
 */
#include "game/enemies/framework/flying/FlyByGridWeaponGeneric.h"

#include "game/core/sound/SoundsManager.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void FlyByGridWeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                              ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  flyOnGridController = Pathfind::FlyOnGridController::FitTo(object, unitSize, flyingSpeed);
}

void FlyByGridWeaponGeneric::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  flyOnGridController->EnableFly();
  for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->SetKind(BodyKind::Kinematic);
  // Runs after the loop above, so a part in both lists ends up dynamic.
  for (const Ref<WeaponPart>& part : nonKinematicParts) part->GetRigidbody()->SetKind(BodyKind::Dynamic);
}

void FlyByGridWeaponGeneric::StartFlying(Vector3, float) {
  flyOnGridController->StartFlying();
  PlayFlyingSound();
}

void FlyByGridWeaponGeneric::WeaponDestroyed() {
  // Keeps a repeated call from shutting down the flight a second time.
  if (isDestroyed) return;
  flyOnGridController->DisableFly();
  SimpleWeaponGeneric::WeaponDestroyed();
  flyOnGridController->OnWeaponDestroyed();
  StopFlyingSound();
}

void FlyByGridWeaponGeneric::OnMovingPartFrozen() { flyOnGridController->OnWeaponFreezed(); }

void FlyByGridWeaponGeneric::OnMovingPartUnFrozen() { flyOnGridController->OnWeaponUnFreezed(); }

void FlyByGridWeaponGeneric::OnPartUnFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartUnFrozen(part);
  FlyOnIfThawed();
}

// The crew can thaw while a part is still frozen, so this goes through the same check as a thawed
// part.
void FlyByGridWeaponGeneric::OnCharacterUnFrozen() {
  WeaponGeneric::OnCharacterUnFrozen();
  FlyOnIfThawed();
}

void FlyByGridWeaponGeneric::FlyOnIfThawed() {
  // Both tests matter: the first keeps the unit in place while a part still holds it, the second
  // leaves a flight that is already under way alone.
  if (IsCanMoving() && !flyOnGridController->IsMoving()) flyOnGridController->RestoreMoving();
}

bool FlyByGridWeaponGeneric::IsCanMoving() const {
  // Only parts marked as able to stop the unit count. If two of them are frozen, the thaw of one
  // leaves this false until the other thaws too. Without parts it is true.
  return std::ranges::none_of(weaponParts,
                              [](const auto& part) { return part->isPartCanStopMovingEnemy && part->IsFrozen(); });
}

void FlyByGridWeaponGeneric::PlayFlyingSound() {
  // The first part stands for the body. Once it is destroyed the loop is not started again; a unit
  // without parts counts as having its body.
  bool hasLostBody = !weaponParts.empty() && weaponParts.front()->IsDestroyed();
  // The loop is started under the object's id, and StopFlyingSound must use the same id to find
  // it.
  if (!flyingSoundName.empty() && !hasLostBody) SoundsManager::PlayLoop(flyingSoundName, object.Id());
}

void FlyByGridWeaponGeneric::StopFlyingSound() {
  if (!flyingSoundName.empty()) SoundsManager::StopSound(flyingSoundName, object.Id());
}

}  // namespace Logic::Weapon
