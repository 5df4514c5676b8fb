#pragma once
#include "game/enemies/bosses/SantaBoss.h"

namespace Logic::Weapon {

// Least form: only its name.
class DemoSantaBoss : public SantaBoss {
  FIELDS(DemoSantaBoss, SantaBoss)
};

}  // namespace Logic::Weapon
