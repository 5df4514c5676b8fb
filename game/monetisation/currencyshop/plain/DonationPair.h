#pragma once
#include "runtime/object/SceneObject.h"

// A label whose ground and lettering stand apart in the tree, and show together.
class DonationPair : public Component {
 public:
  Ref<SceneObject> pairBackObject, pairTextObject;
  bool updateCheck = false;  // the lettering follows whoever switches the ground
  FIELDS(DonationPair, Component, pairBackObject, pairTextObject, updateCheck)

  void SetActive(bool state) {
    pairBackObject->SetActive(state);
    pairTextObject->SetActive(state);
  }

  void OnFrame() override {
    if (updateCheck) pairTextObject->SetActive(pairBackObject->ActiveSelf());
  }
};
