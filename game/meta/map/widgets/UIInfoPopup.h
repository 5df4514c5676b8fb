#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Button;
class Raycaster;
class Text;

namespace UI::Additional {

// A few words that bounce up over a thing, and go after a while or at a press anywhere else.
class UIInfoPopup : public Component {
 public:
  Ref<Transform> popupRectTransform;
  Ref<Raycaster> graphicRaycaster;  // none: the nearest above
  Ref<Text> popupText;
  Ref<Button> closeButton;
  Vector3 targetScale{1, 1, 1};
  float popupShowDuration = 0.5f, popupActiveTime = 4;
  bool hideOnAwake = true;
  FIELDS(UIInfoPopup, Component, popupRectTransform, graphicRaycaster, popupText, closeButton, targetScale,
         popupShowDuration, popupActiveTime, hideOnAwake)

  void SetPopupText(const std::string& text);
  void ShowPopup();
  void ClosePopup();
  void ForceClosePopup();
  OPERATIONS(Component, SetPopupText, ShowPopup, ClosePopup, ForceClosePopup)

  void OnCreated() override;
  void OnFrame() override;
  void OnDisabled() override { Vanish(); }

 private:
  void BounceTo(Vector3 scale, float duration);
  void Vanish();

  bool popupShowed = false;
  Tween popupTween;
};

}  // namespace UI::Additional
