/*
 * Describes a special pack: the common paid offer data plus a picture, a title key and a list of
 * rewards with optional icon changes. Type, rewards and price are read through virtual getters, so
 * a derived pack can put its own values in their place.
 */
#pragma once
#include "game/core/values/OptionalField.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "game/monetisation/offers/PaidOfferData.h"
#include "runtime/math/Vector.h"

namespace Logic::IAP {

// A bundle of rewards for real money.
class SpecialPackIAPData : public PaidOfferData {
 public:
  struct OverrideIconSettings {
    OptionalField<float> scale;
    OptionalField<Vector2> pivot;
    RECORD(scale, pivot)
  };
  struct SpecialPackIAPItem {
    GamePrizeRewardItem item;
    OptionalField<Ref<Sprite>> icon;  // in place of the reward's own picture
    OptionalField<OverrideIconSettings> overrideIconSettings;
    RECORD(item, icon, overrideIconSettings)
  };

  // SpecialPackIAPLogic clears the index of its saved run, and checks for outgrown packs, only
  // where this is set.
  bool isStarterPack = false;
  Ref<Sprite> mainImage;
  std::string tittleNameKey;
  std::vector<SpecialPackIAPItem> prizeItems;
  FIELDS(SpecialPackIAPData, PaidOfferData, isStarterPack, mainImage, tittleNameKey, prizeItems)

  virtual int RecommendedItemsCount() const { return 4; }
  virtual ::PurchaseType PurchaseType() const { return purchaseType; }
  virtual const std::vector<SpecialPackIAPItem>& Items() const { return prizeItems; }
  virtual std::string InitialPrice() const { return initialPrice; }

  // Goes through Items(), as Item does, so both follow a derived pack's list.
  int Count() const { return static_cast<int>(Items().size()); }
  // Throws std::out_of_range for an index outside 0 to Count() - 1.
  const SpecialPackIAPItem& Item(int index) const { return Items().at(index); }
  void ValidateItem(bool extended);
};

}  // namespace Logic::IAP
