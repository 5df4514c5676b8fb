/*
 * Looks boosters up by id or by level type and hands out copies of their data. An id gives the
 * first match or nothing, while a level type gives either the whole catalogue or an empty list.
 */
#include "game/abilities/boosters/catalogue/BoostersContainer.h"

namespace Logic::Boosters {

std::optional<BoosterData> BoostersContainer::operator[](BoosterId id) const {
  for (const Ref<BoosterDataContainer>& entry : boosters)
    if (entry && entry->data.id == id) return entry->data;
  return std::nullopt;
}

std::vector<BoosterData> BoostersContainer::operator[](LevelType type) const {
  return BoosterData::IsAvailableOn(type) ? GetAll() : std::vector<BoosterData>();
}

std::vector<BoosterData> BoostersContainer::GetAll() const {
  std::vector<BoosterData> all;
  for (const Ref<BoosterDataContainer>& entry : boosters)
    if (entry) all.push_back(entry->data);
  return all;
}

}  // namespace Logic::Boosters
