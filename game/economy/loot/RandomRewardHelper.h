#pragma once
#include <functional>
#include <optional>
#include <ranges>
#include "game/economy/loot/RandomRewardCategoryChance.h"
#include "runtime/math/Random.h"

// Draws by weight.
class RandomRewardHelper {
 public:
  using Category = RandomRewardCategoryType;

  // Categories without replacement, each drawn when it is asked for: while (auto category = draws.Next()) …
  class CategoryDraws {
   public:
    explicit CategoryDraws(std::vector<RandomRewardCategoryChance> chances) : left(std::move(chances)) {}
    std::optional<Category> Next();  // None once, when only chances of 0 are left

   private:
    std::vector<RandomRewardCategoryChance> left;
  };

  static bool Is(Category type, const std::vector<Category>& array);
  static auto AsEnumerable(const IRewardCategoryChanceHolder& holder) {
    return std::views::iota(0, holder.Count()) | std::views::transform([&holder](int index) { return holder[index]; });
  }
  static CategoryDraws GetRandomCategoriesEnumerable(const IRewardCategoryChanceHolder& holder);
  static Category GetRandomCategory(const IRewardCategoryChanceHolder& holder);

  // The place of the drawn entry, or -1. With closed ranges an entry also wins the first number of the next one.
  template <class Entry, class Weight>
  static int DrawPlace(const std::vector<Entry>& entries, Weight weight, bool closedRanges = false) {
    int total = 0;
    for (const Entry& entry : entries) total += std::invoke(weight, entry);
    int drawn = total > 0 ? Random::Shared().Range(0, total) : 0;
    for (int place = 0, end = 0; place < std::ssize(entries); place++) {
      end += std::invoke(weight, entries[place]);
      if (drawn < end || (closedRanges && drawn == end)) return place;
    }
    return -1;
  }
};
