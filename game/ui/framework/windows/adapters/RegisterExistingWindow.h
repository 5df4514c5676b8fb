#pragma once
#include "game/ui/framework/windows/WindowManager.h"

namespace UIWindowManager::Adapters {

// Makes a window that came with its scene known to the manager, as if that had opened it.
class RegisterExistingWindow : public Component {
 public:
  std::string windowResourcesPath;
  FIELDS(RegisterExistingWindow, Component, windowResourcesPath)

  TWindowHandler<AWindowBase> HandlerFromPath() const { return WindowHandler::FromResouresPath(windowResourcesPath); }

  void OnCreated() override { WindowManager::RegisterExistingWindow(HandlerFromPath(), Get<AWindowBase>(), true); }
};

}  // namespace UIWindowManager::Adapters
