/*
 * Draws one prize per item, in item order, so result i belongs to item i. It tries random
 * candidates against the caller's test and always ends with some prize, even for an empty item.
 */
#pragma once
#include "game/monetisation/GameMessages.h"
#include "runtime/math/Random.h"
#include "runtime/text/Format.h"

// One of the `subItems` of each item: one that `fits(item, candidate)` if chance finds it, else the first.
template <class Item, class Prize, class Fits>
std::vector<Prize> DrawPrizes(const std::vector<Item>& items, int lastLevel, Random& chance, const Prize& forEmptyItem,
                              Fits fits) {
  // Caps the retries, so an item in which nothing fits can't loop forever.
  constexpr int mostDraws = 50;
  auto draw = [&](const Item& item, int index) -> const Prize& {
    if (item.subItems.empty()) {
      GameMessages::Warn(Format("No prize pool for {0} item", index));
      return forEmptyItem;
    }
    for (int draws = 0; draws < mostDraws; draws++) {
      const Prize& candidate = item.subItems[chance.Range(0, static_cast<int>(item.subItems.size()))];
      // Each rejected candidate has already used up a number from chance, so changing one item's
      // prizes or bounds can shift the draws of all later items.
      if (fits(item, candidate)) return candidate;
    }
    GameMessages::Warn(Format("Cannot set daily data for {0} item (Level {1})", index, lastLevel));
    // This prize is returned even though it may fail the test.
    return item.subItems[0];
  };
  std::vector<Prize> prizes;
  for (int i = 0; i < std::ssize(items); i++) prizes.push_back(draw(items[i], i));
  return prizes;
}
