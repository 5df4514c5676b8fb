#pragma once
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "game/ui/framework/windows/sorting/WindowsSortingOrderStack.h"

namespace GameTutorial {

// How far above the topmost window each thing of a tutorial is drawn.
enum class TutorialLayer { DarkPanel = 97, Target = 98, Pointer = 99 };

inline int SortingOrderOf(TutorialLayer layer) {
  Ref<ISortingOrderRange> topmost = WindowManager::Utility::SortingStack().Topmost();
  return (topmost ? topmost->SortingOrder().UpperSortingOrder() : 0) + static_cast<int>(layer);
}

}  // namespace GameTutorial
