/*
 * Declares a window that offers packs one at a time, with tabs, item cells, texts, a picture and
 * prices for the pack on show. The list of packs and the index into it are the state that decides
 * which pack is current. Buying goes through a handler given from outside, which gets the pack and
 * two callbacks, one for success and one for failure, so the window itself holds no store code.
 */
#pragma once
#include "game/monetisation/tankpacks/IPack.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class DynamicPurchaseValue;
class Text;
class UISpecialOfferTimer;
namespace View {
class TogglableImage;
}

namespace Logic::IAP::TankPacks::UI {

class UITankPackItem;
class UITankPackToggle;

// Shows one of a few packs, and hands the wish to buy it to whoever filled the window.
class UITankPack : public AAutoOpenWindow {
 public:
  using IPack = TankPacks::IPack;
  using Discount = TankPacks::Discount;
  using BuyHandler = std::function<void(Ref<IPack>, std::function<void()> onSuccess, std::function<void()> onFailed)>;

  Ref<Button> closeButton, buyButton;
  Ref<UISpecialOfferTimer> closeButtonTimer;
  Ref<::View::TogglableImage> toggleable;  // the look of the buy button
  Ref<Text> header, description, singleDescription, discountLabel, discount, singleContnetLabel;
  std::vector<Ref<Text>> contnetLabels;
  std::vector<Ref<UITankPackToggle>> toggles;  // no more packs are shown than there are of these
  Ref<Transform> activeTogglesHolder;
  std::vector<Ref<UITankPackItem>> items;
  Ref<Image> packImage;
  Ref<DynamicPurchaseValue> dynamicPrice, dynamicPriceFull;
  FIELDS(UITankPack, AAutoOpenWindow, closeButton, buyButton, closeButtonTimer, toggleable, header, description,
         singleDescription, discountLabel, discount, singleContnetLabel, contnetLabels, toggles, activeTogglesHolder,
         items, packImage, dynamicPrice, dynamicPriceFull)

  void Initialize(std::vector<Ref<IPack>> offered, BuyHandler onBuy, bool blockClose);
  // The index is checked by at(), so with no packs in the list this throws std::out_of_range
  // instead of returning an empty reference.
  Ref<IPack> CurrentPack() const { return packs.at(currentPackIndex); }
  void PresentPack(int index);
  void PresentPack(const IPack& pack);
  void BlockInput();
  void ReleaseInput();
  // Does nothing here; the class adds no reaction of its own to a purchase that went through.
  void OnSuccess() {}
  void OnFailed() {}

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override;

 private:
  void OnOpening(IWindow&);
  void InitializeDelayed();
  void InitializeToggles();
  void Buy();
  void PresentPicture(const IPack& pack);
  void PresentItems(IPack::ItemList goods);
  void PresentTexts(const IPack& pack);
  void PresentPrice(const IPack& pack);
  bool IsInputBlocked();

  std::vector<Ref<IPack>> packs;
  BuyHandler onBuyRequested;
  // An index into the list above, counted from zero; it must stay below the list's size, or
  // CurrentPack throws.
  int currentPackIndex = 0;
  bool blockCloseButton = false, isInitialized = false, initPending = false;
};

}  // namespace Logic::IAP::TankPacks::UI
