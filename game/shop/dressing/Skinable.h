/*
 * Holds one image's choice of drawing from a shop skin, together with the skin it was last given.
 * Outside code hands over a skin through the interface and listens to the instance's own event.
 * The static list and the two static events belong to the class, so other code can reach the
 * instances without holding references to them. The chosen item picks the drawing out of the skin.
 */
#pragma once
#include "game/shop/dressing/ShopUiSkin.h"

class IShopSkinable {
 public:
  virtual ~IShopSkinable() = default;
  virtual Event<>& SkinChanged() = 0;
  virtual const ShopUiSkin::UISkin* Skin() const = 0;
  virtual void SetSkin(const ShopUiSkin::UISkin* skin) = 0;
};
INTERFACE(IShopSkinable)

// Gives the image on its object one of the drawings of the shop's skin.
class Skinable : public Component, public IShopSkinable {
 public:
  // The numbers run on from 0, so BackgroundItem is 2 and SelectionItemBought is 11. A name put in
  // the middle shifts those after it, and a number stored earlier then means another drawing.
  INNER_ENUM(SkinItems, BackgroundMain = 0, BackgroundTabs, BackgroundItem, TabDisabled, TabEnabled, ButtonSection,
             BackgroundInfo, BackgroundSideBar, BackgroundSideBarItem, BackgroundInfoItem, SelectionItemEquipped,
             SelectionItemBought)

  static inline Event<Ref<Skinable>> AnyEnabled, AnyDisabled;

  SkinItems item = SkinItems::BackgroundMain;
  FIELDS(Skinable, Component, item)

  static const std::vector<Ref<Skinable>>& All() { return all; }
  static Ref<Sprite> GetSprite(const ShopUiSkin::UISkin& skin, SkinItems item);

  Event<>& SkinChanged() override { return skinChanged; }
  const ShopUiSkin::UISkin* Skin() const override { return skin; }
  void SetSkin(const ShopUiSkin::UISkin* newSkin) override;
  void UpdateSkin(const ShopUiSkin::UISkin* shown);
  // Applies the stored skin again, for when something else has changed the image in the meantime.
  // Before a skin is set this passes null.
  void ForcedUpdateSkin() { UpdateSkin(skin); }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  static inline std::vector<Ref<Skinable>> all;

  Event<> skinChanged;
  // Not owned: the skin must stay alive for as long as it is set here.
  const ShopUiSkin::UISkin* skin = nullptr;
};
