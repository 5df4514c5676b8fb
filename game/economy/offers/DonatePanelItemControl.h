#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/Component.h"

ENUM(DonatePanelType, JewelPropose, GoldPropose, AdGoldPropose, PrizeGoldPropose, NoAdsPropose, DoubleRewardPropose,
     SpecialItemsProposes, PacksPropose)

// Least form: knows which row of the currency shop it serves.
class DonatePanelItemControl : public Component {
 public:
  DonatePanelType panelType = DonatePanelType::JewelPropose;
  FIELDS(DonatePanelItemControl, Component, panelType)
};
