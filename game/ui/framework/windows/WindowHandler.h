#pragma once
#include "game/ui/framework/windows/WindowsDataHolder.h"

namespace UICanvas::Window {
class UILostWindow;
class UIPauseWindow;
class UIWinWindow;
}  // namespace UICanvas::Window

namespace UIWindowManager {

// Names a window by its template, which carries a window of this class. Two of the same path mean the same window.
struct IWindowHandler {
  std::string ResourcesPath;
  const Type& WindowType;
  WindowData DataCopy() const { return WindowsDataHolder::Of(ResourcesPath); }
};

template <class T>
struct TWindowHandler : IWindowHandler {
  explicit TWindowHandler(const std::string& resourcesPath) : IWindowHandler{resourcesPath, Type::Named(TypeName<T>())} {}
};

// All windows of the game, a line each.
struct WindowHandler {
  static inline const TWindowHandler<UICanvas::Window::UILostWindow> Lost{"UI/Windows/Disabled(removed textures references)/Lost"};
  static inline const TWindowHandler<UICanvas::Window::UIWinWindow> Win{"UI/Windows/Disabled(removed textures references)/Win"};
  static inline const TWindowHandler<UICanvas::Window::UIPauseWindow> Pause{"UI/Windows/Pause"};
};

}  // namespace UIWindowManager

using UIWindowManager::WindowHandler;
