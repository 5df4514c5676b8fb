#pragma once
#include "runtime/object/Component.h"

namespace Logic::Defence {

ENUM(GroundDefenceType, Barricade = 0, Fence = 1, Peaks = 2, Mine = 3, StoneFence = 4, StoneSpikesFence = 5,
     MetalFence = 6, IceFence = 7, IceSpikesFence = 8, SpikesFence = 9, Saw = 10, AmbushMortar = 11, None = 999)

// A fence or a trap before the player's tower.
// Least form: what a hit calls, still abstract.
class GroundDefenceBase : public Component {
 public:
  GroundDefenceType type = GroundDefenceType::Barricade;
  FIELDS(GroundDefenceBase, Component, type)

  bool isDestoyed = false;

  virtual void DefenceHitted(float hitForce) = 0;
  virtual void PlayContactParticle(Vector2 point) = 0;
};

}  // namespace Logic::Defence
