#pragma once
#include "game/economy/achievements/UIAchievementsSlot.h"
#include "runtime/canvas/RectTransform.h"

namespace UICanvas::Window {
struct DoubleItemAchievementData {
  Ref<AchievementData> firstSlotData, secondSlotData;  // the last row may have no second
};

// One row of the list of achievements.
class UIAchievementsDoubleItem : public Component {
 public:
  Ref<UIAchievementsSlot> firstSlot, secondSlot;
  float topPadding = 85;  // the first row begins below the window's bar
  FIELDS(UIAchievementsDoubleItem, Component, firstSlot, secondSlot, topPadding)

  void Show(Ref<UIAchievementsWindow> controller, const DoubleItemAchievementData& row, bool isFirst) {
    firstSlot->SetData(controller, row.firstSlotData);
    secondSlot->SetData(controller, row.secondSlotData);
    RectTransform& rect = RectTransform::Of(transform);
    if (isFirst) rect.SetSize(Axis::Down, rect.Height() + topPadding);
  }
};
}  // namespace UICanvas::Window
