/*
 * Brings up seasonal and promotional content directly, without the conditions under which a player
 * would meet it. The level command plays the first scenes and then picks and loads the level, much
 * as a tap in the menu would lead there. The other two work on what is already running: one moves
 * an airship found in the current scene, the other fills a window with made-up goods.
 */
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/menu/ChristmasMenuDirigable.h"
#include "game/monetisation/promo/paid/UIIapPromotionWindow.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace EventCommands {
using namespace Logic::Global::GameEvents;

void Level(Line& line) {
  Director::PlayFirstScenes();
  int number = line.TakeWhole("its number");
  line.End();
  InitController::instance->GameEventLevelSelected(number - 1);
  LoadingScreen::instance->LoadScene("ChristmasLevelScene", false);
}

void Airship(Line& line) {
  bool arrives = line.Take("arrives or leaves").text == "arrives";
  line.End();
  // The airship has to be in the loaded scene, so a script must have reached the menu before this
  // line.
  ChristmasMenuDirigable& ship = *FindAny<ChristmasMenuDirigable>();
  ship.StartRoutine(arrives ? ship.InitializeFirstShowBehaviour() : ship.InitializeFirstAwayBehaviour());
}

void PaidPromotion(Line& line) {
  using namespace UI::Iap::Promotions;
  line.End();
  IapPromotion promotion{.price = 4.99f, .discount = 0.8f, .products = {}};
  for (int count : {500, 1000, 2500, 9999})
    promotion.products.push_back({{.itemCount = count}, Content::LoadTemplate("UI/Promo/Product")});
  // The promotion is captured by copy, so the window's setup does not hang on this function's
  // locals.
  WindowManager::CreateWindowImmediate(WindowHandler::FromName("IapPromotionWindow"), [=](AWindowBase& window) {
    window.Get<UIIapPromotionWindow>()->Initialize(promotion, {}, {}, {});
  });
}

const bool known = Commands::Add("The event and promotions",
                                 {{"event", "NUMBER", "begins that level of the event", &Level},
                                  {"airship", "arrives|leaves", "moves the event's airship in the menu", &Airship},
                                  {"promotion", "", "opens the window of a paid promotion", &PaidPromotion}});
}  // namespace EventCommands
