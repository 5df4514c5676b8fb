/*
 * Reports a change of shop type as one analytics event, with the caller's origin sent under
 * item_name.
 */
#pragma once
#include "game/monetisation/GameMessages.h"

namespace Logic::Additional::Modules::AnalyticAdditional {

class ShopAnalytics {
 public:
  static void ShopTypeChanged(const std::string& origin) {
    GameMessages::SendAnalyticsEvent("Shop_ShopTypeChanged", {{"item_name", origin}});
  }
};

}  // namespace Logic::Additional::Modules::AnalyticAdditional
