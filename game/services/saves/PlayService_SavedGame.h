#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/storage/Saved.h"

// Least form: counts the levels won.
struct ServiceLoginTipData {
  int tipAllowed = 1;

  void LevelProgress() {
    if (tipAllowed) Saved::SetInt("LevelProgressForTip", Saved::GetInt("LevelProgressForTip") + 1);
  }
};

// Least form: holds the data of the sign-in tips.
class PlayService_SavedGame : public Singleton<PlayService_SavedGame> {
  FIELDS(PlayService_SavedGame, Singleton)

 public:
  ServiceLoginTipData tipData;

  void PlayService_SignOUT() {
    Saved::SetInt("statplayservice", 0);
    Saved::SetInt("statplayserviceuser", 0);
  }
};
