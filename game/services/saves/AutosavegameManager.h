#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/storage/Saved.h"

// Least form: no saved game is sent anywhere.
class AutosavegameManager : public Singleton<AutosavegameManager> {
  FIELDS(AutosavegameManager, Singleton)

 public:
  static bool IsAutosaveEnabled() { return Saved::GetInt("AutosaveStatus") == 333; }
  void SaveGame() {}
  void SmartSaveGame() {}
};
