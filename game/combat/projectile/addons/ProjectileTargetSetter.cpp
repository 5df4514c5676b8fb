/*
 * Ties the events of a projectile to the controller that flies it along a path. A shot starts the
 * guiding, at once or after a delay, and a shield's reaction switches the controller off. The path
 * itself comes from SetTarget, which each kind of rocket fills in for itself, or from
 * SetManualTarget.
 */
#include "game/combat/projectile/addons/ProjectileTargetSetter.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"
#include "runtime/Log.h"
#include "runtime/math/Random.h"

namespace Logic::Projectile {

void ProjectileTargetSetter::OnCreated() {
  projectile = Get<BaseProjectile>();
  if (!projectile) Log::Error("Projectile component for target setter not found");
  flyByPointsController = Get<TrajectoryByPointsFly>();
  if (!flyByPointsController) Log::Error("Homing missle component for target setter not found");
}

// Adds the same two handlers that OnDisabled removes, so switching the object off and on does not
// leave them registered twice.
void ProjectileTargetSetter::OnEnabled() {
  if (!projectile) return;
  projectile->BaseShot.Add(this, &ProjectileTargetSetter::OnShot);
  projectile->BaseShieldReacted.Add(this, &ProjectileTargetSetter::OnShieldReacted);
}

void ProjectileTargetSetter::OnDisabled() {
  if (!projectile) return;
  projectile->BaseShot.Remove(this, &ProjectileTargetSetter::OnShot);
  projectile->BaseShieldReacted.Remove(this, &ProjectileTargetSetter::OnShieldReacted);
}

void ProjectileTargetSetter::OnShot(Ref<BaseProjectile>) {
  // One that the player's portal has taken over must not seek his own crew.
  if (projectile->Side() == GameSide::Player1) return flyByPointsController->SetEnabled(false);
  if (DelayAfterShootToSetTarget <= 0) return StartGuiding();
  InvokeDelayed(this, DelayAfterShootToSetTarget, [this] { StartGuiding(); });
}

// The controller is on before SetTarget runs, and stays on even if that finds nobody to aim at.
void ProjectileTargetSetter::StartGuiding() {
  flyByPointsController->SetEnabled(true);
  SetTarget();
}

void ProjectileTargetSetter::OnShieldReacted(Ref<BaseProjectile>) { flyByPointsController->SetEnabled(false); }

void ProjectileTargetSetter::SetManualTarget(Vector2 target) {
  flyByPointsController->GenerateRandomPath();
  flyByPointsController->SetFinalTarget(target);
}

Ref<Transform> ProjectileTargetSetter::RandomPlayerCharacter() {
  // Works on a copy, so that dropping the null entries leaves the shared list as it is.
  auto characters = InfoGameplayController::instance->playerCharacters;
  std::erase(characters, nullptr);
  if (characters.empty()) return nullptr;
  // Counts on Range leaving out its upper end: three characters give 0, 1 or 2.
  return characters[Random::Shared().Range(0, static_cast<int>(characters.size()))]->transform;
}

}  // namespace Logic::Projectile
