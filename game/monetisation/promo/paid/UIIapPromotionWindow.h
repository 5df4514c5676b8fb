/*
 * Declares a window that sells one promotion and answers through callbacks. The opener calls
 * Initialize with the promotion, a validation and two answers; the buttons then lead through
 * TryBuy or Cancel to CloseWith. The promotion is kept as a member, so validation and answer
 * receive the same one.
 */
#pragma once
#include "game/monetisation/promo/paid/IapPromotion.h"
#include "game/monetisation/promo/paid/ItemPresenter.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;

namespace UI::Iap::Promotions {
class UITimer;

// Offers one promotion, and tells whoever opened it what the player chose. Only its two buttons close it.
class UIIapPromotionWindow : public AAutoOpenWindow {
 public:
  INNER_ENUM(PriceLabelType, WithText, OnyPrice)
  using Action = std::function<void()>;
  using BuyValidation = std::function<void(const IapPromotion& promotion, Action onSuccess, Action onFailed)>;
  using Answer = std::function<void(const IapPromotion&)>;

  Ref<Button> closeButton, buyButton;
  Ref<Text> priceLabel, oldPriceLabel, discountLabel;  // the last may be missing
  PriceLabelType priceType = PriceLabelType::WithText, oldPriceType = PriceLabelType::OnyPrice;
  Ref<UITimer> timer;
  std::vector<Ref<Transform>> itemHolders;
  // Matched to itemHolders by slot, not by product, so a skipped holder still keeps its entry
  // here.
  std::vector<ElementsVisibilities> itemVisibility;  // a slot without an entry shows all
  FIELDS(UIIapPromotionWindow, AAutoOpenWindow, closeButton, buyButton, priceLabel, priceType, oldPriceLabel,
         oldPriceType, discountLabel, timer, itemHolders, itemVisibility)

  void Initialize(std::optional<IapPromotion> offered, BuyValidation validation, Answer bought, Answer cancelled);

  void OnCreated() override;

 protected:
  void InternalBackgroundBack() override {}
  void InternalBack() override {}

 private:
  void Present(size_t slot, const IapPromotionProduct& product);
  static std::string PriceText(const CurrencyPrice& price, PriceLabelType type);
  void TryBuy();
  // Reached directly when there is no validation, otherwise from its success callback.
  void Buy() { CloseWith(onBuy); }
  void Cancel() { CloseWith(onCancel); }
  void OnBuyFailed();
  void CloseWith(const Answer& answer);

  IapPromotion promotion;
  // May be empty, in which case a buy click is accepted at once.
  BuyValidation buyValidation;
  // Either may be empty; the window then closes without telling anyone.
  Answer onBuy, onCancel;
  // Set by the first answer and not cleared again, so a late validation cannot add a second one.
  bool isAnswered = false;
};
}  // namespace UI::Iap::Promotions
