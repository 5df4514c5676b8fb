#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

// Least form: it is never open yet.
class UIBonusLevelsWindow : public AWindowBase {
  FIELDS(UIBonusLevelsWindow, AWindowBase)

 public:
  static inline bool windowOpened = false;
};
