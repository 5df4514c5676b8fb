#pragma once
#include "runtime/object/Component.h"

// The round window through which the ice on a frozen thing is seen.
// Least form: only its name.
class MaskController : public Component {
  FIELDS(MaskController, Component)
};
