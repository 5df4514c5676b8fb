#pragma once
#include "game/abilities/boosters/catalogue/BoosterData.h"
#include "runtime/content/Asset.h"

namespace Logic::Boosters {

class BoosterDataContainer : public Asset {
 public:
  BoosterData data;
  FIELDS(BoosterDataContainer, Asset, data)
};

// The catalogue of all boosters. Gaps in its list are passed over.
class BoostersContainer : public Asset {
 public:
  std::vector<Ref<BoosterDataContainer>> boosters;
  FIELDS(BoostersContainer, Asset, boosters)

  std::optional<BoosterData> operator[](BoosterId id) const;
  std::vector<BoosterData> operator[](LevelType type) const;  // those that such a level offers
  std::vector<BoosterData> GetAll() const;
};

}  // namespace Logic::Boosters
