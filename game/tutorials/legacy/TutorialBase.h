#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

// Least form: a window that its tutorial can close.
class TutorialBase : public UIWindowManager::Windows::AAutoOpenWindow {
  FIELDS(TutorialBase, AAutoOpenWindow)

 public:
  virtual void Hide() { Close(); }
};
