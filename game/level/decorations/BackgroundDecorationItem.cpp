/*
 * Shows one place of a theme as its plain or its bought thing, with a glow for either. Each object
 * is copied from its template when first shown, and afterwards only switched on and off. Changing
 * the thing hides everything first, glows included, so a glow has to be lit after it.
 * PrepareDecoration must come before all this, since theme and module choose the template.
 */
#include "game/level/decorations/BackgroundDecorationItem.h"

#include "game/data/customization/DecorationModule.h"
#include "runtime/content/Content.h"

namespace Decoration {

void BackgroundDecorationItem::PrepareDecoration(DecorationTheme ofTheme, Ref<DecorationModule> inventory) {
  theme = ofTheme;
  module = inventory;
}

void BackgroundDecorationItem::SpawnEquippedItem() {
  DecorationItemId equipped = module->GetEquippedItem(theme, slot);
  if (equipped == DecorationItemId::None)
    ActivateDefaultItem();
  else
    ActivateUpgradedItem(equipped);
}

void BackgroundDecorationItem::ActivateDefaultItem() {
  HideAllItems();
  Show(defaultItem, module->GetDefaultItem(theme, slot));
}

void BackgroundDecorationItem::ActivateUpgradedItem(DecorationItemId itemId) {
  HideAllItems();
  // Changes only while there is no copy, so the id keeps naming the thing that the copy was made
  // for. ClearPreview(itemId) compares with it.
  if (!upgradedItem) upgradeItemId = itemId;
  Show(upgradedItem, module->GetUpgradedItem(theme, slot, itemId));
}

void BackgroundDecorationItem::ActivateUpgradedItemHighlight(DecorationItemId itemId) {
  Show(upgradeItemGlow, module->GetUpgradedItemGlow(theme, slot, itemId));
}

void BackgroundDecorationItem::ActivateDefaultItemHighlight(DecorationItemId) {
  Show(defaultItemGlow, module->GetDefaultItemGlow(theme, slot));
}

void BackgroundDecorationItem::DisableUpgradeGlow() { Hide(upgradeItemGlow); }

void BackgroundDecorationItem::DisableDefaultGlow() { Hide(defaultItemGlow); }

void BackgroundDecorationItem::DisableGlow() {
  DisableUpgradeGlow();
  DisableDefaultGlow();
}

void BackgroundDecorationItem::PreviewItem(DecorationItemId itemId, bool isSelected) {
  if (itemId == DecorationItemId::None) return;
  if (isSelected)
    ActivateDefaultItem();
  else
    ActivateUpgradedItem(itemId);
  // A selected item now shows the plain thing with the plain glow, an unselected one the bought
  // thing with the upgraded glow.
  EnableHighlight(itemId, !isSelected);
}

void BackgroundDecorationItem::EnableHighlight(DecorationItemId itemId, bool isSelected) {
  if (itemId == DecorationItemId::None) return;
  DisableGlow();
  if (isSelected)
    ActivateUpgradedItemHighlight(itemId);
  else
    ActivateDefaultItemHighlight(itemId);
}

void BackgroundDecorationItem::ClearPreview() { SpawnEquippedItem(); }

void BackgroundDecorationItem::ClearPreview(DecorationItemId itemId) {
  if (itemId == upgradeItemId) SpawnEquippedItem();
}

// An extra item keeps its thing in defaultItem, so HideAllItems covers it too.
void BackgroundDecorationItem::SpawnExtraItem() { Show(defaultItem, module->GetDefaultExtraItem(theme, slot)); }

void BackgroundDecorationItem::HideAllItems() {
  Hide(defaultItem);
  Hide(upgradedItem);
  DisableGlow();
}

void BackgroundDecorationItem::Show(Ref<SceneObject>& thing, const std::string& path) {
  if (thing) return thing->SetActive(true);
  Ref<SceneObject> model = path.empty() ? nullptr : Content::LoadTemplate(path);
  // An empty path or a missing template leaves the field empty, and the next call tries again.
  if (!model) return;
  // Since thing refers to the caller's field, the copy is kept there, and later calls no longer
  // look at the path.
  thing = Copy(model, transform);
  thing->transform.SetLocalScale({1, 1, 1});
  thing->transform.SetLocalPosition({});
}

void BackgroundDecorationItem::Hide(Ref<SceneObject> thing) {
  if (thing) thing->SetActive(false);
}

}  // namespace Decoration
