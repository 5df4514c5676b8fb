#pragma once
#include "game/abilities/defences/GroundDefencePart.h"

namespace Logic::Defence {

// A defence that wounds whatever part of an enemy leans on it.
class GroundDefenceDamaging : public GroundDefenceBase, public IDamageSource {
  FIELDS(GroundDefenceDamaging, GroundDefenceBase)

 public:
  void SpawnDefence(int index) override;
  void Restore() override;

 private:
  void Sharpen();
};

}  // namespace Logic::Defence
