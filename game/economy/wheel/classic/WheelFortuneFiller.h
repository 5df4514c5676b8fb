#pragma once
#include "game/data/records/rewards/WheelFortuneData.h"
#include "game/meta/progression/WheelFortuneManager.h"

// Draws the prizes of the classic wheel, from what the player has reached and does not own yet.
class WheelFortuneFiller {
 public:
  using Sector = WheelFortunePrizeContainer;

  static const PrizeVariant& ChooseVariant(const WheelFortuneData& data, int counterSpin);

  WheelFortuneFiller(const PrizeVariant& variant, std::vector<Ref<Sprite>> golds, Ref<Sprite> jewel)
      : variant(variant), golds(std::move(golds)), jewel(jewel) {}

  Sector Fill(const WheelFortunePrize& slot);

 private:
  std::optional<Sector> Draw(const WheelFortunePrize& slot);
  Sector FallBack() const;

  const PrizeVariant& variant;
  std::vector<Ref<Sprite>> golds;  // from little to much
  Ref<Sprite> jewel;
  std::string nameFirstProjectile;
};
