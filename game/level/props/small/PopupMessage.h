#pragma once
#include "runtime/object/SceneObject.h"

// Lets the clip of a pop-up switch it off at its end.
class PopupMessage : public Component {
  FIELDS(PopupMessage, Component)

 public:
  void DisableObject() { object.SetActive(false); }
  OPERATIONS(Component, DisableObject)
};
