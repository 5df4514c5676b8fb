#pragma once
#include "game/abilities/shields/ShieldBase.h"

namespace Logic::Shield {

// The collider of a shield that stands on the object above: it hands on what touches it.
class ShieldBody : public Component {
  FIELDS(ShieldBody, Component)

 public:
  void OnTriggerEnter(Collider& other) override { GetAbove<ShieldBase>()->OnTriggerEnter(other); }
};

}  // namespace Logic::Shield
