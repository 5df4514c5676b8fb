/*
 * Passes game events on as offer triggers: each Initialize adds a handler under the trigger
 * itself, and the handler fires Triggered with a scene.
 */
#include "game/monetisation/tankpacks/rules/OfferTriggers.h"

#include "game/monetisation/tankpacks/rules/Observers.h"
#include "game/ui/level/displays/UIMainLevel.h"

namespace Logic::IAP::TankPacks::OffersConditions {

void SceneLoadingRequestedTrigger::Initialize() {
  Observers::Observers::SceneLoadingRequestForTriggers.Add(Ref(this), [this](const std::string& name) {
    std::optional<SceneType> requested = Observers::RequestedScene(name);
    // The flag flips the test. With scene A and the flag set, a request for B gives false != true
    // and fires, while one for A does not. An empty result equals no scene, so it too fires when
    // the flag is set.
    if ((requested == scene) != notThisSceneScene) Triggered(requested);
  });
}

void InStartOfLevel::Initialize() {
  UICanvas::Window::UIMainLevel::TankOffersRequest.Add(Ref(this), [this] { Triggered(SceneType::LevelTankMode); });
}

}  // namespace Logic::IAP::TankPacks::OffersConditions
