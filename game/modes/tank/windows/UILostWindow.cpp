/*
 * Adds to the common lost window a pointer to the shop for players who lose often, and passes an
 * ad's reward on only once for each window. OnCreated starts a routine that either counts the loss
 * or starts the tutorial.
 */
#include "game/modes/tank/windows/UILostWindow.h"

#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "game/tutorials/targets/TutorialButtonTarget.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::GameMode::TankMode {

void UILostWindow::OnCreated() {
  UICanvas::Window::UILostWindow::OnCreated();
  StartRoutine(CheckLocalHint());
}

Routine UILostWindow::CheckLocalHint() {
  constexpr const char* lossesKey = "TankMode_LostPanel";
  constexpr int lossesBeforeHint = 3;
  // The overlay may still be missing at creation, and its button is needed below.
  co_await Until([this] { return static_cast<bool>(shopButtonOverlay); });
  // From an empty save, three windows store 1, 2 and 3; the fourth starts the tutorial.
  if (int losses = Saved::GetInt(lossesKey, 0); losses < lossesBeforeHint) {
    Saved::SetInt(lossesKey, losses + 1);
    co_return;
  }
  auto& target = shopButtonOverlay->ShopButton().Button()->object.Add<GameTutorial::Targets::TutorialButtonTarget>();
  target.UpdateReference();
  target.AddTag("TankMode_PlayMode_LostShop");
  GameTutorial::TutorialSystemManager::Instance().StartTutorial(GameTutorial::Data::TutorialName::TankPlayModeLost);
}

void UILostWindow::AdRewarded() {
  if (!std::exchange(adWatched, true)) UICanvas::Window::UILostWindow::AdRewarded();
}

}  // namespace Logic::Global::GameMode::TankMode
