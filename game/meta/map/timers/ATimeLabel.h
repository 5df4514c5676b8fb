#pragma once
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

namespace UI::Additional {

// What the labels of countdowns share: their letterings, and what is shown only while the time runs.
class ATimeLabel : public Component {
 public:
  Ref<Text> targetText, targetTextTMP;  // either may be missing
  Ref<SceneObject> timerHolder;
  bool timerLocked = false;  // it no longer counts
  FIELDS(ATimeLabel, Component, targetText, targetTextTMP, timerHolder, timerLocked)

 protected:
  void SetText(const std::string& text) {
    for (Ref<Text> lettering : {targetText, targetTextTMP})
      if (lettering) lettering->text = text;
  }
  void ShowHolder(bool shown) {
    if (timerHolder) timerHolder->SetActive(shown);
  }
};

}  // namespace UI::Additional
