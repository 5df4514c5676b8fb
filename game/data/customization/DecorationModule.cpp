/*
 * Joins the fixed data of themes and items with the player's saved entries, and applies the rules
 * of owning, buying and equipping them. Activate has to run first, because it fetches the save
 * container and fills in missing entries. After that, queries look in the data through Item and
 * FindDecorationData, and in the save through Entry. Changes are made to the container in memory
 * and then written, either after a pause by SaveDecorations or at once by SaveWithItsPrice.
 */
#include "game/data/customization/DecorationModule.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/SpriteSheet.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/monetisation/analytics/features/DecorationAnalytics.h"
#include "runtime/graphics/Sprite.h"

namespace {
using Logic::Additional::Modules::AnalyticAdditional::DecorationAnalytics;

// Reads a field through a reference that may be null, giving the type's default instead. This is
// how the getters below answer for an unknown theme: false, 0 or an empty list.
template <class Record, class Value>
Value ValueOf(Ref<Record> record, Value Record::*field) {
  return record ? (*record).*field : Value();
}

// Returns a copy, because the fallback for a missing slot is a temporary that a reference would
// outlive.
DecorationThemeSlotData SlotAmong(const std::vector<DecorationThemeSlotData>& slots, DecorationThemeSlot slot) {
  auto found = std::ranges::find(slots, slot, &DecorationThemeSlotData::slot);
  return found == slots.end() ? DecorationThemeSlotData() : *found;
}
}  // namespace

Routine DecorationModule::Activate(CustomizationContainer* container) {
  saveContainer = container->Decorations();
  // Needs the container that was just fetched, and completes the save before level events can
  // change it.
  RecheckSave(false);
  co_await NextFrame();
  EventManager::levelCompleted.Add(this, &DecorationModule::OnLevelCompleted);
}

void DecorationModule::OverrideData(std::optional<DecorationContainer> container) {
  // No value means starting from an empty save. This schedules a write in 2 s, but
  // RecheckSave(true) replaces it with one at the next update, after the entries are completed.
  saveContainer->OverrideSave(std::move(container));
  RecheckSave(true);
  EventManager::TriggerEvent(GameEventType::ON_DECORATION_BACKGROUND_UPDATE_IN_MAINMENU);
}

// Gives all data its entry, and takes down what is shown without being owned.
void DecorationModule::RecheckSave(bool forceSave) {
  bool mustSave = forceSave;
  for (Ref<DecorationData> item : decorationItems) {
    // Asked before AddItem, which would create the entry and hide that it was missing.
    mustSave |= !Entry(item->itemId);
    saveContainer->Item().AddItem(item->itemId);
  }
  // The |= always evaluates its right side, so every theme is completed even when a save is
  // already due. A short-circuiting || would skip the rest.
  for (Ref<DecorationThemeData> theme : decorationThemes) mustSave |= CompleteEntry(*theme);
  // Comes after the loops because EquipTheme refuses a theme without a saved entry, and Summer may
  // only just have received its own.
  if (IsUnpaid(EquippedTheme())) {
    EquipTheme(DecorationTheme::Summer);
    mustSave = true;
  }
  if (mustSave) saveContainer->SaveItem(false);
}

bool DecorationModule::CompleteEntry(const DecorationThemeData& data) {
  // Checked before AddDecoration makes the entry exist.
  bool changed = !Entry(data.theme);
  DecorationThemeContainer& theme = saveContainer->Item().AddDecoration(data.theme);
  for (const DecorationThemeSlotData& place : data.slots) {
    changed |= !theme.Contains(place.slot);
    // Refers into the theme's slot list, so it is taken anew on each pass: the next AddSlot may
    // move the entries. If the slot holds VillageHarbor and that item isn't purchased, it goes
    // back to None and the save counts as changed.
    DecorationItemId& placed = theme.AddSlot(place.slot).equippedId;
    if (placed == DecorationItemId::None || IsItemPurchased(placed)) continue;
    placed = DecorationItemId::None;
    changed = true;
  }
  return changed;
}

// The background follows the latest season that the player has reached.
void DecorationModule::OnLevelCompleted(int, bool) {
  if (ValueOf(Item(EquippedTheme()), &DecorationThemeData::isPremiumTheme)) return;
  Ref<DecorationThemeData> latest;
  // Keeps the unlocked season theme with the highest unlockLevel. With levels 10, 30 and 50, of
  // which only the last is locked, it ends on 30. While nothing is chosen the level to beat is 0,
  // so a theme with unlockLevel 0 is never picked, and on a tie the earlier one stays.
  for (Ref<DecorationThemeData> data : decorationThemes)
    if (data->matchSeason && data->unlockLevel > ValueOf(latest, &DecorationThemeData::unlockLevel) &&
        !IsThemeLockedByLevel(data->theme))
      latest = data;
  if (!latest || latest->theme == EquippedTheme()) return;
  // Set directly rather than through EquipTheme, so themeChanged isn't raised here.
  saveContainer->Item().SetEquippedTheme(latest->theme);
  SaveDecorations();
}

Ref<DecorationThemeData> DecorationModule::Item(DecorationTheme theme) const {
  for (Ref<DecorationThemeData> data : decorationThemes)
    if (data->theme == theme) return data;
  return nullptr;
}

Ref<DecorationData> DecorationModule::FindDecorationData(DecorationItemId itemId) const {
  for (Ref<DecorationData> data : decorationItems)
    if (data->itemId == itemId) return data;
  return nullptr;
}

Ref<DecorationData> DecorationModule::FindDecorationData(DecorationTheme theme, DecorationThemeSlot slot,
                                                         DecorationItemId itemId) const {
  // All three must match: an item asked for in another slot gives null, and so an empty template
  // name in GetUpgradedItem.
  for (Ref<DecorationData> data : decorationItems)
    if (data->targetTheme == theme && data->targetSlot == slot && data->itemId == itemId) return data;
  return nullptr;
}

bool DecorationModule::CanBePurchased(DecorationTheme theme) const {
  return ValueOf(Item(theme), &DecorationThemeData::canBePurchased);
}

std::string DecorationModule::GetThemePrefab(DecorationTheme theme) const {
  return ValueOf(Item(theme), &DecorationThemeData::themePrefab);
}

Vector3 DecorationModule::GetThemeOffset(DecorationTheme theme) const {
  // The offset depends on the active scene, so a result shouldn't be kept across a scene change.
  return Item(theme) ? Item(theme)->Offset() : Vector3();
}

std::string DecorationModule::GetDefaultItem(DecorationTheme theme, DecorationThemeSlot slot) const {
  return SlotAmong(ValueOf(Item(theme), &DecorationThemeData::slots), slot).defaultItem;
}

std::string DecorationModule::GetDefaultExtraItem(DecorationTheme theme, DecorationThemeSlot slot) const {
  return SlotAmong(ValueOf(Item(theme), &DecorationThemeData::extraSlots), slot).defaultItem;
}

std::string DecorationModule::GetDefaultItemGlow(DecorationTheme theme, DecorationThemeSlot slot) const {
  return SlotAmong(ValueOf(Item(theme), &DecorationThemeData::slots), slot).defaultItemHighlight;
}

std::string DecorationModule::GetUpgradedItem(DecorationTheme theme, DecorationThemeSlot slot,
                                              DecorationItemId itemId) const {
  return ValueOf(FindDecorationData(theme, slot, itemId), &DecorationData::decorationPrefab);
}

std::string DecorationModule::GetUpgradedItemGlow(DecorationTheme theme, DecorationThemeSlot slot,
                                                  DecorationItemId itemId) const {
  return ValueOf(FindDecorationData(theme, slot, itemId), &DecorationData::decorationPrefabHighlight);
}

Ref<Sprite> DecorationModule::GetThemeSprite(DecorationTheme theme) const {
  return SpriteSheet(uiSprites).GetSprite(ValueOf(Item(theme), &DecorationThemeData::itemSpriteName));
}

Ref<Sprite> DecorationModule::GetThemeShopSprite(DecorationTheme theme) const {
  return SpriteSheet(uiSprites).GetSprite(ValueOf(Item(theme), &DecorationThemeData::shopSpriteName));
}

Ref<Sprite> DecorationModule::GetItemSprite(DecorationItemId itemId) const {
  return SpriteSheet(uiSprites).GetSprite(ValueOf(FindDecorationData(itemId), &DecorationData::itemIconName));
}

std::string DecorationModule::GetThemeName(DecorationTheme theme) const {
  return ValueOf(Item(theme), &DecorationThemeData::itemNameKey);
}

std::string DecorationModule::GetItemName(DecorationItemId itemId) const {
  return ValueOf(FindDecorationData(itemId), &DecorationData::itemNameKey);
}

DecorationTheme DecorationModule::EquippedTheme() const {
  // Summer also answers for the time before Activate.
  return saveContainer ? saveContainer->Item().EquippedTheme() : DecorationTheme::Summer;
}

bool DecorationModule::IsThemePurchased(DecorationTheme theme) const {
  return Entry(theme) && Entry(theme)->IsPurchased();
}

bool DecorationModule::IsItemPurchased(DecorationItemId itemId) const {
  return Entry(itemId) && Entry(itemId)->IsPurchased();
}

bool DecorationModule::IsThemeLockedByLevel(DecorationTheme theme) const {
  Ref<DecorationThemeData> data = Item(theme);
  if (!data) return true;
  // Levels count from 1 but the statistics from 0: unlockLevel 5 asks for index 4 and stays locked
  // while that value is below 1. With 0 the statistics aren't asked.
  return data->unlockLevel != 0 && Logic::Global::DataManager::instance->GetLevelStatistics(data->unlockLevel - 1) < 1;
}

bool DecorationModule::IsItemEquipped(DecorationTheme theme, DecorationItemId itemId) const {
  return Entry(theme) && Entry(theme)->IsEquipped(itemId);
}

DecorationItemId DecorationModule::GetEquippedItem(DecorationTheme theme, DecorationThemeSlot slot) const {
  return Entry(theme) ? Entry(theme)->GetEquipped(slot) : DecorationItemId::None;
}

bool DecorationModule::IsAllSlotsEquipped(DecorationTheme theme) const {
  return Entry(theme) && Entry(theme)->IsAllEquipped();
}

std::optional<DateTime> DecorationModule::GetThemeOpenDate(DecorationTheme theme) const {
  return Entry(theme) ? Entry(theme)->ActivationDate() : std::nullopt;
}

void DecorationModule::EquipTheme(DecorationTheme theme) {
  // Equipping the current theme again does nothing, so listeners of themeChanged hear only real
  // changes. A theme for sale must be marked as purchased before this call.
  if (theme == EquippedTheme() || !Item(theme) || !Entry(theme) || IsUnpaid(theme)) return;
  saveContainer->Item().SetEquippedTheme(theme);
  themeChanged();
}

void DecorationModule::EquipItem(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId) {
  // Checks ownership, but not that the item belongs to this theme and slot; the caller passes a
  // matching set.
  if (IsItemPurchased(itemId) && Entry(theme)) Entry(theme)->EquipItem(slot, itemId);
}

void DecorationModule::ClearAllEquips(DecorationTheme theme) {
  if (Entry(theme)) Entry(theme)->ClearAllEquips();
}

// The key's type decides whether Entry finds a theme or an item, so both purchases share these
// steps. Every check comes before the jewels are taken, so a false return has changed nothing.
// Success changes only the entry and the purse; equipping and saving are left to the caller.
template <class Key>
bool DecorationModule::Buy(Key key, int price) {
  if (!Entry(key) || Entry(key)->IsPurchased()) return false;
  Ref<GameCurrencyManager> purse = GameCurrencyManager::instance;
  if (!purse || !purse->CheckCurrency(Model::CurrencyType::Jewel, price)) return false;
  purse->SubtractCurrency(Model::CurrencyType::Jewel, price);
  Entry(key)->SetPurchased();
  return true;
}

// The file's digest and the jewels reach the disk in one transaction.
void DecorationModule::SaveWithItsPrice() {
  // Marks the data as unsaved and starts the 2 s pause; WritePending then cancels the pause and
  // writes immediately. Without this call first, WritePending could find nothing to write.
  SaveDecorations();
  saveContainer->WritePending();
}

bool DecorationModule::PurchaseTheme(Ref<DecorationThemeData> themeData) {
  if (!Buy(themeData->theme, themeData->itemJewelPrice)) return false;
  // Works only after Buy, since EquipTheme turns down an unpaid theme. It also precedes the save,
  // so that one write holds both the ownership and the new background.
  EquipTheme(themeData->theme);
  SaveWithItsPrice();
  DecorationAnalytics::DecorationThemePurchased(ToText(themeData->theme));
  return true;
}

bool DecorationModule::PurchaseItem(Ref<DecorationData> data) {
  if (!Buy(data->itemId, data->itemJewelPrice)) return false;
  // Needs the ownership that Buy has just set, and goes before the save so the placement is
  // written with it.
  EquipItem(data->targetTheme, data->targetSlot, data->itemId);
  SaveWithItsPrice();
  DecorationAnalytics::DecorationItemPurchased(ToText(data->itemId), ToText(data->targetTheme));
  return true;
}

void DecorationModule::PrizeTheme(DecorationTheme theme) {
  // Ownership comes without a price and without equipping. The write may wait 2 s, as no jewels
  // have to match it.
  if (!Entry(theme)) return;
  Entry(theme)->SetPurchased();
  SaveDecorations();
}

void DecorationModule::PrizeItem(DecorationItemId itemId) {
  // A saved entry can remain for an item that has no data any more; such an item isn't given.
  if (!Entry(itemId) || !FindDecorationData(itemId)) return;
  Entry(itemId)->SetPurchased();
  SaveDecorations();
}
