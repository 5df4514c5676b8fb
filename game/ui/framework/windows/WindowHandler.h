#pragma once
#include <string_view>

namespace UICanvas::Window {
class UILostWindow;
class UIPauseWindow;
class UIWinWindow;
}  // namespace UICanvas::Window

namespace UIWindowManager {

// Names a window by its template, which carries a window of this class. Two of the same path mean the same window.
template <class T>
struct TWindowHandler {
  std::string_view ResourcesPath;
};

// All windows of the game, a line each, by their names.
struct WindowHandler {
  static constexpr TWindowHandler<UICanvas::Window::UILostWindow> Lost{
      "UI/Windows/Disabled(removed textures references)/Lost"};
  static constexpr TWindowHandler<UICanvas::Window::UIPauseWindow> Pause{"UI/Windows/Pause"};
  static constexpr TWindowHandler<UICanvas::Window::UIWinWindow> Win{
      "UI/Windows/Disabled(removed textures references)/Win"};
};

}  // namespace UIWindowManager

using UIWindowManager::WindowHandler;
