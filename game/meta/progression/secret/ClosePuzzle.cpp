/*
 * Shows and hides a notice by scaling its panel, with a background object that is active while the
 * notice is meant to be open. A tap opens it through ShowPanel and a click on the background
 * shrinks it again, while the back key or an ON_PUZZLE_SCROLL event closes it without animation.
 * These ways share one tween, scalePanel, which is killed before the scale is set anew.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/progression/secret/PuzzleScrollController.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/input/Input.h"
#include "runtime/input/WorldTaps.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Hashtable;

// The lock on a later puzzle, which says when it is tapped why it is there.
class ClosePuzzle : public Component, public ITappable, public IClickable {
 public:
  Ref<Text> text;
  Ref<Transform> infoPanel;
  Ref<SceneObject> background;  // catches the tap that ends the notice
  float durationAnim = 0.2f;
  FIELDS(ClosePuzzle, Component, text, infoPanel, background, durationAnim)

  void OnButtonClickHideBlockPanel();
  void HidePanelImmediately();
  void KillTween() { scalePanel.Kill(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnTap() override;
  void OnClick(const Finger& finger) override;

 private:
  // The state in the event does not matter: even NONE, raised for a swipe that moves no board,
  // closes the notice.
  void OnPuzzleScroll(const Hashtable&) { HidePanelImmediately(); }
  void ShowPanel(bool isShown);

  Tween scalePanel;
};

void ClosePuzzle::OnCreated() {
  HidePanelImmediately();
  text->text = LocalizationManager::GetTextByKey("Minigame_block");
}

void ClosePuzzle::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_PUZZLE_SCROLL, this, &Self::OnPuzzleScroll);
}

void ClosePuzzle::OnDisabled() {
  KillTween();
  EventManager::RemoveListener(GameEventType::ON_PUZZLE_SCROLL, this, &Self::OnPuzzleScroll);
}

void ClosePuzzle::OnFrame() {
  if (Input::BackDown()) HidePanelImmediately();
}

void ClosePuzzle::OnTap() {
  // A finger that has begun to drag sets isSwipe, and while that stands its touch opens nothing.
  if (LoadingScreen::instance->IsLoading() || InputManager::Instance().isSwipe) return;
  if (!PuzzleScrollController::Instance->IsScrolling()) ShowPanel(true);
}

void ClosePuzzle::OnClick(const Finger& finger) {
  // The finger may have nothing under it, so pressed is tested before its tag is read.
  if (finger.pressed && finger.pressed->HasTag("Background")) OnButtonClickHideBlockPanel();
}

void ClosePuzzle::OnButtonClickHideBlockPanel() { ShowPanel(false); }

void ClosePuzzle::ShowPanel(bool isShown) {
  KillTween();
  scalePanel = ScaleTo(infoPanel, isShown ? 1.0f : 0.0f, durationAnim);
  // On closing, the background goes at once while the panel still shrinks for durationAnim.
  background->SetActive(isShown);
}

void ClosePuzzle::HidePanelImmediately() {
  KillTween();
  infoPanel->SetLocalScale({});
  background->SetActive(false);
}
