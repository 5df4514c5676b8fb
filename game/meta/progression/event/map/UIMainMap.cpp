/*
 * Adds a button to the map's interface that opens a slider of pages about the event. Map dragging
 * is suspended before the slider is made and given back when it closes.
 */
#include "game/meta/map/UIMainMap.h"
#include "game/meta/progression/event/map/MapDragging.h"
#include "game/ui/framework/widgets/slider/UIInfoSliderData.h"
#include "game/ui/framework/widgets/slider/UIInfoSliderWindow.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace Logic::Global::GameEvents {
// The buttons over the event's map: the usual ones, and one that explains the event.
class UIMainMap : public Logic::UI::UIMainMap {
 public:
  Ref<UICanvas::Window::Common::UIInfoSliderData> infoWindowData;
  FIELDS(UIMainMap, Logic::UI::UIMainMap, infoWindowData)

  void OnButtonClickEventInfo();
  OPERATIONS(Logic::UI::UIMainMap, OnButtonClickEventInfo)
};

void UIMainMap::OnButtonClickEventInfo() {
  // A press during another window is dropped, as closing this slider would free the map under that
  // window.
  if (amountWindowOpen() > 0 || IsWindowOpening()) return;
  SuspendMapDragging(true);
  // The pages are captured by themselves, so the callback doesn't depend on this object.
  WindowManager::CreateWindowImmediate(WindowHandler::InfoSliderWindow, [pages = infoWindowData](auto& slider) {
    slider.SetData(*pages);
    slider.Closed.Add(Ref(slider), [](auto&) { SuspendMapDragging(false); });
  });
}
}  // namespace Logic::Global::GameEvents
