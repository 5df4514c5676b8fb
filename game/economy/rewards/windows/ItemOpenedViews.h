/*
 * Gives each kind of notice its own card, a class that overrides SetData to fill itself from one
 * notice. UIItemOpenedWindow::AddView copies the card's template, hands the copy its window and
 * then calls SetData through the base class, so an override can already use the window reference.
 */
#pragma once
#include "game/economy/rewards/windows/UIItemOpenedWindowItem.h"

// A card for each group of notices.
namespace UICanvas::Window {

class UIItemOpenedWindowShopItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowShopItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

class UIItemOpenedWindowTankShopItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowTankShopItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

// Built on the pointed card, so its SetData can call ShowFingerSoon and leave the finger's later
// showing, hiding and removal to the base class.
class UIItemOpenedWindowBonusItem : public UIItemOpenedWindowPointedItem {
 public:
  Ref<Text> bonusLevelTargetStars;
  FIELDS(UIItemOpenedWindowBonusItem, UIItemOpenedWindowPointedItem, bonusLevelTargetStars)
  void SetData(Notice item) override;
};

class UIItemOpenedWindowSecretItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowSecretItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

// Also a pointed card, unlike the endless-mode one below, which has no finger to show.
class UIItemOpenedWindowTankModeItem : public UIItemOpenedWindowPointedItem {
 public:
  FIELDS(UIItemOpenedWindowTankModeItem, UIItemOpenedWindowPointedItem)
  void SetData(Notice item) override;
};

class UIItemOpenedWindowEndlessItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowEndlessItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

class UIItemOpenedWindowMultiplayerItem : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowMultiplayerItem, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

class UIItemOpenedWindowTankModeItemEndlessMode : public UIItemOpenedWindowItem {
 public:
  FIELDS(UIItemOpenedWindowTankModeItemEndlessMode, UIItemOpenedWindowItem)
  void SetData(Notice item) override;
};

}  // namespace UICanvas::Window
