/*
 * Gives flying pets their movement on a grid and the waits their attack routines share. SpawnPet
 * clears the traces of an earlier fall and takes off from the nearest grid cell. Freezing turns
 * the pet's bodies dynamic and sets hasFallen, after which ResumeFlight does nothing until the
 * next SpawnPet.
 */
#include "game/abilities/pets/PetFlyWeaponGeneric.h"

#include "game/abilities/pets/PetPart.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/enemies/modules/pathfind/PetsFlyOnGridController.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"

void PetFlyWeaponGeneric::InitializeWeapon(PetWeaponController& holder) {
  PetWeaponGeneric::InitializeWeapon(holder);
  flyOnGridController = Get<Logic::Pathfind::PetsFlyOnGridController>();
  // The grid controller is added when the object has none, so later calls can rely on it.
  if (!flyOnGridController) flyOnGridController = object.Add<Logic::Pathfind::PetsFlyOnGridController>();
  flyOnGridController->SetGridType(Logic::Pathfind::PathFindFlyGrid::GridType::PlayerPets);
  flyOnGridController->maxDistanceToNextPointInPoints = maxDistanceToNextPointInPoints;
  flyOnGridController->Initialize({unitSize.x, unitSize.y}, 0, 0, 0, 0);
  flyOnGridController->SetFlySpeed(flyingSpeed);
  ClaimEffect(flyParticles->object);
}

void PetFlyWeaponGeneric::SpawnPet(Vector2 position) {
  PetWeaponGeneric::SpawnPet(position);
  hasFallen = false;
  for (const Ref<PetPart>& part : petParts) part->Body->Stop();
  for (const Ref<Animator>& wings : animators) wings->SetEnabled(true);
  SetPace(GetIgnoreSlowmoScaler());
  flyOnGridController->StopFly();
  StartFlying();
}

void PetFlyWeaponGeneric::StartFlying() {
  if (isGameEnded) return;
  // Throws if the grid has no cell to offer, since value() is taken without a test.
  auto cell = Logic::Pathfind::PathFindFlyGrid::instance
                  ->FindNearestCellPoint(flyOnGridController->gridType, transform.Position())
                  .value();
  flyOnGridController->EnableFly();
  flyOnGridController->StartFlying(cell.x, cell.y);
  flyParticles->Play();
}

void PetFlyWeaponGeneric::StopFlying() {
  flyOnGridController->DisableFly();
  flyParticles->Stop();
  StopMovingSound();
}

void PetFlyWeaponGeneric::PauseFlight() { flyOnGridController->PauseFlying(); }

void PetFlyWeaponGeneric::ResumeFlight() {
  // An attack that was under way when the pet froze may still end here, and must not lift a fallen
  // pet.
  if (!hasFallen) flyOnGridController->UnPauseFlying();
}

void PetFlyWeaponGeneric::GameEnded(bool isWin) {
  PetWeaponGeneric::GameEnded(isWin);
  StopFlying();
}

void PetFlyWeaponGeneric::OnPetFrozen(float duration) {
  PetWeaponGeneric::OnPetFrozen(duration);
  hasFallen = true;
  for (const Ref<Animator>& wings : animators) wings->SetEnabled(false);
  // Dynamic bodies let the parts drop under physics while the wings stand still.
  for (const Ref<PetPart>& part : petParts)
    if (part && part->Body) part->Body->SetKind(BodyKind::Dynamic);
  PauseFlight();
  StopFlying();
}

void PetFlyWeaponGeneric::Shatter() {
  // A pet that is no longer frozen survives this.
  if (IsFrozen) OnPetDestroyed();
}

void PetFlyWeaponGeneric::OnPetDestroyed() {
  PetWeaponGeneric::OnPetDestroyed();
  if (!IsDestroyed) return;  // whoever heard of its death has revived it
  flyOnGridController->StopFly();
  flyParticles->Stop();
}

void PetFlyWeaponGeneric::SetPace(float scaler) {
  // Flight and wing beat take the same factor, so slow motion does not part them.
  flyOnGridController->SetTimeScale(scaler);
  for (const Ref<Animator>& wings : animators) wings->speed = scaler;
}

Routine PetFlyWeaponGeneric::WaitForFight() {
  co_await Until([this] { return !isGameEnded; });
}

Routine PetFlyWeaponGeneric::WaitUntilItCanShoot() {
  co_await Until([this] { return CanShoot(); });
}

// A target may fall while the pet waits for its turn.
Routine PetFlyWeaponGeneric::AcquireTarget() {
  do {
    // A thaw is awaited before and after the search, and the turn to shoot last; a target lost
    // meanwhile sends the loop back to the start.
    co_await WaitForThaw();
    co_await SearchTarget();
    co_await WaitForThaw();
    co_await WaitUntilItCanShoot();
  } while (!IsTargetFound());
}

ProjectileType PetFlyWeaponGeneric::OwnProjectileType(const std::string& complaint) const {
  std::vector<ProjectileType> types = Logic::Global::PlayerPetsManager::instance->GetProjectileType();
  if (!types.empty()) return types.front();
  GameMessages::Report(complaint);
  // After the complaint the caller gets a zero-valued type, not an exception.
  return {};
}

void PetFlyWeaponGeneric::ClaimEffect(const SceneObject& effect) {
  // Effects without this control are left as they are.
  if (auto control = effect.Get<ParticleEmitControl>()) control->InitializeParticle(GameSide::Player1);
}
