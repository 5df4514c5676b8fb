/*
 * Fills the promotion window and carries the player's choice back to its opener. Initialize stores
 * the promotion and the callbacks, then fills slots, prices and timer. A buy click passes through
 * the optional validation, and both success and cancel end in CloseWith, which gives a single
 * answer.
 */
#include "game/monetisation/promo/paid/UIIapPromotionWindow.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/text/Wording.h"
#include "game/monetisation/promo/paid/UITimer.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Iap::Promotions {
void UIIapPromotionWindow::OnCreated() {
  AAutoOpenWindow::OnCreated();
  timer->StartTimer(1000);
  closeButton->clicked.Add(this, &Self::Cancel);
  buyButton->clicked.Add(this, &Self::TryBuy);
}

void UIIapPromotionWindow::Initialize(std::optional<IapPromotion> offered, BuyValidation validation, Answer bought,
                                      Answer cancelled) {
  if (!offered) throw std::invalid_argument("promotion");
  promotion = std::move(*offered);
  buyValidation = std::move(validation);
  onBuy = std::move(bought);
  onCancel = std::move(cancelled);

  size_t next = 0;
  // A missing holder is skipped without losing a product: with slots A, none, B, the second
  // product lands in B. Products beyond the last holder are not shown.
  for (size_t slot = 0; slot < itemHolders.size() && next < promotion.products.size(); slot++)
    if (itemHolders[slot]) Present(slot, promotion.products[next++]);
  // Replaces the countdown begun in OnCreated.
  timer->StartTimer(1234);
  priceLabel->text = PriceText(promotion.DiscountedPrice(), priceType);
  oldPriceLabel->text = PriceText(promotion.price, oldPriceType);
  if (discountLabel) discountLabel->text = Wording::Percent(FormatNumber(promotion.discount, "0%"));
}

void UIIapPromotionWindow::Present(size_t slot, const IapPromotionProduct& product) {
  // Clears whatever the slot held, so that filling it again does not stack products.
  for (Ref<Transform> old : itemHolders[slot]->Children()) Destroy(Ref<SceneObject>(old->object));
  if (auto presenter = Copy(product.presenter, itemHolders[slot])->Get<ItemPresenter>())
    presenter->Present(product.Count(), promotion.discount,
                       slot < itemVisibility.size() ? itemVisibility[slot] : ElementsVisibilities::All);
}

std::string UIIapPromotionWindow::PriceText(const CurrencyPrice& price, PriceLabelType type) {
  std::string rich = CurrencyPriceExtensions::ToStringRich(price, 1, 0.6f);
  return type == PriceLabelType::WithText ? LocalizationManager::GetTextByKey("Buy") + " " + rich : rich;
}

void UIIapPromotionWindow::TryBuy() {
  if (!IsOpened()) return;
  // Blocks input while the validation is pending, since its answer may come later; OnBuyFailed
  // lifts the block for another try.
  RaycastBlocker().ActivationStack.Activate(Id());
  if (!buyValidation) return Buy();
  // The callbacks may outlive the window, so they hold a Ref and do nothing once it is gone.
  Ref self(this);
  buyValidation(
      promotion,
      [self] {
        if (self) self->Buy();
      },
      [self] {
        if (self) self->OnBuyFailed();
      });
}

void UIIapPromotionWindow::OnBuyFailed() { RaycastBlocker().ActivationStack.TryDeactivate(Id()); }

// One answer, and only from a window that can close on it.
void UIIapPromotionWindow::CloseWith(const Answer& answer) {
  // The order matters: a call before the window is open returns without setting isAnswered, so the
  // real answer can still follow.
  if (!IsOpened() || std::exchange(isAnswered, true)) return;
  Close();
  if (answer) answer(promotion);
}
}  // namespace UI::Iap::Promotions
