#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/storage/Saved.h"

enum class GameSide : int;

// Whoever has changed something valuable asks here for a saved game. Holds the switch that allows them.
class AutosavegameManager : public Singleton<AutosavegameManager> {
  FIELDS(AutosavegameManager, Singleton)

 public:
  static constexpr const char* autosaveKey = "AutosaveStatus";

  static bool IsAutoSaveEnabled() { return Saved::GetInt(autosaveKey) == enabledMark; }
  static void EnableAutoSave() { Saved::SetInt(autosaveKey, enabledMark); }
  static void DisableAutoSave() { Saved::Remove(autosaveKey); }

  void SaveGame();
  void SmartSaveGame() {}
  void OnGameEnded(bool /*isWin*/) {}
  void OnMultiplayerGameEnded(GameSide /*winner*/) { SaveGame(); }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  static constexpr int enabledMark = 333;
};
