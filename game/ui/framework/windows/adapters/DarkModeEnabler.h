#pragma once
#include "game/ui/framework/windows/IWindow.h"
#include "runtime/object/SceneObject.h"

namespace UIWindowManager::Adapters {

// At night windows are shown by a camera of their own, so that the darkness does not lie on them.
class DarkModeEnabler : public Component {
 public:
  FIELDS(DarkModeEnabler, Component)

  void OnCreated() override;
  void OnStart() override;

 private:
  void OnAnyOpening(IWindow& window);
  void OnAnyClosed(IWindow& window);
  void OnNightChanged(bool isNight);

  std::vector<Ref<IWindow>> windows;  // those that follow the night's changes
};

}  // namespace UIWindowManager::Adapters
