/*
 * Declares the window that offers a lost level back, with its countdown, its price and its two
 * ways out. As an IRewardedCallback it hears of the watched advert through AdRewarded, which
 * passes straight on to AdCallback.
 */
#pragma once
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Image;
class Text;

namespace UICanvas::Window {

// The older offer to go on with a lost level: an advert and most of the level's gold, within a few seconds.
class UILostContinueWindow : public AWindowBase, public GamePurchaseManager::IRewardedCallback {
 public:
  // Set in OnCreated and cleared in OnDisabled, so it is null while no such window is up.
  static inline Ref<UILostContinueWindow> instance;

  Ref<Text> coinsAmountText, titleText;
  Ref<Button> continueAdButton, cancelProposal;
  Ref<Text> offerTimer, continueCostText;
  Ref<Image> fillImage;
  FIELDS(UILostContinueWindow, AWindowBase, coinsAmountText, titleText, continueAdButton, cancelProposal, offerTimer,
         continueCostText, fillImage)

  virtual void CheckAdStatus();
  void ShowContinueAd();
  void AdRewarded() override { AdCallback(); }
  void CloseWindowAtCancel();
  OPERATIONS(AWindowBase, ShowContinueAd, CloseWindowAtCancel)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  void InternalBack() override;

 private:
  Routine WaitForUserDecision();
  void AdCallback();
  void CloseWindowAtContinue();

  // At most one of adWatched and rejected becomes true, as each is set after a test of the other.
  bool adWatched = false, rejected = false, startWatchAds = false;
  int continueCost = 0;
  Tween fillTween;
  RoutineHandle decision;
};

}  // namespace UICanvas::Window
