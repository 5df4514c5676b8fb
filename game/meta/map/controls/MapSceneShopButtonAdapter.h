#pragma once
#include "runtime/object/Component.h"

namespace Logic::UI {
class UIMainMap;
}

// Beside an overlay of shop and share buttons that stands on a map: lets the map's screen answer them.
class MapSceneShopButtonAdapter : public Component {
 public:
  Ref<Logic::UI::UIMainMap> mapUi;
  FIELDS(MapSceneShopButtonAdapter, Component, mapUi)

  void OnStart() override;
};
