#pragma once
#include "game/data/records/abilities/GroundDefenceType.h"
#include "runtime/object/Component.h"

namespace Logic::Defence {

// A fence or a trap before the player's tower.
// Least form: what a hit calls, still abstract.
class GroundDefenceBase : public Component {
 public:
  GroundDefenceType type = GroundDefenceType::Barricade;
  FIELDS(GroundDefenceBase, Component, type)

  bool isDestoyed = false;

  virtual void SpawnDefence(int /*slot*/) {}
  virtual void OnGameContinue() {}
  virtual void DefenceHitted(float hitForce) = 0;
  virtual void PlayContactParticle(Vector2 point) = 0;
};

}  // namespace Logic::Defence
