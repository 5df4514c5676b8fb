#pragma once
#include "runtime/canvas/RectTransform.h"

// What lies below it shows, and is touched, only inside its rectangle.
class RectMask : public Component {
 public:
  FIELDS(RectMask, Component)
};
