#pragma once
#include <string>
#include "game/data/records/CurrencyType.h"

ENUM(IngamePurchaseType, Unknown = 0, DonatePanelItem = 1, ShopItem = 2, GameContinuation = 3, GoldOffer = 4,
     InLevel = 5)

namespace Grindle::Assets::Scripts::Analytics {
// Least form: nothing is sent.
class Analytics {
 public:
  static void Scene_change(const std::string& /*toScene*/) {}
  static void Ingame_purchase(const std::string& /*item*/, int /*count*/, IngamePurchaseType, Model::CurrencyType,
                              int /*price*/) {}
};
}  // namespace Grindle::Assets::Scripts::Analytics
