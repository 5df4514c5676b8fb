#pragma once
#include <vector>

#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class TriggerEnter2DEvent;
namespace Logic::Additional {
class Explosive;
}

// A button in the road that sets off the charges of a bridge, once.
class EndlessStageBridgeDetonator : public Component {
 public:
  Ref<TriggerEnter2DEvent> buttonTrigger;
  Ref<Transform> button, pressedButtonPositionProvider;
  std::vector<Ref<Logic::Additional::Explosive>> explosive;
  FIELDS(EndlessStageBridgeDetonator, Component, buttonTrigger, button, pressedButtonPositionProvider, explosive)

  Event<> Exploding;

  void Initialize();

  void OnDestroyed() override;

 private:
  void OnPressed(TriggerEnter2DEvent&, Collider& other);
  void Explode();

  bool isTriggered = false;
};
