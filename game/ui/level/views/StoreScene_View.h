#pragma once
#include "game/ui/level/views/SceneView.h"

class Text;
namespace Logic::UI {
class StoreScene_Logic;
}

namespace View::UI {

// The player's gold in the store, and the ways out of it.
class StoreScene_View : public SceneView {
 public:
  Ref<Text> moneyText;
  FIELDS(StoreScene_View, SceneView, moneyText)

  void InitScene(Ref<Logic::UI::StoreScene_Logic> logic);
  void RefreshMoneyText();
  void GoToMainScene() { GoTo("MainScene"); }
  void GoToMapScene() { GoTo("MapScene"); }
  void ExitFromShop();
  OPERATIONS(SceneView, RefreshMoneyText, GoToMainScene, GoToMapScene, ExitFromShop)

 private:
  Ref<Logic::UI::StoreScene_Logic> sceneLogic;
};

}  // namespace View::UI
