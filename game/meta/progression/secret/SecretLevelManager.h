#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/story/SecretLevelsData.h"
#include "game/meta/progression/secret/SlotsContainer.h"

// Owls drop cards, the cards make a puzzle, and the puzzle opens a secret level. This keeps how far the player has
// come.
class SecretLevelManager : public Singleton<SecretLevelManager> {
  FIELDS(SecretLevelManager, Singleton)

 public:
  const ::SecretLevelsData& SecretLevelsData() const { return *secretLevelsData; }
  const ::SlotsContainer& SlotsContainer() const { return slotsContainer; }

  int GetIndexSecretLevel() const;  // the last one is offered again and again
  int GetIndexLastSecretLevel() const;
  void SecretLevelComplete();

  int GetCardsValue() const { return slotsContainer.cardsValue; }
  bool IsCardsCollectComplete() const;
  void IncrementValueCard() { AddCards(1); }
  void DecrementValueCard();                // by the cards of a whole puzzle
  static std::string CardsText(int cards);  // "7 / 15"

  void LevelCardIncrement(int levelIndex);
  bool CheckLevelCardCollected(int levelIndex) const;        // it has no owl left
  std::string GetLevelCardsCollected(int levelIndex) const;  // a blank before its first owl

  bool IsPuzzleComplete() const { return slotsContainer.isPuzzleComplete; }
  void SetPuzzleComplete() { slotsContainer.isPuzzleComplete = true; }
  void SetSlotContainer(std::vector<int> indexInArray, std::vector<int> indexPuzzle);

  void OverrideData(const std::optional<::SlotsContainer>& container);
  void LoadData();
  void LoadJSon();
  void SaveJSon() const;
  void DeleteJSonFile() const;

 protected:
  void Initialize() override;

 private:
  void AddCards(int amount);
  std::optional<size_t> FindCounter(int levelIndex) const;

  Ref<::SecretLevelsData> secretLevelsData;
  ::SlotsContainer slotsContainer;
};
