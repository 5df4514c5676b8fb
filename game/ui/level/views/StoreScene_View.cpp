/*
 * Shows the player's money in the store and leads back to the scene before it.
 */
#include "game/ui/level/views/StoreScene_View.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "runtime/canvas/graphics/Text.h"

namespace View::UI {

void StoreScene_View::InitScene(Ref<Logic::UI::StoreScene_Logic> logic) {
  sceneLogic = logic;
  RefreshMoneyText();
}

void StoreScene_View::RefreshMoneyText() {
  // The text is a snapshot: InitScene takes the first, and a later change shows once this is
  // called again.
  moneyText->text = std::to_string(Logic::Global::DataManager::instance->GetPlayerMoney());
}

void StoreScene_View::ExitFromShop() { LoadingScreen::instance->ReturnToLastScene(true); }

}  // namespace View::UI
