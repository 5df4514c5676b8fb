/*
 * Describes one decoration on sale: where it belongs, what it costs, and the templates, texts and
 * icon that show it.
 */
#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/customization/DecorationTheme.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"

// Something that the player can buy for one slot of one theme.
class DecorationData : public Asset {
 public:
  DecorationTheme targetTheme = DecorationTheme::None;
  DecorationThemeSlot targetSlot = DecorationThemeSlot::None;
  // Joins this asset to its saved DecorationThemeItem. Lookup by id returns the first match, so
  // ids must be unique among the module's items.
  DecorationItemId itemId = DecorationItemId::None;
  TemplateIn<""> decorationPrefab, decorationPrefabHighlight;
  int itemJewelPrice = 0;
  TextKey itemNameKey, itemDescriptionKey, tipDescriptionKey;
  std::string itemIconName;
  FIELDS(DecorationData, Asset, targetTheme, targetSlot, itemId, decorationPrefab, decorationPrefabHighlight,
         itemJewelPrice, itemNameKey, itemDescriptionKey, tipDescriptionKey, itemIconName)
};
