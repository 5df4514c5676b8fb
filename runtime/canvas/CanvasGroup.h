#pragma once
#include "runtime/object/SceneObject.h"

// Fades, locks or opens to touches an element with all below it.
class CanvasGroup : public Component {
 public:
  float alpha = 1;
  bool interactive = true;
  bool blocksTouches = true;
  bool ignoresParents = false;  // groups above count for nothing
  FIELDS(CanvasGroup, Component, alpha, interactive, blocksTouches, ignoresParents)

  // What all groups at and above an element come to.
  struct Sum {
    float alpha = 1;
    bool interactive = true;
    bool blocksTouches = true;
  };
  static Sum Of(const Component& element);
  Sum AddTo(const Sum& above) const;
};
