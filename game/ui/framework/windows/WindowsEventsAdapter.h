#pragma once
#include <functional>

namespace UIWindowManager {
class IWindow;

// What a window calls before and after each of its own events. It is how the manager follows a window's life.
struct WindowsEventsAdapter {
  using Hook = std::function<void(IWindow&)>;
  Hook PreOpening, PreOpened, PreClosing, PreClosed, PreMotionStart, PreMotionEnd;
  Hook PostOpening, PostOpened, PostClosing, PostClosed, PostMotionStart, PostMotionEnd;
};

}  // namespace UIWindowManager
