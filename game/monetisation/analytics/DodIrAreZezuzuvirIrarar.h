#pragma once
#include "game/core/util/CoreModule.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/ShopPanelDataType.h"

namespace Logic::Additional::Modules {

// Least form: two of its hooks, which send nothing.
class DodIrAreZezuzuvirIrarar : public CoreModule {
  FIELDS(DodIrAreZezuzuvirIrarar, CoreModule)

 public:
  static void FirstLevelComplete(int /*levelIndex*/) {}
  static void ItemPurchased(int /*itemIndex*/, ShopPanelDataType, int /*upgrade*/, int /*price*/, Model::CurrencyType,
                            int /*parentIndex*/) {}
};

}  // namespace Logic::Additional::Modules
