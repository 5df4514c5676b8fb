/*
 * Shows one level on the star map and starts it when tapped. Show stores the index, fills in the
 * number and stars, and lets IsOpen decide whether the button works. A tap asks IsOpen again,
 * hands the index on and loads the game scene.
 */
#include "game/modes/tank/starsmap/UIMapStarsLevel.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tank/starsmap/StarsMapRewards.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace Logic::Global::GameMode::TankMode {

void UIMapStarsLevel::OnEnabled() { button->clicked.Add(this, &UIMapStarsLevel::OnClick); }

void UIMapStarsLevel::OnDisabled() {
  // The button may be destroyed before this component is disabled.
  if (button) button->clicked.Remove(this, &UIMapStarsLevel::OnClick);
}

void UIMapStarsLevel::Show(int index, int starCount) {
  levelIndex = index;
  levelName->text = std::to_string(index + 1);
  // Two stars light entries 0 and 1. A count above the length of the list lights them all.
  for (int i = 0; i < std::ssize(stars); i++) stars[i]->SetActive(i < starCount);
  button->interactable = IsOpen();
}

bool UIMapStarsLevel::IsOpen() const {
  if (levelIndex >= TankModeManager::LevelsModel()->AmountLevels()) return false;
  // A star on the level itself or on the one before opens it: level 5 opens with a star on level
  // 4. The first level needs none, and the test for 0 comes first.
  return levelIndex == 0 || StarsMapRewards::StarsOfLevel(levelIndex) > 0 ||
         StarsMapRewards::StarsOfLevel(levelIndex - 1) > 0;
}

void UIMapStarsLevel::OnClick() {
  // The loading test keeps a second tap from starting another load.
  if (!IsOpen() || LoadingScreen::instance->IsLoading()) return;
  SoundsManager::PlaySound("Click");
  // The level is chosen before the scene begins to load, so the choice is already made when the
  // new scene starts.
  InitController::instance->TankModeLevelSelected(levelIndex);
  LoadingScreen::instance->LoadScene(ToText(TankModeManager::MainModel()->gameScene), true);
}

}  // namespace Logic::Global::GameMode::TankMode
