#pragma once
#include "game/projectiles/harpoons/BallistaHarpoonSimple.h"

namespace Logic::Projectile {

// A bolt that goes through wood and stickmen.
// Least form: only its name, by which the detector knows it.
class BallistaHarpoonPierce : public BallistaHarpoonSimple {
  FIELDS(BallistaHarpoonPierce, BallistaHarpoonSimple)
};

}  // namespace Logic::Projectile
