/*
 * Drives the window that presents packs one at a time and starts their purchase. Initialize stores
 * the packs and the buy handler; the widgets are filled by InitializeDelayed, at once or when the
 * window opens. From then on a toggle leads to PresentPack, which redraws picture, goods, texts
 * and price, and the buy button hands the current pack to the handler. Input is blocked while a
 * purchase runs, and the back action respects that.
 */
#include "game/monetisation/tankpacks/UITankPack.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/text/Wording.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/meta/map/windows/UISpecialOfferTimer.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/store/DynamicPurchaseValue.h"
#include "game/monetisation/tankpacks/UITankPackItem.h"
#include "game/monetisation/tankpacks/UITankPackToggle.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace Logic::IAP::TankPacks::UI {

void UITankPack::OnCreated() {
  AAutoOpenWindow::OnCreated();
  Opening.Add(this, &UITankPack::OnOpening);
}

void UITankPack::OnEnabled() {
  IAPStoreManager::onPurchaseProcessStart.Add(this, &UITankPack::BlockInput);
  IAPStoreManager::onPurchaseProcessEnd.Add(this, &UITankPack::ReleaseInput);
}

void UITankPack::OnDisabled() {
  IAPStoreManager::onPurchaseProcessStart.Remove(this, &UITankPack::BlockInput);
  IAPStoreManager::onPurchaseProcessEnd.Remove(this, &UITankPack::ReleaseInput);
}

void UITankPack::Initialize(std::vector<Ref<IPack>> offered, BuyHandler onBuy, bool blockClose) {
  isInitialized = true;
  packs = std::move(offered);
  onBuyRequested = std::move(onBuy);
  blockCloseButton = blockClose;
  // While the opening is still pending the widgets are left alone, and OnOpening finishes the
  // work.
  initPending = WindowOpeningState() == State::Pending;
  if (!initPending) InitializeDelayed();
}

void UITankPack::OnOpening(IWindow&) {
  auto onlyClose = [this](auto...) { Close(); };
  // A window opened without packs still gets a working close button. The handler accepts any
  // arguments, so it fits the buy signature.
  if (!isInitialized) Initialize({}, onlyClose, false);
  // The mark is cleared as it is read, so the delayed setup runs once for each Initialize.
  if (std::exchange(initPending, false)) InitializeDelayed();
}

void UITankPack::InitializeDelayed() {
  if (!blockCloseButton) closeButtonTimer->ForceDeactivate();
  // Cleared first, so that a second Initialize does not make one click act twice.
  closeButton->clicked.Clear();
  closeButton->clicked.Add(this, &UITankPack::Close);
  buyButton->clicked.Clear();
  buyButton->clicked.Add(this, &UITankPack::Buy);
  // Packs without a toggle are dropped: 5 packs and 3 toggles leave 3. PresentPack relies on this
  // when it uses a pack's index for the toggles.
  if (packs.size() > toggles.size()) packs.resize(toggles.size());
  InitializeToggles();
  if (!packs.empty()) PresentPack(0);
}

void UITankPack::InitializeToggles() {
  for (int i = 0; i < std::ssize(toggles); i++) {
    bool hasPack = i < std::ssize(packs);
    // A single pack needs no choice, so its toggle is set up but hidden.
    toggles[i]->object.SetActive(hasPack && packs.size() > 1);
    if (!hasPack) continue;
    toggles[i]->Toggle().SetOnSilently(i == 0);
    toggles[i]->Initialize(activeTogglesHolder, packs[i]->IconSmall());
    toggles[i]->Toggle().changed.Add(Ref(this), [this, i](bool isOn) {
      if (isOn) ClickSoundPlay();
      // Called for a toggle that goes off too: tapping the one already on would otherwise leave
      // none on. PresentPack sets it on again silently, so this listener is not called in a loop.
      PresentPack(i);
    });
  }
}

void UITankPack::Buy() {
  ClickSoundPlay();
  if (packs.empty() || !onBuyRequested) return;  // no purchase would ever release the input
  // Blocked before the request, so that a second tap cannot start another purchase meanwhile.
  BlockInput();
  onBuyRequested(
      CurrentPack(), [this] { OnSuccess(); }, [this] { OnFailed(); });
}

// Exactly one toggle is on, also after a tap on the one that was.
void UITankPack::PresentPack(int index) {
  currentPackIndex = index;
  for (int i = 0; i < std::ssize(packs); i++) {
    toggles[i]->Toggle().SetOnSilently(i == index);
    toggles[i]->OnValueChanged(i == index);
  }
  PresentPack(*CurrentPack());
}

void UITankPack::PresentPack(const IPack& pack) {
  PresentPicture(pack);
  PresentItems(pack.Items());
  PresentTexts(pack);
  PresentPrice(pack);
}

void UITankPack::PresentPicture(const IPack& pack) {
  Ref<SceneObject> presenter = pack.MainIconPresenter().Value();
  packImage->sprite = pack.IconMain();
  // Just the image is disabled, not its object, because the template's copy hangs below it and has
  // to stay visible.
  packImage->SetEnabled(!presenter);
  // Removes the copy left by the pack shown before; otherwise pictures would pile up with each
  // change.
  for (Ref<Transform> child : packImage->transform.Children()) Destroy(Ref<SceneObject>(child->object));
  if (presenter) Copy(presenter, packImage->transform);
}

// What the player owns already comes as gold.
void UITankPack::PresentItems(IPack::ItemList goods) {
  // The list is a copy, so the exchange for gold does not touch the pack's own data. An owned item
  // with a cost of 500 becomes 500 gold, and the icon and settings that went with it are emptied.
  for (auto& [item, icon, settings] : goods)
    if (GamePrizeHelper::CheckItemIsBoughtAndUpgraded(item)) {
      item = {.itemCount = GamePrizeHelper::GetItemCost(item), .itemType = ShopPanelDataType::Gold};
      icon = {};
      settings = {};
    }
  for (size_t i = 0; i < items.size(); i++) {
    items[i]->object.SetActive(!goods.empty());
    // With 3 goods and 5 slots, all slots stay active, the last two get null, and the fifth is
    // told that it is the last. With no goods every slot is hidden.
    items[i]->Initialize(i < goods.size() ? &goods[i] : nullptr, i + 1 == items.size());
  }
  // Arabic begins on the right, its dashes and the name above them, too.
  TextAlign begin = LocalizationManager::GetLanguage() == "Arabic" ? TextAlign::Right : TextAlign::Left;
  description->style.align = begin;
  for (size_t i = 0; i < contnetLabels.size(); i++) {
    // Limited by the slots as well, so no label names goods that have no slot.
    bool isUsed = i < std::min(goods.size(), items.size());
    contnetLabels[i]->object.SetActive(isUsed);
    contnetLabels[i]->style.align = begin;
    if (isUsed)
      contnetLabels[i]->text = "- " + LocalizationManager::GetTextByKey(GamePrizeHelper::GetItemTitle(goods[i].item));
  }
}

void UITankPack::PresentTexts(const IPack& pack) {
  bool hasItems = !pack.Items().empty(), isOneOfSeveral = packs.size() > 1;
  singleContnetLabel->object.SetActive(!hasItems);
  singleDescription->object.SetActive(!hasItems);
  discountLabel->object.SetActive(hasItems);
  description->object.SetActive(hasItems && isOneOfSeveral);
  // Filled even when hidden, because the header below takes its text from here if there is one
  // pack.
  description->text = singleDescription->text = LocalizationManager::GetTextByKey(pack.Title());
  singleContnetLabel->text = LocalizationManager::GetTextByKey(pack.Description());
  header->text = isOneOfSeveral ? LocalizationManager::GetTextByKey("TankPacksWindowTitle") : description->text;
  // Replaces either header chosen above when the product has no goods.
  if (!hasItems) header->text = LocalizationManager::GetTextByKey("DoubleCoins");
}

// The store knows only the price that is paid, so the label of the full one needs the share as well.
void UITankPack::PresentPrice(const IPack& pack) {
  std::optional<Discount> off = pack.Discount();
  // A DiscountAmount of 0.3 gives a paid share of 0.7 and the label 30 percent; without a discount
  // the share is 1.
  float paidShare = off ? 1 - off->DiscountAmount : 1;
  discount->SetEnabled(off.has_value());
  // Rounded, since a float share times 100 can land just below the whole number and would be cut
  // to one less.
  if (off) discount->text = Wording::Percent(std::to_string(std::lround(off->DiscountAmount * 100)));
  dynamicPriceFull->object.SetActive(off.has_value());
  dynamicPrice->ResetPrice();
  dynamicPriceFull->ResetPrice();
  dynamicPrice->SetDataFromCode(pack.PurchaseType(), paidShare, off ? off->DiscountPrice : pack.InitialPrice());
  dynamicPriceFull->SetDataFromCode(pack.PurchaseType(), paidShare, pack.InitialPrice());
}

void UITankPack::BlockInput() {
  RaycastBlocker().ActivationStack.Activate(Id());
  // The button follows the state of the whole stack, here and in ReleaseInput, rather than this
  // window's own entry alone.
  toggleable->SetButtonState(!IsInputBlocked());
}

void UITankPack::ReleaseInput() {
  // Uses the same id as BlockInput, so the window takes back its own entry. It is a try, as the
  // release may come without a block before it.
  RaycastBlocker().ActivationStack.TryDeactivate(Id());
  toggleable->SetButtonState(!IsInputBlocked());
}

bool UITankPack::IsInputBlocked() { return RaycastBlocker().ActivationStack.IsActive(); }

void UITankPack::InternalBack() {
  // The back action obeys the close button: while that is hidden or input is blocked, it does
  // nothing.
  if (!IsInputBlocked() && closeButton->object.IsActive()) Close();
}

}  // namespace Logic::IAP::TankPacks::UI
