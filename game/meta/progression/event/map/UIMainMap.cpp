#include "game/meta/progression/event/map/UIMainMap.h"

#include "game/meta/progression/event/map/MapDragging.h"
#include "game/ui/framework/widgets/slider/UIInfoSliderWindow.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace Logic::Global::GameEvents {
void UIMainMap::OnButtonClickEventInfo() {
  if (amountWindowOpen() > 0 || IsWindowOpening()) return;
  SuspendMapDragging(true);
  WindowManager::CreateWindowImmediate(WindowHandler::InfoSliderWindow, [pages = infoWindowData](auto& slider) {
    slider.SetData(*pages);
    slider.Closed.Add(Ref(slider), [](auto&) { SuspendMapDragging(false); });
  });
}
}  // namespace Logic::Global::GameEvents
