/*
 * Shows an amount as a signed whole number; the ground goes by the unrounded value, so 0.4 reads
 * "0" on positiveValueBg.
 */
#include "game/ui/level/windows/ending/UIGoldStatisticsItem.h"

#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

void UIGoldStatisticsItem::SetValue(float newValue) {
  value = newValue;
  countBg->sprite = value > 0 ? positiveValueBg : value < 0 ? negativeValueBg : defaultValueBg;
  long whole = std::lround(value);
  countLabel->text = (whole > 0 ? "+" : "") + std::to_string(whole);
}
