/*
 * Fills a list cell with icon, count and lock, and fades its glow on selection. DeactivateCell
 * clears that state so the cell can be set up again.
 */
#include "game/shop/widgets/ShopPanelScrollCell.h"

#include "game/data/progress/DataManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/time/Time.h"

void ShopPanelScrollCell::SetupCellData(Ref<Sprite> icon, int itemCount, int opensAtLevel) {
  if (!icon) return;
  mainIcon->sprite = icon;
  // Must be known before SetCellItemCount, which hides the count of a locked cell.
  isLocked = opensAtLevel != -1 && Logic::Global::DataManager::instance->GetLevelStatistics(opensAtLevel) == 0;
  SetCellItemCount(itemCount);
  object.SetActive(true);
  if (opensAtLevel != -1) ShowCount(!isLocked);
  if (!lockImage) return;
  lockImage->object.SetActive(isLocked);
  // The index counts from 0, so index 4 is shown as 5.
  if (Ref<Text> level = lockImage->object.GetBelow<Text>(); level && isLocked)
    level->text = std::to_string(opensAtLevel + 1);
}

void ShopPanelScrollCell::SetCellItemCount(int itemCount) {
  if (isLocked) return ShowCount(false);
  if (!count) return;
  count->style.size = 130;
  // Anything below -2 leaves the text as it was; -2 gives the endless sign, -1 hides the count and
  // 0 shows as 0.
  if (itemCount < endless) return;
  count->text = itemCount == endless ? "∞" : itemCount == noCount ? "" : std::to_string(itemCount);
  ShowCount(itemCount != noCount);
}

void ShopPanelScrollCell::ShowCount(bool shown) {
  if (count) count->object.SetActive(shown);
}

void ShopPanelScrollCell::Select(bool selected) {
  // Selecting a selected cell again must not restart the fade.
  if (std::exchange(isSelected, selected) == selected) return;
  colorSwitch.Stop();
  // An interrupted fade would otherwise leave a colour in between as the start.
  bloomImage->color = selected ? unselectedColor : selectedColor;
  colorSwitch = StartRoutine(SwitchColor(selected ? selectedColor : unselectedColor));
}

Routine ShopPanelScrollCell::SwitchColor(Color target) {
  for (float share = 0; share < 1; share += 10 * Time::frame) {
    // Blends from the colour already reached, so it closes in faster than an even fade.
    bloomImage->color = Lerp(bloomImage->color, target, share);
    co_await NextFrame();
  }
  bloomImage->color = target;
}

void ShopPanelScrollCell::DeactivateCell() {
  colorSwitch.Stop();
  isSelected = isLocked = false;
  mainIcon->sprite = nullptr;
  bloomImage->color = unselectedColor;
  ShowCount(false);
  object.SetActive(false);
}
