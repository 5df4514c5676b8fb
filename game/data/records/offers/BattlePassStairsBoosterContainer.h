/*
 * Lists the boosters on sale with picture, price and duration, and gives access to them by
 * position. A position is not a BattlePassStairsBoosterType, so finding a type means comparing
 * boosterType.
 */
#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/data/records/offers/GameTimer.h"
#include "runtime/graphics/Sprite.h"

ENUM(BattlePassStairsBoosterType, None = 0, SmallBooster = 1, BigBooster = 2)

struct BattlePassStairsBooster {
  BattlePassStairsBoosterType boosterType = BattlePassStairsBoosterType::None;
  Ref<Sprite> itemSprite;
  Model::CurrencyType itemPurchaseCurrency = Model::CurrencyType::None;
  int itemPurchaseCost = 0;
  // Zero until the content sets it, as a default GameTimer is empty.
  GameTimer itemDuration;
  RECORD(boosterType, itemSprite, itemPurchaseCurrency, itemPurchaseCost, itemDuration)
};

// The boosters that the stairs of the battle pass sell.
class BattlePassStairsBoosterContainer : public Asset {
 public:
  std::vector<BattlePassStairsBooster> boosters;
  FIELDS(BattlePassStairsBoosterContainer, Asset, boosters)

  int Count() const { return static_cast<int>(boosters.size()); }
  // Valid from 0 to Count() - 1. at() throws for the rest, including negative numbers, which the
  // cast turns into huge ones.
  const BattlePassStairsBooster& operator[](int i) const { return boosters.at(static_cast<size_t>(i)); }
};
