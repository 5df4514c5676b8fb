#pragma once
#include "AUTO/WindowManager.h"
#include "AUTO/WindowSortingOrderSetter.h"
#include "AUTO/WindowsSortingOrderStack.h"

namespace GameTutorial {

// How far above the topmost window each thing of a tutorial is drawn.
enum class TutorialLayer { DarkPanel = 97, Target = 98, Pointer = 99 };

inline int SortingOrderOf(TutorialLayer layer) {
  Ref<ISortingOrderRange> topmost = WindowManager::Utility::SortingStack().Topmost();
  return (topmost ? topmost->SortingOrder().UpperSortingOrder() : 0) + static_cast<int>(layer);
}

}  // namespace GameTutorial
