#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/data/customization/DecorationData.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/level/GameSeason.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "runtime/math/Vector.h"

// A place in a theme, and the templates that stand there while it holds no item.
struct DecorationThemeSlotData {
  DecorationThemeSlot slot = DecorationThemeSlot::None;
  std::string defaultItem, defaultItemHighlight;
  RECORD(slot, defaultItem, defaultItemHighlight)
};

// A whole background of the menu and the shop.
class DecorationThemeData : public Asset {
 public:
  DecorationTheme theme = DecorationTheme::None;
  bool isPremiumTheme = false;  // the seasons don't replace it
  std::vector<DecorationThemeSlotData> slots;
  std::vector<Ref<DecorationData>> possibleItems;
  std::vector<DecorationThemeSlotData> extraSlots;  // these only ever show their default
  Vector3 shopSceneOffset, mainSceneOffset;
  int unlockLevel = 0;          // counted from 1; 0 is none
  bool canBePurchased = false;  // any other is free
  int itemJewelPrice = 0;
  TemplateIn<""> themePrefab;
  std::string shopSpriteName, itemSpriteName;
  TextKey itemNameKey, itemDescriptionKey, tipDescriptionKey;
  bool matchSeason = false;  // it comes by itself once its level is won
  GameSeason targetSeason = GameSeason::Summer;
  bool isLoadedInBundle = false;
  AssetBundleType targetBundle = AssetBundleType::NONE;
  bool isOpenedInPass = false;
  int targetPassEvent = 0;
  bool forceOpenInEvent = false;
  Ref<Logic::Global::GameEvents::GameEventModel> targetEvent;
  FIELDS(DecorationThemeData, Asset, theme, isPremiumTheme, slots, possibleItems, extraSlots, shopSceneOffset,
         mainSceneOffset, unlockLevel, canBePurchased, itemJewelPrice, themePrefab, shopSpriteName, itemSpriteName,
         itemNameKey, itemDescriptionKey, tipDescriptionKey, matchSeason, targetSeason, isLoadedInBundle, targetBundle,
         isOpenedInPass, targetPassEvent, forceOpenInEvent, targetEvent)

  int SlotCount() const { return static_cast<int>(slots.size()); }
  int ExtraSlotCount() const { return static_cast<int>(extraSlots.size()); }
  const std::vector<Ref<DecorationData>>& Items() const { return possibleItems; }
  int ItemCount() const { return static_cast<int>(possibleItems.size()); }
  Vector3 Offset() const { return IsActiveScene(SceneIndex::ShopScene) ? shopSceneOffset : mainSceneOffset; }
};
