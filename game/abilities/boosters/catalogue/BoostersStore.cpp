/*
 * Keeps booster counts in memory and in saved storage, under keys made of the store's id and the
 * booster's id. The save-game container turns them into a plain list and back.
 */
#include "game/abilities/boosters/catalogue/BoostersStore.h"
#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters {

BoostersStore::BoostersStore(std::string storeId) : storeId(std::move(storeId)) {
  for (BoosterId id : ValuesOf<BoosterId>()) Entry(id) = Saved::GetInt(KeyOf(id), DEFAULT_BOOSTERS_COUNT_VALUE);
}

void BoostersStore::Set(BoosterId id, int count) { Saved::SetInt(KeyOf(id), Entry(id) = std::max(count, 0)); }

void BoostersStore::Clear() {
  // The zeros are written while ids is still filled; without them the old counts would be loaded
  // again by the next store with this id.
  for (BoosterId id : ids) Saved::SetInt(KeyOf(id), 0);
  boosters.clear();
  ids.clear();
}

int& BoostersStore::Entry(BoosterId id) {
  auto [entry, isNew] = boosters.try_emplace(id, DEFAULT_BOOSTERS_COUNT_VALUE);
  // Only a new map entry adds to ids, so no id is listed twice.
  if (isNew) ids.push_back(id);
  return entry->second;
}

std::string BoostersStore::KeyOf(BoosterId id) const { return FormatFixed("{0}-booster-count-{1}", storeId, id); }

void BoosterStoreSaveGameContainer::CollectData(BoostersStore& store) {
  std::vector<BoosterId> all = ValuesOf<BoosterId>();
  // An index is the id less one: id 40 goes to index 39, which takes a list of 40. Numbers without
  // a booster, such as 5 to 10, stay 0.
  _bc.assign(IdToIndex(all.back()) + 1, 0);
  for (BoosterId id : all)
    if (id != BoosterId::Missing) _bc[IdToIndex(id)] = store[id];
}

void BoosterStoreSaveGameContainer::OverwriteData(BoostersStore& store) const {
  store.Clear();
  for (int i = 0; i < std::ssize(_bc); i++) store.Set(IndexToId(i), _bc[i]);
}

}  // namespace Logic::Boosters
