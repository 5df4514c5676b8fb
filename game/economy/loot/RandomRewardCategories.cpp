/*
 * Picks a random reward of one category from the entries that the player's tank levels have
 * opened. Each GetRandom filters its list with OpenAt, narrows it further and leaves the choice to
 * DrawFrom. Projectiles are narrowed to those the selected weapon fires, skills and sub-weapons to
 * the most recently opened.
 */
#include "game/economy/loot/RandomRewardCategories.h"

#include "game/economy/rewards/PrizeRecords.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"

namespace {

int LastTankLevel() { return Prizes::TankMode::LevelsModel()->LastOpenedLevel(); }

template <class Entry>
std::vector<Entry> OpenAt(std::vector<Entry> entries, int level) {
  // An entry without Data is dropped before OpenLevel would read through it. The limit is at least
  // 0: with last level 0, the sub-weapons ask for -1 and still get entries of level 0.
  std::erase_if(entries, [&](const Entry& entry) { return !entry.Data || entry.OpenLevel() > std::max(level, 0); });
  return entries;
}

template <class Entry>
std::vector<Entry> Newest(std::vector<Entry> entries, int count) {
  // Levels 2, 7, 5, 7 with a count of 2 leave both sevens, in the order of the list. A count below
  // 0 leaves nothing, and one too large leaves all.
  std::ranges::stable_sort(entries, std::greater(), &Entry::OpenLevel);
  entries.resize(std::clamp<int>(count, 0, std::ssize(entries)));
  return entries;
}

}  // namespace

int RandomProjectileData::OpenLevel() const { return Data->itemOpenLevel; }
int RandomSkillData::OpenLevel() const { return Data->shopData.opensOnLevel; }
int RandomTankAdditionalWeaponData::OpenLevel() const { return Data->shopData.opensOnLevel; }

std::optional<GamePrizeRewardItem> RandomProjectileCategory::GetRandom() const {
  const auto& fired =
      Prizes::TankMode::WeaponsDataContainer()[Prizes::Garage().SelectedWeaponUid()]->GetAvailableTypes();
  std::vector<RandomProjectileData> entries = OpenAt(itemList, LastTankLevel());
  std::erase_if(entries, [&](const auto& entry) { return std::ranges::count(fired, entry.Data->prefabType) == 0; });
  return DrawFrom(entries);
}

std::optional<GamePrizeRewardItem> RandomSkillCategory::GetRandom() const {
  return DrawFrom(Newest(OpenAt(itemList, LastTankLevel()), itemSelectionValue));
}

// A sub-weapon is given away only a level after the shop has begun to sell it.
std::optional<GamePrizeRewardItem> RandomTankAdditionalWeaponCategory::GetRandom() const {
  return DrawFrom(Newest(OpenAt(itemList, LastTankLevel() - 1), itemSelectionValue));
}
