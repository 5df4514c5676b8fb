#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/object/Component.h"
#include "runtime/physics/Body.h"

// On a boss's hull: once that has driven into the view, it digs in at the right edge. The player's tank is strong
// enough to shove it on to where no shot could reach it.
class BossFoothold : public Component {
 public:
  Ref<Body> hull;
  float margin = 11;  // from the hull's middle to the edge
  FIELDS(BossFoothold, Component, hull, margin)

  void OnEnabled() override { hasEntered = false; }
  void OnPhysicsStep() override;

 private:
  void KeepLevel(float allowed);

  bool hasEntered = false;
};

void BossFoothold::OnPhysicsStep() {
  constexpr float stiffness = 200, damping = 15;  // for each unit of mass
  constexpr float reach = 3;                      // further out it is the view that has moved, not the boss
  constexpr float steepestRoad = 12;
  float beyond = transform.Position().x + margin - InfoGameplayController::instance->HorizontalExtendRight();
  if (beyond <= 0) hasEntered = true;
  if (beyond > reach) hasEntered = false;
  if (!hasEntered) return;
  KeepLevel(beyond > 0 ? 0 : steepestRoad);
  if (beyond <= 0) return;
  float push = stiffness * beyond + damping * hull->Velocity().x;
  hull->ApplyForce({-std::max(push, 0.f) * hull->Mass(), 0});
}

// Or its nose rises, and the tank drives under it; one that takes a run-up would throw it on its back.
void BossFoothold::KeepLevel(float allowed) {
  constexpr float levelling = 150, calming = 22;  // for each unit of mass and each degree
  float tilt = hull->Angle();
  if (std::fabs(tilt) < allowed) return;
  tilt -= std::clamp(tilt, -allowed, allowed);
  hull->ApplyTorque(-(levelling * tilt + calming * hull->Spin()) * hull->Mass());
}
