#pragma once
#include "game/core/util/CoreModule.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/data/records/SkillType.h"

namespace Logic::Additional::Modules {

// Least form: some of its hooks, which send nothing.
class DodIrAreZezuzuvirIrarar : public CoreModule {
  FIELDS(DodIrAreZezuzuvirIrarar, CoreModule)

 public:
  static void OnSkillUse(SkillType) {}
  static void FirstLevelComplete(int /*levelIndex*/) {}
  static void ItemPurchased(int /*itemIndex*/, ShopPanelDataType, int /*upgrade*/, int /*price*/, Model::CurrencyType,
                            int /*parentIndex*/) {}
};

}  // namespace Logic::Additional::Modules
