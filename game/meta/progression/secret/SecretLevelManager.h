#pragma once
#include "game/core/util/Singleton.h"

// Least form: the first secret level is the one to play.
class SecretLevelManager : public Singleton<SecretLevelManager> {
  FIELDS(SecretLevelManager, Singleton)

 public:
  int allowSecretLevelAfterLevel = 25;
  int GetIndexSecretLevel() const { return 0; }
  std::string GetLevelCardsCollected(int) const { return " "; }  // it tracks no level
  bool IsCardsCollectComplete() const { return false; }
  bool CheckLevelCardCollected(int /*levelIndex*/) const { return true; }  // so no owl flies
  void IncrementValueCard() {}
  void LevelCardIncrement(int /*levelIndex*/) {}
  void SecretLevelComplete() {}
};
