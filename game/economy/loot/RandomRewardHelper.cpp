/*
 * Draws reward categories by chance, one at a time and without repeating an entry. The draws work
 * on their own copy of the chances, so removing a drawn entry leaves the holder as it was.
 */
#include "game/economy/loot/RandomRewardHelper.h"

#include <algorithm>

// Chances 3, 1 and 0 give the first two in either order, then None, then an empty result. Without
// the 0 the empty result follows directly.
std::optional<RandomRewardCategoryType> RandomRewardHelper::CategoryDraws::Next() {
  if (left.empty()) return {};
  int place = DrawPlace(left, &RandomRewardCategoryChance::dropChance);
  if (place < 0) {
    left.clear();
    return Category::None;
  }
  Category drawn = left[place].rewardCategory;
  left.erase(left.begin() + place);
  return drawn;
}

bool RandomRewardHelper::Is(Category type, const std::vector<Category>& array) {
  return std::ranges::find(array, type) != array.end();
}

RandomRewardHelper::CategoryDraws RandomRewardHelper::GetRandomCategoriesEnumerable(
    const IRewardCategoryChanceHolder& holder) {
  std::vector<RandomRewardCategoryChance> chances;
  std::ranges::copy(AsEnumerable(holder), std::back_inserter(chances));
  return CategoryDraws(std::move(chances));
}

RandomRewardCategoryType RandomRewardHelper::GetRandomCategory(const IRewardCategoryChanceHolder& holder) {
  // An empty list and one with only chances of 0 both end as None.
  return GetRandomCategoriesEnumerable(holder).Next().value_or(Category::None);
}
