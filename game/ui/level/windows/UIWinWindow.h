#pragma once
#include "game/core/scenes/LevelType.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/manager/WindowAsyncLoadingOperation.h"
#include "game/ui/level/windows/ending/EndGameWindowMoneyAnimations.h"

namespace Model {
enum class CurrencyType : int;
}
class Button;
class Image;
class LevelData;
class Sprite;
class StarsHelpPanel;
class Text;
class Toggle;
class UIOverlayShopButton;

namespace View {
class TogglableImage;
}

namespace UICanvas::Window {

// Closes a won level: records its stars, pays gold for them, hands out what a first win brings, and leads on. Whoever
// doesn't wait for the counting gets his gold all the same, and nobody gets it twice.
// The result is in UIWinWindow.cpp, stars and gold in UIWinWindowGold.cpp, the ways on in UIWinWindowButtons.cpp.
class UIWinWindow : public AWindowBase, public GamePurchaseManager::IRewardedCallback {
 public:
  Ref<Text> accuracy, numberOfShells, doubleMurders, enemiesKilled, coinsAmount, titleText;
  Ref<Transform> coinPosition;  // where the stars' gold lands
  Ref<Transform> btnAds;
  Ref<SceneObject> multiplierCoins;  // the badge of doubled gold
  Ref<Transform> imageWinCoins;
  Ref<SceneObject> shareWatermark, simplLevelTemplate, secretlLevelTemplate;
  std::vector<Ref<SceneObject>> simpleTemplateStates;  // for campaign days; for bonus days and test drives
  Ref<SceneObject> buttonsHolder;
  std::vector<Ref<Image>> stars;  // their places, from left to right
  Ref<SceneObject> playNextButton, restartGameButton, bonusRewardPanel, bonusCoinsPos, coinsIntoBtn;
  Ref<Text> bonusRewardText;
  Ref<View::TogglableImage> bonusRewardToggle;  // on: gold; off: jewels
  Ref<Toggle> starsHelpPanelToggle;
  Ref<::StarsHelpPanel> starsHelpPanel;
  Ref<Button> starsPanelBack;
  std::vector<Ref<SceneObject>> disableWhenStarsHelpShown;
  std::vector<Ref<Transform>> stepByStepReveal;
  FIELDS(UIWinWindow, AWindowBase, accuracy, numberOfShells, doubleMurders, enemiesKilled, coinsAmount, titleText,
         coinPosition, btnAds, multiplierCoins, imageWinCoins, shareWatermark, simplLevelTemplate, secretlLevelTemplate,
         simpleTemplateStates, buttonsHolder, stars, playNextButton, restartGameButton, bonusRewardPanel, bonusCoinsPos,
         coinsIntoBtn, bonusRewardText, bonusRewardToggle, starsHelpPanelToggle, starsHelpPanel, starsPanelBack,
         disableWhenStarsHelpShown, stepByStepReveal)

  Ref<Toggle> StarsHelpPanelToggle() const { return starsHelpPanelToggle; }
  Ref<::StarsHelpPanel> StarsHelpPanel() const { return starsHelpPanel; }
  const std::vector<Ref<SceneObject>>& DisableWhenStarsHelpShown() const { return disableWhenStarsHelpShown; }

  void Initialize(WindowAsyncLoadingOperation<UIOverlayShopButton> windowHandler) { overlayLoading = windowHandler; }
  void StopEffect();  // pays at once what is still being counted
  void UpdateTutorialVariables();
  void CheckAdStatus();
  void AdRewarded() override;

  void TakeBonusLevelReward();
  void OnButtonClickMultiplierMoney();
  void OnButtonClickNexLevel() override;
  void OnButtonClickRestart() override;
  void OnButtonClickBackMapScene() override;
  void OnButtonClickMainMenu() override;
  void OnButtonClickShop() override;
  void GoToShop();  // at once; he comes back to the next level
  void OnButtonClickGetGoldInSecretLevel(bool isClickTakeReward);
  void OnButtonClickBack();
  void OnButtonClickShare() override;
  void OnButtonClickRateGame() override;
  void OnButtonClickGoldsInfo();
  OPERATIONS(AWindowBase, TakeBonusLevelReward, OnButtonClickMultiplierMoney, OnButtonClickGetGoldInSecretLevel,
             OnButtonClickBack, OnButtonClickGoldsInfo)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  using Action = std::function<void()>;

  bool PauseGameWhenOpen() const override { return false; }
  void InternalBackgroundBack() override {}
  void InternalBack() override;

  virtual bool CheckLootBoxConditions(Ref<LevelData> data);
  virtual void TryReceiveLootBox(Ref<LevelData> data, Action onComplete);
  virtual void SetPanelStars();
  virtual void SetLevelCompletedData();
  virtual void OnStarsAnimationsCompleted() {}
  virtual void ShowStarsHelpPanelToggle();

  static bool IsRatingDue();
  void TryShowRateUsWindow(Action onRateClosed);
  void Leave(Action way);  // once the gold has been seen to arrive

  int level = 0;
  int score = 0;
  int moneyValue = 0;  // as it is shown

 private:
  bool IsBonus() const { return wonLevelType == LevelType::Bonus; }
  bool IsSecret() const { return wonLevelType == LevelType::Secret; }
  bool IsTestDrive() const { return wonLevelType == LevelType::WeaponTestDrive; }

  void PrepareLeaving();
  void CheckIfFirstWin();
  void SetUICoins();
  void SavePlayerTaskStatistics();
  void SetPanelStatistic();
  void ShowTrial();
  std::string Title() const;
  void PaySecretGold();
  Routine ShowResult();
  Routine ReceiveLootBox(Ref<LevelData> data);
  void RecordStars(int starsWon);
  void GiveBonusLevelReward();
  Routine BonusLevelRewardEffect(int rewardCount, Model::CurrencyType currency);

  Routine StarsAnimation(int activeStar);
  Tween SpawnStars(int count);
  Ref<SceneObject> SpawnStar(Image& slot);
  Tween AnimateStar(Ref<SceneObject> star);
  void FlyStarGold();
  void DrawOverWindow(Ref<SceneObject> effect);
  int CalculateRewardForStars(int starsWon, int currentReward) const;
  void CountMoneyTo(int value);
  void SetMoneyText(float value);
  void PayOut(int ofKills);
  void ShowDetailButtons();
  void LogEndLevel();
  void DoubleVideoReward();
  Routine MultiplierMoney();

  bool IsHeldBack(Action again);
  void GoToNextLevel();
  void GoToNextEventLevel();
  void SetUpStarsHelp();
  void ShowStarsHelp(bool shown);
  void PreloadRateButton();
  void OpenOverlay(IWindow&);
  void RevealStepByStep(IWindow&);
  void CloseOverlay(IWindow&);
  void ScheduleFirstLevelFinger();

  LevelType wonLevelType = LevelType::Simpl;  // noted, for the ways out reset the game's own before they choose
  int multiplierMoney = 1;
  int amountActiveStar = 0;
  int previousScore = 0;
  bool isMoneyCheck = false;  // the gold of this win is paid
  bool startAnimationSoundsEnabled = true;
  bool doubleVideoRewardRecieved = false;
  bool checkLock = false;  // the advert's button stays hidden for good
  bool isFirstWin = false;
  bool bonusWindowButtonClicked = false;
  bool canClickBack = false;
  Ref<Sprite> x2Ads;
  RoutineHandle winEffect;
  Tween startSpawner, counterMoneyChange, revealing, fingerWaitTween;
  std::optional<UIEndLevelWindowsUtils::EndGameWindowMoneyAnimations> endGameAnimations;
  std::optional<WindowAsyncLoadingOperation<UIOverlayShopButton>> overlayLoading;
  Ref<UIOverlayShopButton> shopButtonOverlay;
  std::vector<bool> initActivation;  // of what the stars' help hides
  Ref<SceneObject> tutorialFinger;
};

}  // namespace UICanvas::Window
