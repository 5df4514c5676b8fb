#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/object/Component.h"
#include "runtime/physics/Body.h"

// On a boss's hull: as far as that has driven into the view, it digs in at the right edge. The player's tank is strong
// enough to shove it on to where no shot could reach it, and may meet it before it is all in view.
class BossFoothold : public Component {
 public:
  Ref<Body> hull;
  float margin = 11;  // from the hull's middle to the edge
  FIELDS(BossFoothold, Component, hull, margin)

  void OnEnabled() override { foothold = INFINITY; }
  void OnPhysicsStep() override;

 private:
  float foothold = INFINITY;  // beyond the edge
};

void BossFoothold::OnPhysicsStep() {
  constexpr float stiffness = 200, damping = 15;  // for each unit of mass
  constexpr float reach = 3;                      // further out it is the view that has moved, not the boss
  float beyond = transform.Position().x + margin - InfoGameplayController::instance->HorizontalExtendRight();
  if (beyond > foothold + reach) foothold = beyond;
  foothold = std::max(std::min(foothold, beyond), 0.f);
  if (beyond <= foothold) return;
  float push = stiffness * (beyond - foothold) + damping * hull->Velocity().x;
  hull->ApplyForce({-std::max(push, 0.f) * hull->Mass(), 0});
}
