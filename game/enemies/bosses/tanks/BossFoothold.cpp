#include "game/enemies/bosses/tanks/BossFoothold.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/physics/Body.h"

void BossFoothold::OnPhysicsStep() {
  constexpr float stiffness = 200, damping = 15;  // for each unit of mass
  constexpr float reach = 3;                      // further out it is the view that has moved, not the boss
  float beyond = transform.Position().x + margin - InfoGameplayController::instance->HorizontalExtendRight();
  if (beyond <= 0) hasEntered = true;
  if (beyond > reach) hasEntered = false;
  if (!hasEntered || beyond <= 0) return;
  float push = stiffness * beyond + damping * hull->Velocity().x;
  hull->ApplyForce({-std::max(push, 0.f) * hull->Mass(), 0});
}
