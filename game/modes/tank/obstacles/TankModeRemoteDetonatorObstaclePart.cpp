/*
 * Turns a press on the plunger into a chain of explosions. Initialize registers for the button's
 * trigger and, a little later, gathers the charges below the shared parent. The first solid touch
 * slides the button down, and when that movement ends the charges explode and the box breaks.
 */
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"
#include "game/modes/tank/obstacles/TankModeRemoteExplosiveObstaclePart.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Tween.h"

// A box with a plunger. Anything solid may press that, and so blow up the charges of its construction.
class TankModeRemoteDetonatorObstaclePart : public TankModeObstaclePart, public ICollisionDetector {
 public:
  Ref<ChildToParentCollision> buttonCollider;
  Ref<Transform> button, pressedButtonPositionProvider;
  FIELDS(TankModeRemoteDetonatorObstaclePart, TankModeObstaclePart, buttonCollider, button,
         pressedButtonPositionProvider)

  void Initialize(WeaponPartMaterial material) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;

 private:
  void CollectExplosives();
  void OnButtonPressed();

  std::vector<Ref<TankModeRemoteExplosiveObstaclePart>> explosive;
  bool isTriggered = false;
};

void TankModeRemoteDetonatorObstaclePart::Initialize(WeaponPartMaterial material) {
  TankModeObstaclePart::Initialize(material);
  buttonCollider->AddBaseController(this);
  isTriggered = false;
  // Its neighbours may not have been put up yet.
  CallAfter(0.1f, Clock::Real, this, [this] { CollectExplosives(); });
}

void TankModeRemoteDetonatorObstaclePart::CollectExplosives() {
  if (Ref<Transform> parent = transform.Parent())
    explosive = parent->GetAllBelow<TankModeRemoteExplosiveObstaclePart>(Inactive::Include);
}

void TankModeRemoteDetonatorObstaclePart::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  // Trigger colliders are turned away before the flag is set, so they don't use up the single
  // press.
  if (other.IsTrigger() || std::exchange(isTriggered, true)) return;
  // The tween moves in the space of the button's parent, so the target's world position is
  // converted to it.
  Vector3 pressed = button->Parent()->ToLocal(pressedButtonPositionProvider->Position());
  MoveLocalTo(button, pressed, 0.2f).Owner(this).OnEnd([this] { OnButtonPressed(); });
}

void TankModeRemoteDetonatorObstaclePart::OnButtonPressed() {
  // A charge may be gone by the time the button is down.
  for (const auto& charge : explosive)
    if (charge) charge->Explode();
  // Skips Hit, so even an invulnerable box breaks. If a charge has already destroyed it, the base
  // class ignores this call.
  PartDestroyed({}, {});
}
