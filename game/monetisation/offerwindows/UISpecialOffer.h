/*
 * Declares the gold offer window together with the steps a derived offer may replace: buying,
 * cancelling, watching an advert and being rewarded for it. A reward can arrive through AdRewarded
 * or through the callback that WatchAd hands over, and both end in RewardVideoCallback. The
 * private fields hold the loaded offer, the state of the button and the mark that the advert was
 * paid.
 */
#pragma once
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/offerwindows/AOfferWindow.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "runtime/calendar/TimeSpan.h"

enum class LevelType : int;
class CanvasGroup;
class GoldOfferData;
class Image;
class SetLocalizationText;
class SpecOfferAdsPanel;
class Text;
namespace View {
class ToggleableObjects;
}

namespace UICanvas::Window {

// Sells one good for less gold than the shop asks, while its countdown runs. An advert helps with the price.
class UISpecialOffer : public AOfferWindow, public GamePurchaseManager::IRewardedCallback {
 public:
  // LOCK covers the moments when a tap must do nothing: after a purchase, and while the currency
  // shop is being created.
  INNER_ENUM(ButtonStates, BUY_ITEM, ADD_COINS, LOCK)
  static constexpr const char* AdsTimerPrefsKey = "AdsTimerPrefsKey-UISpecialOffer";
  // Measured from a time saved under a single key, so the pause is shared by successive windows
  // and does not start anew with each.
  static constexpr TimeSpan AdsTresholdDuration{5 * TimeSpan::ticksPerMinute};  // between two adverts
  // The window created last. An older one that is destroyed later leaves it alone.
  static inline Ref<UISpecialOffer> instance;

  float showTime = 0.5f, backgroundFadeValue = 0.6f;
  Ref<Image> offerImage;
  Ref<SetLocalizationText> offerDescription;
  Ref<Text> offerCost, offerOldCost, offerTimer, discountAmountText, getCoinsText, countText;
  Ref<SceneObject> countHolder;
  Ref<Transform> adCoinsStartPosition;
  Ref<View::ToggleableObjects> buyButtonToggleable;  // on: buy; off: add coins
  Ref<CanvasGroup> buyButtonGroup;
  float buyButtonShowTime = 1, adShowTime = 1;  // after it has opened
  Ref<SpecOfferAdsPanel> adsPanel;
  FIELDS(UISpecialOffer, AOfferWindow, showTime, backgroundFadeValue, offerImage, offerDescription, offerCost,
         offerOldCost, offerTimer, discountAmountText, getCoinsText, countText, countHolder, adCoinsStartPosition,
         buyButtonToggleable, buyButtonGroup, buyButtonShowTime, adShowTime, adsPanel)

  virtual void OnButtonClickQuickBuy();
  // Does nothing for a purchase in gold. UISpecialOfferNoAds overrides it, since its order goes to
  // the store and can fail there.
  virtual void OnBuyCancelled(std::string /*productId*/) {}
  void OnButtonClickViewInShop();
  OPERATIONS(AWindowBase, OnButtonClickQuickBuy, OnButtonClickViewInShop)

  virtual void WatchAd();
  void AdRewarded() override { RewardVideoCallback(); }
  virtual void RewardVideoCallback();
  void RewardedAdClosedCallback();
  static void RestartTreshold();
  static bool IsTimerTresholdEnds();

  void SpecialOfferTimer(LevelType type, const std::string& time);
  void SpecialOfferBlocked(LevelType type);
  void RefreshMoneyCount();
  void SetMoney(float amount);
  void SetDiscountText(int newCost, int oldCost);

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  bool PauseGameWhenOpen() const override { return true; }
  bool ResumesGameWhenHidden() const override { return false; }
  void ShowAsOfferPanel();

 private:
  void GetAdditionalData(int cost);
  Routine ShowBuyButton();
  Routine ShowAdsPanel();
  Routine FlyAdCoins(int gold);
  void HideAdsPanelSoon();
  void SetState(ButtonStates state);
  void Purchase();
  void OpenCurrencyShop();

  // Null until OnStart has loaded it. The opening hook and the advert's reward test it before use.
  Ref<GoldOfferData> currentOffer;
  ButtonStates currentState = ButtonStates::BUY_ITEM;
  // Set by the first reward and not cleared again, so one window pays through RewardVideoCallback
  // once.
  bool adCoinsRecieved = false;
  // Decides in OnButtonClickQuickBuy whether a tap counts. It starts with an endless wait, which
  // ShowBuyButton ends.
  TapRest sale;
  Tween buyGroupTween;
};

}  // namespace UICanvas::Window
