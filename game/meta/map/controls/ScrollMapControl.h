#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class CanvasGroup;
class Image;
class RectTransform;
namespace Logic::UI {
class UIMainMap;
}

namespace UI::Map {

// The button at one side of a map: a tap moves the view, two move it far, and held it scrolls. At the right end it
// can turn into the way to the next island.
class ScrollMapControl : public Component {
 public:
  INNER_ENUM(MoveType, Left, Right)

  float btnDownDelayScroll = 0.5f, speedScrollAfterPressedButton = 12;
  Ref<Logic::UI::UIMainMap> uiMainMap;
  MoveType moveType = MoveType::Left;
  Ref<RectTransform> panelRectTransform, scrollBack;
  Ref<CanvasGroup> scrollButton, changeSeasonButton;
  Ref<Image> doubleButtonImage;
  float doubleClickDelay = 0.4f, stateEffectDuration = 0.25f, sizeEffectDuration = 0.25f;
  Vector2 showedPosition, hidedPosition;  // of the panel
  Vector2 defaultSize, seasonSize;        // of its back
  FIELDS(ScrollMapControl, Component, btnDownDelayScroll, speedScrollAfterPressedButton, uiMainMap, moveType,
         panelRectTransform, scrollBack, scrollButton, changeSeasonButton, doubleButtonImage, doubleClickDelay,
         stateEffectDuration, sizeEffectDuration, showedPosition, hidedPosition, defaultSize, seasonSize)

  void OnScrollMapButtonClick();
  void OnButtonPointerDown();
  void OnButtonPointerUp();
  void OnSeasonChangeButtonClick();
  OPERATIONS(Component, OnScrollMapButtonClick, OnButtonPointerDown, OnButtonPointerUp, OnSeasonChangeButtonClick)

  void SetControlState(bool on);  // slides in or out
  void ActivateNextSeasonButton() { SetSeasonButtonState(true); }
  void DeactivateNextSeasonButton() { SetSeasonButtonState(false); }
  void DeactivateAllButtons();
  void KillScrollTween() { scrollTween.Kill(); }

  void OnCreated() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  static void SetButtonState(CanvasGroup& button, bool on);
  void SetSeasonButtonState(bool on);
  void SingleClick();
  void DoubleClick();
  bool IsLeft() const { return moveType == MoveType::Left; }

  bool isButtonPressed = false, seasonStateActivated = false;
  std::optional<bool> isShown;
  Tween doubleClickTween, backEffect, stateEffect, doubleImageTween, scrollTween;
};

}  // namespace UI::Map
