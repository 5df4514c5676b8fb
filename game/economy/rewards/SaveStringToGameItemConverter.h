#pragma once
#include <string>
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/ShopPanelDataType.h"

// The five numbers under which a reward is saved: "11:0:999:500:0" is 500 gold.
struct SaveStringToGameItemConverter {
  ShopPanelDataType ItemType = ShopPanelDataType::None;
  int ItemInnerType = 0;
  CharacterBodyRegion ClothesRegion = CharacterBodyRegion::FullSet;
  int ItemCount = 0;
  int ItemUpgrade = 0;

  std::string ToString() const;
  // Throws std::invalid_argument when one of the five is missing or no number.
  static SaveStringToGameItemConverter FromString(const std::string& text);
};
