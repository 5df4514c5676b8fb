#pragma once
#include "runtime/object/SceneObject.h"

class Text;

namespace UIWindowManager {
class IWindowHandler;
class SceneType;

namespace IngameDebug {

// One window in the debugger's lists.
class WindowHandlerPresenter : public Component {
 public:
  Ref<Text> priority, name, canOverlay, interactions;
  FIELDS(WindowHandlerPresenter, Component, priority, name, canOverlay, interactions)

  void Present(const IWindowHandler& handler);
};

// Beside it, for a window that waits for another scene.
class SheduledWindowHandlerPresenter : public Component {
 public:
  Ref<Text> scene;
  FIELDS(SheduledWindowHandlerPresenter, Component, scene)

  void Present(const SceneType& type, const IWindowHandler& handler);
};

}  // namespace IngameDebug
}  // namespace UIWindowManager
