#include "game/meta/progression/secret/ClosePuzzle.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/progression/secret/PuzzleScrollController.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/input/Input.h"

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
  if (LoadingScreen::instance->IsLoading() || InputManager::Instance().isSwipe) return;
  if (!PuzzleScrollController::Instance->IsScrolling()) ShowPanel(true);
}

void ClosePuzzle::OnClick(const Finger& finger) {
  if (finger.pressed && finger.pressed->HasTag("Background")) OnButtonClickHideBlockPanel();
}

void ClosePuzzle::OnButtonClickHideBlockPanel() { ShowPanel(false); }

void ClosePuzzle::ShowPanel(bool isShown) {
  KillTween();
  scalePanel = ScaleTo(infoPanel, isShown ? 1.0f : 0.0f, durationAnim);
  background->SetActive(isShown);
}

void ClosePuzzle::HidePanelImmediately() {
  KillTween();
  infoPanel->SetLocalScale({});
  background->SetActive(false);
}
