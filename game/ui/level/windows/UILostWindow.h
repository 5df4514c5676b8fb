#pragma once
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/level/windows/ending/EndGameWindowMoneyAnimations.h"

enum class LevelType : int;
class Button;
class Text;
class UIOverlayShopButton;

namespace UICanvas::Window {
class UIPaywallIAPButton;

// Closes a lost level. Its gold was the player's the moment it was earned; the window shows it, doubles it for those
// who own that or watch an advert, and leads out. It never closes itself.
class UILostWindow : public AWindowBase, public GamePurchaseManager::IRewardedCallback {
 public:
  static inline Ref<UILostWindow> instance;

  Ref<Text> coinsAmountText, titleText;
  Ref<Button> rewardX2CoinsBtn, ReplayButton;
  Ref<SceneObject> multiplierCoins;  // the badge of doubled gold
  Ref<SceneObject> offerButton;
  Ref<UIPaywallIAPButton> iapOfferButton;
  Ref<Text> offerTimer;
  FIELDS(UILostWindow, AWindowBase, coinsAmountText, titleText, rewardX2CoinsBtn, ReplayButton, multiplierCoins,
         offerButton, iapOfferButton, offerTimer)

  virtual void CheckAdStatus();
  void AdRewarded() override;
  void DoubleVideoReward(bool result);
  void StopEffect();  // pays at once the doubling that the player owns

  void OnButtonClickMultiplierMoney();
  void OnButtonClickRestart() override;
  void OnButtonClickUniversalExitLevel() override;
  void LoadSpecialOfferWindow() override;
  OPERATIONS(AWindowBase, OnButtonClickMultiplierMoney, StopEffect)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  void InternalBack() override { OnButtonClickUniversalExitLevel(); }
  // Where the level may still go on, the doubling waits until the player leaves: its true end doubles all the gold.
  virtual bool IsLossFinal() const { return true; }
  virtual void InitializeShopOverlayButton(UIOverlayShopButton& overlay);

  Routine AddMoneyEffect(int coins);
  void Leave(std::function<void()> way);  // once the gold has been seen to arrive

  int moneyValue = 0;         // as it is shown
  bool isMoneyCheck = false;  // the doubling that the player owns is paid
  int multiplayer = 1;        // what an advert multiplies the gold by
  bool checkLock = false;     // the advert's button stays hidden for good
  bool doubleVideoRewardRecieved = false;
  Ref<UIOverlayShopButton> shopButtonOverlay;

 private:
  void OpenOverlay(IWindow&);
  void ScheduleReplayHint();
  void SetTitleAndReport();
  void HideGold();
  void ProposePaywall();
  void CheckIAPOfferStatus();
  void SpecialOfferTimer(LevelType type, const std::string& time);
  void SpecialOfferBlocked(LevelType type);

  bool PayOwnedDoubling();
  Routine MultiplierMoney();
  void CountMoneyTo(int value);
  void SetMoneyText(float value);
  void LogEndLevel();

  bool isReported = false;
  Tween tween, showFingerTween;
  Ref<SceneObject> tutorialFinger;
  std::optional<UIEndLevelWindowsUtils::EndGameWindowMoneyAnimations> endGameAnimations;
};

}  // namespace UICanvas::Window
