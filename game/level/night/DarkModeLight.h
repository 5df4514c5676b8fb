#pragma once
#include "runtime/object/Component.h"

// A light that shines only at night.
// Least form: only its name.
class DarkModeLight : public Component {
  FIELDS(DarkModeLight, Component)
};
