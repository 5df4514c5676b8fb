#pragma once
#include "game/combat/controller/WeaponController.h"

class WeaponPart;

namespace Logic::Boosters::Implementations {

// Gives a weakened enemy his health back when he is put away. Enemies are used again and again, and would else be
// weakened once more in each life.
class BaseHealthKeeper : public Component {
  FIELDS(BaseHealthKeeper, Component)

 public:
  static void Keep(WeaponController& enemy);
  void OnDisabled() override;

 private:
  std::vector<std::pair<Ref<WeaponPart>, float>> kept;
};

}  // namespace Logic::Boosters::Implementations
