/*
 * Reads two saved counts through static getters that need no live component, while the component
 * itself only provides a shared instance and hands its object to Scenes::Keep.
 */
#pragma once
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"

// How many games the player has played against others, and won.
class MultiplayerManager : public Component {
  FIELDS(MultiplayerManager, Component)

 public:
  static inline Ref<MultiplayerManager> instance;
  static constexpr const char* totalGamesPrefsKey = "MP_TotalGames";
  static constexpr const char* victoryGamesPrefsKey = "MP_TotalVictoryGames";

  static Ref<MultiplayerManager> Instance() { return instance; }
  static int GetTotalGames() { return Saved::GetInt(totalGamesPrefsKey); }
  static int GetTotalVictoryGames() { return Saved::GetInt(victoryGamesPrefsKey); }

  void OnCreated() override {
    // The first component created stays the instance; a later one leaves it alone.
    if (!instance) instance = this;
    Scenes::Keep(object);
  }
};
