#pragma once
#include "game/data/customization/DecorationTheme.h"
#include "runtime/object/SceneObject.h"

class DecorationModule;

namespace Decoration {

// One place of a theme: it shows its plain thing or the bought one, and the glow of either.
class BackgroundDecorationItem : public Component {
 public:
  DecorationThemeSlot slot = DecorationThemeSlot::None;
  FIELDS(BackgroundDecorationItem, Component, slot)

  void PrepareDecoration(DecorationTheme ofTheme, Ref<DecorationModule> inventory);
  void SpawnEquippedItem();
  void ActivateDefaultItem();
  void ActivateUpgradedItem(DecorationItemId itemId);
  void ActivateUpgradedItemHighlight(DecorationItemId itemId);
  void ActivateDefaultItemHighlight(DecorationItemId);
  void DisableUpgradeGlow();
  void DisableDefaultGlow();
  void DisableGlow();
  // A preview turns the choice around: what was selected gives way to the plain thing.
  void PreviewItem(DecorationItemId itemId, bool isSelected);
  void EnableHighlight(DecorationItemId itemId, bool isSelected);
  void ClearPreview();
  void ClearPreview(DecorationItemId itemId);
  void SpawnExtraItem();
  void HideAllItems();

 private:
  void Show(Ref<SceneObject>& thing, const std::string& path);
  static void Hide(Ref<SceneObject> thing);

  DecorationTheme theme = DecorationTheme::None;
  Ref<DecorationModule> module;
  Ref<SceneObject> defaultItem, upgradedItem, upgradeItemGlow, defaultItemGlow;
  DecorationItemId upgradeItemId = DecorationItemId::None;
};

}  // namespace Decoration
