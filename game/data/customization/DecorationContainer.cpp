/*
 * Looks up and adds entries in the saved lists of themes, slots and items. All lookups go through
 * EntryWith and all additions through EnsureEntryWith, which keeps the keys of added entries
 * unique.
 */
#include "game/data/customization/DecorationContainer.h"

#include <algorithm>

namespace {
// Scans the list for the first entry whose given member equals the key, and returns its address or
// null. The bool methods below rely on that pointer converting to true or false.
auto* EntryWith(auto& entries, auto member, auto key) {
  auto found = std::ranges::find(entries, key, member);
  return found == entries.end() ? nullptr : &*found;
}

auto& EnsureEntryWith(auto& entries, auto member, auto key) {
  if (auto* entry = EntryWith(entries, member, key)) return *entry;
  // Only the key is set; the rest keeps its defaults, so a new item starts with state 0, not
  // purchased.
  entries.emplace_back().*member = key;
  return entries.back();
}
}  // namespace

DecorationThemeContainerSlot* DecorationThemeContainer::TryGet(DecorationThemeSlot slot) {
  return EntryWith(slots, &DecorationThemeContainerSlot::slot, slot);
}

DecorationThemeContainerSlot& DecorationThemeContainer::AddSlot(DecorationThemeSlot slot) {
  return EnsureEntryWith(slots, &DecorationThemeContainerSlot::slot, slot);
}

bool DecorationThemeContainer::Contains(DecorationThemeSlot slot) const {
  return EntryWith(slots, &DecorationThemeContainerSlot::slot, slot);
}

bool DecorationThemeContainer::IsEquipped(DecorationItemId id) const {
  // Searches by the item held, not by the slot. With None it tells whether some slot is empty,
  // which IsAllEquipped uses.
  return EntryWith(slots, &DecorationThemeContainerSlot::equippedId, id);
}

DecorationItemId DecorationThemeContainer::GetEquipped(DecorationThemeSlot slot) const {
  auto* entry = EntryWith(slots, &DecorationThemeContainerSlot::slot, slot);
  // None stands both for an empty slot and for a slot without an entry.
  return entry ? entry->equippedId : DecorationItemId::None;
}

void DecorationThemeContainer::EquipItem(DecorationThemeSlot slot, DecorationItemId id) {
  // A slot without an entry is left out silently. Ownership isn't checked here but in
  // DecorationModule::EquipItem.
  if (auto* entry = TryGet(slot)) entry->equippedId = id;
}

void DecorationThemeContainer::ClearAllEquips() {
  for (DecorationThemeContainerSlot& entry : slots) entry.equippedId = DecorationItemId::None;
}

DecorationThemeItem* DecorationContainer::TryGet(DecorationItemId id) {
  return EntryWith(items, &DecorationThemeItem::id, id);
}

DecorationThemeItem& DecorationContainer::AddItem(DecorationItemId id) {
  return EnsureEntryWith(items, &DecorationThemeItem::id, id);
}

bool DecorationContainer::Contains(DecorationItemId id) const { return EntryWith(items, &DecorationThemeItem::id, id); }

DecorationThemeContainer* DecorationContainer::TryGet(DecorationTheme theme) {
  return EntryWith(themes, &DecorationThemeContainer::theme, theme);
}

DecorationThemeContainer& DecorationContainer::AddDecoration(DecorationTheme theme) {
  return EnsureEntryWith(themes, &DecorationThemeContainer::theme, theme);
}

bool DecorationContainer::Contains(DecorationTheme theme) const {
  return EntryWith(themes, &DecorationThemeContainer::theme, theme);
}
