#pragma once
#include "game/data/progress/DataManager.h"
#include "game/ui/level/views/StoreScene_View.h"

namespace Logic::UI {

// Starts the view of the store, and takes the player's gold for it.
class StoreScene_Logic : public Component {
 public:
  Ref<View::UI::StoreScene_View> view;
  FIELDS(StoreScene_Logic, Component, view)

  bool CheckEnoughMoney(int value) const { return Global::DataManager::instance->CheckForEnoughMoney(value); }
  void CheckoutMoney(int value) { Global::DataManager::instance->CheckoutMoney(value); }

  void OnStart() override { view->InitScene(this); }
};

}  // namespace Logic::UI
