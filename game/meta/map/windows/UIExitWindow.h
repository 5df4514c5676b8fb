#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

// A question to which the shared handlers hold the answers: leave the game, switch notifications off, sign in, save.
class UIExitWindow : public AWindowBase {
  FIELDS(UIExitWindow, AWindowBase)

 public:
  void OnButtonClickPlayServicesSignIn();
  OPERATIONS(AWindowBase, OnButtonClickPlayServicesSignIn)
};
