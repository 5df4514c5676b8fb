#pragma once
#include "runtime/object/SceneObject.h"

// Least form: gives free what it holds back when it is told to.
class UISpecialOfferTimer : public Component {
 public:
  Ref<SceneObject> targetForActive;
  FIELDS(UISpecialOfferTimer, Component, targetForActive)

  void ForceDeactivate() {
    if (targetForActive) targetForActive->SetActive(true);
    object.SetActive(false);
  }
};
