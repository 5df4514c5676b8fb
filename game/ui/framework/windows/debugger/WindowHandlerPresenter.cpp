#include "game/ui/framework/windows/debugger/WindowHandlerPresenter.h"

#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UIWindowManager::IngameDebug {

void WindowHandlerPresenter::Present(const IWindowHandler& handler) {
  if (!handler) {
    name->text = "missing";
    return;
  }
  constexpr std::string_view folder = WindowManager::WINDOWS_RESOURCES_FOLDER_PATH;
  const std::string& path = handler.ResourcesPath();
  WindowData data = handler.DataCopy();
  priority->text = std::to_string(data.Priority);
  name->text = path.substr(path.starts_with(folder) ? folder.size() : 0);
  canOverlay->text = "obsolete";
  interactions->text = Format("{0}", data.OtherWindowsInteraction);
}

void SheduledWindowHandlerPresenter::Present(const SceneType& type, const IWindowHandler& handler) {
  scene->text = Format("{0}\r\n{1}", type.DisplayName(), type.ToString());
  Get<WindowHandlerPresenter>()->Present(handler);
}

}  // namespace UIWindowManager::IngameDebug
