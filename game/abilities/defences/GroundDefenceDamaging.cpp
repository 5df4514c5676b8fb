/*
 * Marks the parts as damaging after the base has spawned or restored them. The base goes first,
 * because it sets up or resets those same parts.
 */
#include "game/abilities/defences/GroundDefenceDamaging.h"

namespace Logic::Defence {

void GroundDefenceDamaging::SpawnDefence(int index) {
  GroundDefenceBase::SpawnDefence(index);
  Sharpen();
}

void GroundDefenceDamaging::Restore() {
  GroundDefenceBase::Restore();
  Sharpen();
}

void GroundDefenceDamaging::Sharpen() {
  for (const auto& part : defenceParts)
    if (part) part->SetAsDamaging();
}

}  // namespace Logic::Defence
