/*
 * Turns the first press of a road button into the explosion of a bridge. Initialize readies the
 * charges and listens to the button's trigger. A press slides the button down, and the end of that
 * movement raises Exploding and then sets off the charges.
 */
#include "game/modes/tank/stages/EndlessStageBridgeDetonator.h"

#include "game/core/components/TriggerEnter2DEvent.h"
#include "game/level/objects/Explosive.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Tween.h"

void EndlessStageBridgeDetonator::Initialize() {
  buttonTrigger->TriggerEnter.Add(this, &Self::OnPressed);
  isTriggered = false;
  for (const auto& charge : explosive)
    if (charge) charge->InitExplosive(nullptr, GameSide::AI);
}

void EndlessStageBridgeDetonator::OnPressed(TriggerEnter2DEvent&, Collider& other) {
  // The order matters: trigger colliders are turned away before the flag is touched, so they do
  // not use up the one press. The exchange sets the flag and returns its old value, which stops a
  // second solid collider.
  if (other.IsTrigger() || std::exchange(isTriggered, true)) return;
  // The button is moved in its parent's space, so the world position of its target is converted
  // first.
  Vector3 pressed = button->Parent()->ToLocal(pressedButtonPositionProvider->Position());
  MoveLocalTo(button, pressed, 0.2f).Owner(this).OnEnd([this] { Explode(); });
}

void EndlessStageBridgeDetonator::Explode() {
  // The listeners run before the charges go off, so the bridge's pieces are already loose bodies
  // when the blast comes.
  Exploding();
  for (const auto& charge : explosive)
    if (charge) charge->Explode(false, 0, -1);
}

// A charge leaves the bridge when it goes off, and would outlast its stage.
void EndlessStageBridgeDetonator::OnDestroyed() {
  for (const auto& charge : explosive)
    if (charge) Destroy(charge->object);
}
