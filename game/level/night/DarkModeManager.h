#pragma once
#include "game/core/util/Singleton.h"

// Least form: no night falls yet.
class DarkModeManager : public Singleton<DarkModeManager> {
  FIELDS(DarkModeManager, Singleton)

 public:
  bool isDarkModeEnable = false;
  bool IsEnabledAndInitialized() const { return false; }
  void SetDarkModeState() {}
};
