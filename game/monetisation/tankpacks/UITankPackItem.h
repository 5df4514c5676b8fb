#pragma once
#include "game/monetisation/offers/SpecialPackIAPData.h"
#include "runtime/object/Component.h"

class Image;
class Text;

namespace Logic::IAP::TankPacks::UI {

// One good of a pack, as a term of the sum that ends in the price.
class UITankPackItem : public Component {
 public:
  Ref<Image> icon;
  Ref<Text> countLabel, upgradeLabel, plusLabel;
  FIELDS(UITankPackItem, Component, icon, countLabel, upgradeLabel, plusLabel)

  // Without an item the cell stays empty.
  void Initialize(const SpecialPackIAPData::SpecialPackIAPItem* item, bool isLastItem);

 private:
  void ShowIcon(const SpecialPackIAPData::SpecialPackIAPItem& item);
};

}  // namespace Logic::IAP::TankPacks::UI
