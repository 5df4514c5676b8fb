/*
 * Declares the offer window, whose opener sets Booster, BuyCount and the callbacks before OnStart
 * draws them.
 */
#pragma once
#include "game/abilities/boosters/catalogue/BoosterData.h"
#include "game/abilities/boosters/windows/ABoostersWindow.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"

namespace Logic::Boosters::UI {

// Asks whether to buy a booster. The buying is its opener's.
class UIBoostersBuyWindow : public ABoostersWindow {
 public:
  Ref<Image> icon;
  Ref<Text> nameLabel, descriptionLabel, priceLabel, buyCountLabel;
  FIELDS(UIBoostersBuyWindow, ABoostersWindow, icon, nameLabel, descriptionLabel, priceLabel, buyCountLabel)

  std::optional<BoosterData> Booster;
  int BuyCount = 3;
  // Asked at each accepted tap and not once at the opening, so the answer may change while the
  // window is up.
  std::function<bool()> CanApply;

  void Present(const BoosterData& data);
  void OnStart() override;

 protected:
  void Apply() override;

 private:
  TapRest sale;
};

}  // namespace Logic::Boosters::UI
