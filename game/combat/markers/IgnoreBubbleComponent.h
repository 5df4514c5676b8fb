#pragma once
#include "runtime/object/Component.h"

// Marks a part that keeps its kind of body when a bubble lets its unit go.
class IgnoreBubbleComponent : public Component {
  FIELDS(IgnoreBubbleComponent, Component)
};
