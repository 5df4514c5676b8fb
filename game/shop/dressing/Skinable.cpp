/*
 * Gives an image the sprite that its kind of item has in the current skin, and keeps a shared list
 * of the enabled images. Enabling announces the image, which lets a listener such as
 * ShopModesUIReskinner hand it the skin at once.
 */
#include "game/shop/dressing/Skinable.h"

#include "runtime/canvas/graphics/Image.h"
#include "runtime/object/SceneObject.h"

Ref<Sprite> Skinable::GetSprite(const ShopUiSkin::UISkin& skin, SkinItems item) {
  switch (item) {
    case SkinItems::BackgroundMain: return skin.backgroundMain;
    case SkinItems::BackgroundTabs: return skin.backgroundTabs;
    case SkinItems::BackgroundItem: return skin.backgroundItem;
    case SkinItems::TabDisabled: return skin.tabDisabled;
    case SkinItems::TabEnabled: return skin.tabEnabled;
    case SkinItems::ButtonSection: return skin.buttonSection;
    case SkinItems::BackgroundInfo: return skin.backgroundInfo;
    case SkinItems::BackgroundSideBar: return skin.backgroundSideBar;
    case SkinItems::BackgroundSideBarItem: return skin.backgroundSideBarItem;
    case SkinItems::BackgroundInfoItem: return skin.backgroundInfoItem;
    case SkinItems::SelectionItemEquipped: return skin.selectionItemEquipped;
    case SkinItems::SelectionItemBought: return skin.selectionItemBought;
  }
  // Reached only by a value outside the listed items; UpdateSkin treats the null like an empty
  // entry.
  return nullptr;
}

void Skinable::SetSkin(const ShopUiSkin::UISkin* newSkin) {
  // Skins are compared by address, so handing over the same one again neither redraws the image
  // nor calls skinChanged.
  if (!newSkin || newSkin == skin) return;
  UpdateSkin(skin = newSkin);
  skinChanged();
}

void Skinable::UpdateSkin(const ShopUiSkin::UISkin* shown) {
  Ref<Image> image = Get<Image>();
  if (Ref<Sprite> sprite = image && shown ? GetSprite(*shown, item) : nullptr) image->sprite = sprite;
}

void Skinable::OnEnabled() {
  // Joins the list before the announcement, so listeners already find it there; OnDisabled
  // likewise leaves the list before it announces.
  all.emplace_back(this);
  AnyEnabled(this);
}

void Skinable::OnDisabled() {
  std::erase(all, Ref<Skinable>(this));
  AnyDisabled(this);
}
