#pragma once
#include "runtime/object/Component.h"

// A turning blade that throws projectiles back.
// Least form: only its name; it is to be an IProjectileRepeller.
class RotorRepel : public Component {
  FIELDS(RotorRepel, Component)
};
