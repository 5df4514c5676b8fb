/*
 * Passes a decoration choice on to the places of one theme. A preview or highlight reaches the
 * items of the matching slot, while the others lose their glow but keep what they show. OnCreated
 * must give each item its theme and module before OnStart lets ClearPreview ask for the equipped
 * things.
 */
#include "game/level/decorations/BackgroundDecoration.h"

#include "game/data/customization/DecorationModule.h"
#include "game/data/customization/PlayerCustomization.h"
#include "game/level/decorations/BackgroundDecorationItem.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"

namespace Decoration {

void BackgroundDecoration::PreviewItem(DecorationThemeSlot slot, DecorationItemId itemId, bool isSelected) {
  for (const auto& item : items) {
    if (item->slot == slot)
      item->PreviewItem(itemId, isSelected);
    else
      item->DisableGlow();
  }
}

void BackgroundDecoration::EnableHighlight(DecorationThemeSlot slot, DecorationItemId itemId, bool isSelected) {
  for (const auto& item : items) {
    if (item->slot == slot)
      item->EnableHighlight(itemId, isSelected);
    else
      item->DisableGlow();
  }
}

void BackgroundDecoration::ClearPreview() {
  for (const auto& item : items) item->ClearPreview();
  for (const auto& item : extraItems) {
    // Asked again at each full clearing, so the extras follow what is equipped by then.
    if (module->IsAllSlotsEquipped(theme))
      item->SpawnExtraItem();
    else
      item->HideAllItems();
  }
}

void BackgroundDecoration::ClearPreview(DecorationItemId itemId) {
  // An item reacts only if its bought thing has this id; the extras stay as they are.
  for (const auto& item : items) item->ClearPreview(itemId);
}

void BackgroundDecoration::OnCreated() {
  module = PlayerCustomization::GetDecorationModule();
  for (const auto& item : items) item->PrepareDecoration(theme, module);
  for (const auto& item : extraItems) item->PrepareDecoration(theme, module);
}

void BackgroundDecoration::OnStart() {
  ClearPreview();
  // Without a main camera the theme keeps the scale it already has.
  if (!Camera::Main()) return;
  float scale = calculation.Calculate(Camera::Main()->size, Screen::Aspect());
  transform.SetLocalScale({scale, scale, scale});
}

}  // namespace Decoration
