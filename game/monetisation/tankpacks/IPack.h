#pragma once
#include <optional>

#include "game/core/values/OptionalField.h"
#include "game/monetisation/offers/SpecialPackIAPData.h"

class SceneObject;

namespace Logic::IAP::TankPacks {

struct Discount {
  float DiscountAmount = 0;  // the share of the full price that is taken off
  std::string DiscountPrice;
};

// What the window of packs shows and sells. Its texts are keys.
class IPack {
 public:
  using ItemList = std::vector<SpecialPackIAPData::SpecialPackIAPItem>;

  virtual ~IPack() = default;
  virtual ::PurchaseType PurchaseType() const = 0;
  virtual Ref<Sprite> IconMain() const = 0;
  virtual OptionalField<Ref<SceneObject>> MainIconPresenter() const = 0;  // a template, shown in place of IconMain
  virtual Ref<Sprite> IconSmall() const = 0;
  virtual std::string Title() const = 0;
  virtual std::string Description() const = 0;
  virtual std::string InitialPrice() const = 0;
  virtual std::optional<TankPacks::Discount> Discount() const = 0;
  virtual const ItemList& Items() const = 0;  // empty for a single product
};

}  // namespace Logic::IAP::TankPacks
