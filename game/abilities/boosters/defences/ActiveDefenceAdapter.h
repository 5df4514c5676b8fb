#pragma once
#include "game/abilities/boosters/defences/GroundDefencePart.h"
#include "game/abilities/boosters/defences/IActiveDefence.h"

namespace Logic::Defence {

// Lets the part that was struck answer in its own way.
class ActiveDefenceAdapter : public Component, public IActiveDefence {
  FIELDS(ActiveDefenceAdapter, Component)

 public:
  void ContactWith(Part::GroundDefencePart& part, Ref<Collider> other) override;
};

}  // namespace Logic::Defence
