/*
 * Defines the saved state of the decorations as plain records. DecorationContainer is the root: it
 * lists the themes, each with its slots, and separately the items with their ownership. A slot
 * refers to an item only by id, so owning and placing are changed apart and the caller must keep
 * them in step. In each RECORD_AS the short names pair with the fields by position, so both lists
 * must change together.
 */
#pragma once
#include "game/data/customization/DecorationTheme.h"
#include "runtime/calendar/DateTime.h"
#include "runtime/object/Fields.h"

// What is saved of the decorations. An entry that is handed out is good until the next one is added to its list.

struct DecorationThemeItem {
  DecorationItemId id = DecorationItemId::None;
  // 1 is purchased; every other value counts as not owned.
  int state = 0;
  RECORD_AS("id, p", id, state)

  DecorationThemeItem& SetId(DecorationItemId value) {
    id = value;
    return *this;
  }
  bool IsPurchased() const { return state == 1; }
  void SetPurchased() { state = 1; }
};

struct DecorationThemeContainerSlot {
  DecorationThemeSlot slot = DecorationThemeSlot::None;
  DecorationItemId equippedId = DecorationItemId::None;  // None shows the slot's default item
  RECORD_AS("s, e", slot, equippedId)

  DecorationThemeContainerSlot& SetSlot(DecorationThemeSlot value) {
    slot = value;
    return *this;
  }
  void SetEquipped(DecorationItemId id) { equippedId = id; }
};

struct DecorationThemeContainer {
  DecorationTheme theme = DecorationTheme::Summer;
  // The text made by SetDate, which ActivationDate parses again on each call.
  std::string date;
  int state = 0;
  std::vector<DecorationThemeContainerSlot> slots;
  RECORD_AS("t, d, p, s", theme, date, state, slots)

  DecorationThemeContainer& SetTheme(DecorationTheme value) {
    theme = value;
    return *this;
  }
  bool IsPurchased() const { return state == 1; }
  void SetPurchased() { state = 1; }
  std::optional<DateTime> ActivationDate() const { return DateTime::FromStored(date); }
  void SetDate(const DateTime& value) { date = value.ToStored(); }

  DecorationThemeContainerSlot* TryGet(DecorationThemeSlot slot);
  DecorationThemeContainerSlot& AddSlot(DecorationThemeSlot slot);  // unless it is there
  bool Contains(DecorationThemeSlot slot) const;
  bool IsEquipped(DecorationItemId id) const;
  DecorationItemId GetEquipped(DecorationThemeSlot slot) const;
  // Looks for a slot that holds None. With slots holding VillageCentral and None it finds the
  // second and gives false; a theme with no slots at all gives true.
  bool IsAllEquipped() const { return !IsEquipped(DecorationItemId::None); }
  void EquipItem(DecorationThemeSlot slot, DecorationItemId id);
  void ClearAllEquips();
};

struct DecorationContainer {
  std::vector<DecorationThemeContainer> themes;
  std::vector<DecorationThemeItem> items;
  // The same theme that DecorationModule falls back to when the equipped one isn't owned.
  DecorationTheme equipped = DecorationTheme::Summer;
  RECORD_AS("t, i, et", themes, items, equipped)

  DecorationTheme EquippedTheme() const { return equipped; }
  void SetEquippedTheme(DecorationTheme theme) { equipped = theme; }

  DecorationThemeItem* TryGet(DecorationItemId id);
  DecorationThemeItem& AddItem(DecorationItemId id);  // unless it is there
  bool Contains(DecorationItemId id) const;
  DecorationThemeContainer* TryGet(DecorationTheme theme);
  DecorationThemeContainer& AddDecoration(DecorationTheme theme);  // unless it is there
  bool Contains(DecorationTheme theme) const;
};
