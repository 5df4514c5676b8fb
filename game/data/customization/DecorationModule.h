#pragma once
#include "game/data/customization/ACustomizationModule.h"
#include "game/data/customization/CustomizationContainer.h"
#include "game/data/customization/DecorationThemeData.h"
#include "runtime/object/Event.h"

class Sprite;

// The themes and items that dress the menu and the shop, and the rules of owning and placing them. What has no data or
// no saved entry gives false, None or an empty text, and can't be changed.
class DecorationModule : public ACustomizationModule {
 public:
  static inline Event<> themeChanged;

  std::string uiSprites;  // the drawing that holds the icons
  std::vector<Ref<DecorationThemeData>> decorationThemes;
  std::vector<Ref<DecorationData>> decorationItems;
  FIELDS(DecorationModule, ACustomizationModule, uiSprites, decorationThemes, decorationItems)

  ::CustomizationType CustomizationType() const override { return ::CustomizationType::Decorations; }
  Routine Activate(CustomizationContainer* container) override;
  CustomizationDecorationContainer* SaveContainer() const { return saveContainer.get(); }
  void OverrideData(std::optional<DecorationContainer> container);  // restores a saved game

  // The data
  int ThemeCount() const { return static_cast<int>(decorationThemes.size()); }
  Ref<DecorationThemeData> Item(int i) const { return decorationThemes.at(i); }
  Ref<DecorationThemeData> Item(DecorationTheme theme) const;
  Ref<DecorationData> FindDecorationData(DecorationItemId itemId) const;
  Ref<DecorationData> FindDecorationData(DecorationTheme theme, DecorationThemeSlot slot,
                                         DecorationItemId itemId) const;
  bool CanBePurchased(DecorationTheme theme) const;
  std::string GetThemePrefab(DecorationTheme theme) const;
  Vector3 GetThemeOffset(DecorationTheme theme) const;
  std::string GetDefaultItem(DecorationTheme theme, DecorationThemeSlot slot) const;
  std::string GetDefaultExtraItem(DecorationTheme theme, DecorationThemeSlot slot) const;
  std::string GetDefaultItemGlow(DecorationTheme theme, DecorationThemeSlot slot) const;
  std::string GetUpgradedItem(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId) const;
  std::string GetUpgradedItemGlow(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId) const;
  Ref<Sprite> GetThemeSprite(DecorationTheme theme) const;
  Ref<Sprite> GetThemeShopSprite(DecorationTheme theme) const;
  Ref<Sprite> GetItemSprite(DecorationItemId itemId) const;
  std::string GetThemeName(DecorationTheme theme) const;
  std::string GetItemName(DecorationItemId itemId) const;

  // What the player has
  DecorationTheme EquippedTheme() const;
  bool IsThemePurchased(DecorationTheme theme) const;
  bool IsItemPurchased(DecorationItemId itemId) const;
  bool IsThemeLockedByLevel(DecorationTheme theme) const;
  // Neither an event nor a pass opens a theme.
  bool IsThemeUnlockedInEvent(DecorationTheme) const { return false; }
  bool CheckDependenciesPassed() const { return false; }
  bool IsItemEquipped(DecorationTheme theme, DecorationItemId itemId) const;
  DecorationItemId GetEquippedItem(DecorationTheme theme, DecorationThemeSlot slot) const;
  bool IsAllSlotsEquipped(DecorationTheme theme) const;
  std::optional<DateTime> GetThemeOpenDate(DecorationTheme theme) const;

  // These three don't save: call SaveDecorations after them.
  void EquipTheme(DecorationTheme theme);
  void EquipItem(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId);
  void ClearAllEquips(DecorationTheme theme);
  void SaveDecorations() { saveContainer->SaveItem(true); }

  // For jewels, and equipped at once. False when it is owned already, or the jewels are too few.
  bool PurchaseTheme(Ref<DecorationThemeData> themeData);
  bool PurchaseItem(Ref<DecorationData> data);
  void PrizeTheme(DecorationTheme theme);
  void PrizeItem(DecorationItemId itemId);

 private:
  template <class Key>
  auto* Entry(Key key) const {
    return saveContainer ? saveContainer->Item().TryGet(key) : nullptr;
  }
  bool IsUnpaid(DecorationTheme theme) const { return CanBePurchased(theme) && !IsThemePurchased(theme); }
  template <class Key>
  bool Buy(Key key, int price);
  void SaveWithItsPrice();
  void RecheckSave(bool forceSave);
  bool CompleteEntry(const DecorationThemeData& data);  // true when that has changed it
  void OnLevelCompleted(int levelIndex, bool firstComplete);

  std::shared_ptr<CustomizationDecorationContainer> saveContainer;
};
