#pragma once
#include <string>

enum class ShopPanelDataType : int;

// The moments of the wheel that could be reported. None is.
class FortuneWheelAnalytics {
 public:
  static void FreeWheelSpin() {}
  static void GoldWheelSpin(int /*spinPrice*/) {}
  static void JewelWheelSpin(int /*spinPrice*/) {}
  static void AdWheelSpin() {}
  static void WheelSpinReward(ShopPanelDataType, int /*multiplier*/, const std::string& /*slotName*/,
                              int /*resultCount*/) {}
  static void WheelSpinJackpotReward(int /*multiplier*/) {}
  static void PremiumButtonClick() {}
  static void PremiumPurchase() {}
  static void WheelRewardSelectWindowResult(ShopPanelDataType, const std::string& /*slotName*/, bool /*accepted*/) {}
};
