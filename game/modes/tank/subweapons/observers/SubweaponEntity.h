#pragma once
#include "game/level/props/EntitySplittedParts.h"

class WeaponPart;

namespace AutomaticWeapons {

// A sub-weapon is lost as soon as one of its parts breaks.
class SubweaponEntity : public Pobblex::Entities::EntitySplittedParts {
 public:
  FIELDS(SubweaponEntity, EntitySplittedParts)

  Event<> Destroyed;  // with each part

  std::vector<Ref<WeaponPart>> WeaponParts() const;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnPartBroken(Ref<WeaponPart>);
};

}  // namespace AutomaticWeapons
