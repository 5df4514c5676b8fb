/*
 * Turns the equipping or buying of a theme or a single item into one analytics event, handed
 * straight to GameMessages. No state is kept between calls. Theme events carry the theme under
 * item_name, while item events put the item there and its theme under theme_name.
 */
#pragma once
#include "game/monetisation/GameMessages.h"

namespace Logic::Additional::Modules::AnalyticAdditional {

// What the player does with his decorations.
class DecorationAnalytics {
 public:
  static void DecorationThemeEquipped(const std::string& themeName) {
    GameMessages::SendAnalyticsEvent("Decorations_ThemeEquipped", {{"item_name", themeName}});
  }
  static void DecorationThemePurchased(const std::string& themeName) {
    GameMessages::SendAnalyticsEvent("Decorations_ThemePurchased", {{"item_name", themeName}});
  }
  static void DecorationItemEquipped(const std::string& itemName, const std::string& themeName) {
    GameMessages::SendAnalyticsEvent("Decorations_ItemEquipped", {{"item_name", itemName}, {"theme_name", themeName}});
  }
  static void DecorationItemPurchased(const std::string& itemName, const std::string& themeName) {
    GameMessages::SendAnalyticsEvent("Decorations_ItemPurchased", {{"item_name", itemName}, {"theme_name", themeName}});
  }
};

}  // namespace Logic::Additional::Modules::AnalyticAdditional
