#pragma once
#include "runtime/object/Type.h"

// A component beside a collider implements this to be tapped in the world, as the main camera shows it. It hears the
// first finger or the mouse, unless the interface lies between. Of several under the finger the foremost is meant.
class ITappable {
 public:
  virtual ~ITappable() = default;
  virtual void OnTapDown() {}
  virtual void OnTap() {}    // pressed and released over the same object; before OnTapUp
  virtual void OnTapUp() {}  // wherever the finger is by then
};
INTERFACE(ITappable)
