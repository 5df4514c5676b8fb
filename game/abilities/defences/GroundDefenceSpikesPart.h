#pragma once
#include "game/abilities/defences/GroundDefencePart.h"

class BoxCollider;
namespace Logic::Defence {
class GroundDefenceSpikes;
}

namespace Logic::Part {

// The zone of a spike trap: whoever steps into it sets the trap off.
class GroundDefenceSpikesPart : public GroundDefencePart {
 public:
  Ref<BoxCollider> damageZoneCollider;
  FIELDS(GroundDefenceSpikesPart, GroundDefencePart, damageZoneCollider)

  void InitializePart(Logic::Defence::GroundDefenceBase& defenceBase) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<Logic::Defence::GroundDefenceSpikes> defenceSpikes;
};

}  // namespace Logic::Part
