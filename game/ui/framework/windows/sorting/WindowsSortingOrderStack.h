#pragma once
#include <vector>

#include "game/ui/framework/windows/sorting/ISortingOrderRange.h"
#include "runtime/object/Ref.h"

namespace UIWindowManager {

// The windows and effects that are shown, the topmost last, so that the next one knows what it has to be drawn above.
class WindowsSortingOrderStack {
 public:
  using Item = Ref<ISortingOrderRange>;

  Item Topmost();
  void Push(Item item) { stack.push_back(item); }
  bool PushUnique(Item item);
  void InsertAfter(Item item, Item afterItem);  // on top when that one isn't there
  bool Remove(Item item);
  int RemoveInvalideItems() { return static_cast<int>(std::erase(stack, nullptr)); }
  void Clear() { stack.clear(); }

 private:
  std::vector<Item> stack;
};

}  // namespace UIWindowManager
