/*
 * Shows or hides the button that opens the pack window. The state is worked out on creation and
 * again whenever packPurchaseStateChanged fires, not on each frame.
 */
#pragma once
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"

namespace UI::Additional {

// Leads to the supporter packs, as long as one is on offer and the campaign is young.
class UIOpenPackSelectButton : public Component {
 public:
  Ref<Button> button;
  FIELDS(UIOpenPackSelectButton, Component, button)

  void CheckPurchaseState() {
    // With levelToCheckStarterPack at 10, level 9 is asked about, and a result of 1 or more hides
    // the button.
    bool isEarly =
        Logic::Global::DataManager::instance->GetLevelStatistics(GameConsts::levelToCheckStarterPack - 1) < 1;
    button->object.SetActive(isEarly && GamePurchaseManager::Instance().AnyAvailable());
  }

  void OnCreated() override {
    button->clicked.Add(Ref(this), [] { WindowManager::CreateWindowImmediate(WindowHandler::PackSelect.AsBase()); });
    // Held until destruction rather than until disabling, so a hidden button can still be brought
    // back by the event.
    GamePurchaseManager::packPurchaseStateChanged.Add(this, &UIOpenPackSelectButton::CheckPurchaseState);
    CheckPurchaseState();
  }
  void OnDestroyed() override {
    GamePurchaseManager::packPurchaseStateChanged.Remove(this, &UIOpenPackSelectButton::CheckPurchaseState);
  }
};

}  // namespace UI::Additional
