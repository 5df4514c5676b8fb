#pragma once
#include "runtime/object/Component.h"

class TriggerEnter2DEvent;

// Where the tank must not get: a part of it that enters is the end of the whole. It needs a TriggerEnter2DEvent.
class PlayerTankDeathTrigger : public Component {
  FIELDS(PlayerTankDeathTrigger, Component)

 public:
  static bool IsPlayerTank(Collider& collider);
  static void DestroyPlayerTank();

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  void OnDeathTriggerEnter(TriggerEnter2DEvent& sender, Collider& collider);

  Ref<TriggerEnter2DEvent> deathTrigger;
};
