#pragma once
#include "game/core/text/LocalizationKey.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Button;
class Raycaster;
class Text;

// A tip beside a button. It goes after a while, by its own button, or at a press anywhere else.
class UITips : public Component {
 public:
  Ref<Transform> infoHolder;
  Ref<Text> infoText;
  float durationAnimation = 0.5f;
  LocalizationKey localizationKey = LocalizationKey::None;
  Ref<Button> button;
  FIELDS(UITips, Component, infoHolder, infoText, durationAnimation, localizationKey, button)

  bool InfoPanelShowed() const { return infoPanelShowed; }
  void Show();
  void Hide(bool immediately);
  void SetText();
  void SetTextDescription(const std::string& description);
  OPERATIONS(Component, Show, Hide, SetText, SetTextDescription)

  void OnCreated() override;
  void OnFrame() override;

 private:
  Routine HideAfterDelay();
  Tween Scale(float to);

  bool infoPanelShowed = false;
  Ref<Raycaster> raycaster;
  RoutineHandle delayHide;
  Tween scaling;
};
