#pragma once
#include "game/ui/framework/windows/sorting/ISortingOrderRange.h"
#include "runtime/object/Event.h"

class Canvas;
class Image;

namespace UIWindowManager {
class IWindowHandler;
class WindowRaycastBlocker;

// What knows which window it is.
class IWindowBase {
 public:
  virtual ~IWindowBase() = default;
  virtual const IWindowHandler& Handler() const = 0;  // empty until the manager has set it up
};

// A window as those see it who don't know its class.
class IWindow : public IWindowBase, public ISortingOrderRange {
 public:
  // A motion starts just before Opening and Closing, and ends just before Opened and Closed.
  Event<IWindow&> MotionStart, MotionEnd, Opening, Opened, Closing, Closed;

  virtual Ref<::Canvas> Canvas() = 0;
  // Dims what is behind the window and makes it modal: as long as it is there, queued windows wait.
  virtual Ref<Image> Background() const = 0;
  virtual WindowRaycastBlocker& RaycastBlocker() = 0;
  virtual bool IsTopmostWindow() const = 0;
  virtual bool IsHandlingBackEvent() const = 0;

  // Requests, which may be refused.
  virtual void BackgoundBack() = 0;  // a tap beside the panel
  virtual void Back() = 0;           // the back key
  virtual void Close() = 0;
};

}  // namespace UIWindowManager

using UIWindowManager::IWindow;
using UIWindowManager::IWindowBase;
