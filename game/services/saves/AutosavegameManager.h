#pragma once
#include "game/core/util/Singleton.h"

// Least form: no saved game is sent anywhere.
class AutosavegameManager : public Singleton<AutosavegameManager> {
  FIELDS(AutosavegameManager, Singleton)

 public:
  void SaveGame() {}
  void SmartSaveGame() {}
};
