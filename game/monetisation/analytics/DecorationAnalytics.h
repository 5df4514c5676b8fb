#pragma once
#include <string>

namespace Logic::Additional::Modules::AnalyticAdditional {

// Least form: the hooks of purchases, which send nothing.
class DecorationAnalytics {
 public:
  static void DecorationThemePurchased(const std::string& /*themeName*/) {}
  static void DecorationItemPurchased(const std::string& /*itemName*/, const std::string& /*themeName*/) {}
};

}  // namespace Logic::Additional::Modules::AnalyticAdditional
