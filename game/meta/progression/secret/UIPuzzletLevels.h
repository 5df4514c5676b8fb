/*
 * Declares the view around the puzzle board, with its scene references and timings open to the
 * field list and its event handlers kept private. The public Set and Check methods each redraw one
 * part from the current progress, so they can be called again whenever that progress changes.
 */
#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/time/Tween.h"

class Button;
class Hashtable;
class RectTransform;
class Text;
class UITips;

// What stands around the puzzle's board: the count of cards, the arrows, and the button that begins the secret level.
class UIPuzzletLevels : public UIBase {
 public:
  Ref<Text> valueCardText, mapNumberText, puzzleInfoText;
  Ref<RectTransform> panelPuzzleInfo, playButton, leftScrollButton, rightScrollButton;
  Ref<Button> mapCardInformerButton;
  Ref<UITips> tips;
  // Seconds for one slide, and also the wait between a request to leave the scene and the load.
  float durationAnim = 0.25f;
  // Seconds before the completion tutorial, and before the play button's animator starts.
  float delayShowTutorial = 1.5f;
  FIELDS(UIPuzzletLevels, UIBase, valueCardText, mapNumberText, puzzleInfoText, panelPuzzleInfo, playButton,
         leftScrollButton, rightScrollButton, mapCardInformerButton, tips, durationAnim, delayShowTutorial)

  void OnButtonClickScrollRight();
  void OnButtonClickScrollLeft();
  void OnButtonClickGoToScene(const std::string& sceneName) override;
  void OnButtonClickGoToSecretLevel();
  void OnInformerButtonClick();
  OPERATIONS(UIBase, OnButtonClickScrollRight, OnButtonClickScrollLeft, OnButtonClickGoToSecretLevel)

  void SetPanelInfoText();
  void SetCardValueText();
  void SetMapNumberText();
  void SetButtonState();
  void SetCameraOrthographicSize();
  void CheckScrollButtonState();
  void ShowTips();
  void HideTips(bool immediately);

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void OnEventHolderPuzzleComplete(const Hashtable&);
  void OnEventHolderPuzzleCompletedWindowClosed(const Hashtable&) { StartRoutine(PointAtPlayButton()); }
  void OnEventHolderPuzzleScroll(const Hashtable& message);
  Routine DelayShowTutorial();
  Routine PointAtPlayButton();
  Tween Slide(Ref<RectTransform> element, Vector2 place);
  Tween ShowArrow(Ref<RectTransform> arrow, bool isShown) { return Slide(arrow, {isShown ? 50.0f : -50.0f, 0}); }

  Vector2 panelPuzzleInfoPosSaved;
  // The first holds the pending start of the button's animator; the second also tells that leaving
  // has begun.
  Tween delatButtonScale, leaveSceneDelayer;
  bool isScrolling = false;  // the arrows are moving
};
