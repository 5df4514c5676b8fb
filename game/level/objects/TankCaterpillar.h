#pragma once
#include "game/combat/part/WeaponPart.h"

namespace Logic::Additional {

// A track that falls apart behind a broken wheel.
class TankCaterpillar : public Component {
 public:
  std::vector<Ref<WeaponPart>> caterpillarParts;
  FIELDS(TankCaterpillar, Component, caterpillarParts)

  void WheelDestroyed(const WeaponPart& wheel) {
    for (const Ref<WeaponPart>& part : caterpillarParts)
      if (part && !part->IsDestroyed() && part->transform.Position().x < wheel.transform.Position().x)
        part->PartHit(nullptr, 100000, false, false);
  }
};

}  // namespace Logic::Additional
