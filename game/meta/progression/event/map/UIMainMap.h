#pragma once
#include "game/meta/map/UIMainMap.h"
#include "game/ui/framework/widgets/slider/UIInfoSliderData.h"

namespace Logic::Global::GameEvents {
// The buttons over the event's map: the usual ones, and one that explains the event.
class UIMainMap : public Logic::UI::UIMainMap {
 public:
  Ref<UICanvas::Window::Common::UIInfoSliderData> infoWindowData;
  FIELDS(UIMainMap, Logic::UI::UIMainMap, infoWindowData)

  void OnButtonClickEventInfo();
  OPERATIONS(Logic::UI::UIMainMap, OnButtonClickEventInfo)
};
}  // namespace Logic::Global::GameEvents
