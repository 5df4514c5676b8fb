/*
 * Keeps the player's cards, puzzle arrangement and level index in one container, and writes the
 * whole of it to a JSON file after most changes. Initialize loads the level list first and the
 * saved progress after it. Cards go up and down through AddCards, a solved puzzle sets a flag, and
 * SecretLevelComplete clears that flag and moves on to the next puzzle. A second set of counters
 * tracks how many owls each level has already given.
 */
#include "game/meta/progression/secret/SecretLevelManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/data/files/SafeTextFile.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Json.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace {
struct SecretProgressFile : SafeTextFile {
  SecretProgressFile() : SafeTextFile(Saved::Folder() + "/SecretLevelData.json") {
    // The progress is kept as plain text, without encryption or a hash check.
    SetCryptographyUsage(false);
    SetCheckFileHash(false, "SecretLevelData");
  }
  using SafeTextFile::ReadText;
  using SafeTextFile::WriteText;
};
}  // namespace

// At once, for other managers ask for the cards as they start.
void SecretLevelManager::Initialize() {
  LoadData();
  Guarded("reading the secret levels' progress", [this] { LoadJSon(); });
}

int SecretLevelManager::GetIndexSecretLevel() const {
  // The stored index goes on rising past the end. With five levels, a stored 5 or 6 both give 4,
  // the last one.
  return std::min(slotsContainer.indexSecretLevel, GetIndexLastSecretLevel());
}

int SecretLevelManager::GetIndexLastSecretLevel() const {
  // Needs the level list from LoadData; an empty list gives -1.
  return static_cast<int>(secretLevelsData->secretLevel.size()) - 1;
}

void SecretLevelManager::SecretLevelComplete() {
  slotsContainer.isPuzzleComplete = false;
  slotsContainer.indexSecretLevel++;
  // The last one is offered again, so its cards must be there to be won again.
  if (slotsContainer.indexSecretLevel > GetIndexLastSecretLevel()) slotsContainer.levelsCardCollected.reset();
  // Empty lists make the next board deal its pieces afresh. This call also saves the flag, the
  // index and the counters changed above, so it must come after them.
  SetSlotContainer({}, {});
  Logic::Additional::ShopUnlockMessageManager::Instance().CheckSecretLevelState();

  using enum GameTaskType;
  // One finished secret level moves three tasks at once: a new level, three stars and a completed
  // level.
  for (auto [task, value] : {std::pair{NewLevelComplete, 1}, {StarCollect, 3}, {LevelComplete, 1}})
    EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", task}, {"value", value}});
}

// Cards

bool SecretLevelManager::IsCardsCollectComplete() const {
  return slotsContainer.cardsValue >= GameConsts::needCardsForOpenSecretLevel;
}

// Only one set is taken, so surplus cards count for the next puzzle: if a set is 15, then 17 cards
// leave 2.
void SecretLevelManager::DecrementValueCard() { AddCards(-GameConsts::needCardsForOpenSecretLevel); }

void SecretLevelManager::AddCards(int amount) {
  slotsContainer.cardsValue += amount;
  // Saved before the notice manager is told. SetPuzzleComplete does not save by itself and relies
  // on this write.
  SaveJSon();
  Logic::Additional::ShopUnlockMessageManager::Instance().SecretLevelCardsChanged();
}

std::string SecretLevelManager::CardsText(int cards) {
  // The count is not capped, so surplus cards can give "17 / 15".
  return Format("{0} / {1}", cards, GameConsts::needCardsForOpenSecretLevel);
}

// The owls of each day

std::optional<size_t> SecretLevelManager::FindCounter(int levelIndex) const {
  const auto& counters = slotsContainer.levelsCardCollected;
  // Having no list and having no entry for the level look the same to the callers.
  if (!counters) return std::nullopt;
  auto found = std::ranges::find(*counters, levelIndex, &LevelCardCollected::levelIndex);
  if (found == counters->end()) return std::nullopt;
  return found - counters->begin();
}

void SecretLevelManager::LevelCardIncrement(int levelIndex) {
  auto& counters = slotsContainer.levelsCardCollected;
  // The list is absent after SecretLevelComplete has reset it, so the first owl makes a new one.
  if (!counters) counters.emplace();
  if (std::optional<size_t> place = FindCounter(levelIndex)) {
    // A full counter stays as it is, though the file is still written below.
    if (!CheckLevelCardCollected(levelIndex)) counters->at(*place).currentLevelCardCollected++;
  } else {
    // The first owl counts at once, and the level's maximum is copied into the entry, where later
    // calls read it.
    counters->push_back({levelIndex, InitController::instance->GetLevelCardCollected(levelIndex), 1});
  }
  SaveJSon();
}

bool SecretLevelManager::CheckLevelCardCollected(int levelIndex) const {
  std::optional<size_t> place = FindCounter(levelIndex);
  // A level without a counter has given no owl yet, so it is not used up.
  if (!place) return false;
  const LevelCardCollected& counter = slotsContainer.levelsCardCollected->at(*place);
  return counter.currentLevelCardCollected >= counter.maxLevelCardCollected;
}

std::string SecretLevelManager::GetLevelCardsCollected(int levelIndex) const {
  std::optional<size_t> place = FindCounter(levelIndex);
  if (!place) return " ";
  const LevelCardCollected& counter = slotsContainer.levelsCardCollected->at(*place);
  int owls = counter.maxLevelCardCollected;
  // A new counter starts at 1 whatever its maximum, so the cap is needed: with a maximum of 0 this
  // shows "0 / 0" and not "1 / 0".
  return Format("{0} / {1}", std::min(counter.currentLevelCardCollected, owls), owls);
}

// Saving

void SecretLevelManager::SetSlotContainer(std::vector<int> indexInArray, std::vector<int> indexPuzzle) {
  slotsContainer.indexInArray = std::move(indexInArray);
  slotsContainer.indexPuzzle = std::move(indexPuzzle);
  SaveJSon();
}

void SecretLevelManager::OverrideData(const std::optional<::SlotsContainer>& container) {
  // No container means there is nothing to take over, and the present progress stays.
  if (!container) return;
  slotsContainer = *container;
  SaveJSon();
}

void SecretLevelManager::LoadData() {
  secretLevelsData = Content::Load<::SecretLevelsData>("Data/SecretLevels/SecretLevels");
  if (!secretLevelsData) GameMessages::Warn("Cannot find data at ");
}

void SecretLevelManager::LoadJSon() {
  // Without a file text the container keeps its defaults. The text is parsed before the
  // assignment, so a parse that throws leaves the container untouched too.
  if (auto text = SecretProgressFile().ReadText()) slotsContainer = FromJson<::SlotsContainer>(*text);
}

void SecretLevelManager::SaveJSon() const { SecretProgressFile().WriteText(ToJson(slotsContainer) + "\n"); }

void SecretLevelManager::DeleteJSonFile() const { SecretProgressFile().DeleteSaveFile(); }
