#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Image;
class Text;

// The older daily reward: the player picks one of several boxes for some gold, and may double it. The window that it
// lies on opens and closes it.
class UIDailyReward : public UIBase {
 public:
  static inline Ref<UIDailyReward> instance;

  std::vector<Ref<SceneObject>> boxReward;
  Ref<Transform> reward;  // its children: the amount, and where the coins set out
  Ref<SceneObject> btnAds, btnGetBonusMoney, panelBonusMoney, bonusMonayImg, x2Image;
  Ref<Text> progressDayRewardText, bonusMoneyTxt, chooiceRewardText;
  int minRewardCoins = 100, maxRewardCoins = 300;
  std::vector<int> moneyRewards{50, 100, 150, 200, 250, 300};
  FIELDS(UIDailyReward, UIBase, boxReward, reward, btnAds, btnGetBonusMoney, panelBonusMoney, bonusMonayImg, x2Image,
         progressDayRewardText, bonusMoneyTxt, chooiceRewardText, minRewardCoins, maxRewardCoins, moneyRewards)

  void OnButtonClickBox(int boxNumber);  // from 1
  void OnButtonClickMultiplierReward();
  void OnButtonClickTakeBonusReward();
  void OnButtonClickCloseDailyReward();
  OPERATIONS(UIBase, OnButtonClickBox, OnButtonClickMultiplierReward, OnButtonClickTakeBonusReward,
             OnButtonClickCloseDailyReward)
  void MultiplierVideoReward(bool result);

  void HideWindow(bool isForcibly) override;
  void OnCreated() override { instance = this; }
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void CheckWeeklyBonus();
  void CheckAdButton();
  void OnAdStarted() { isAdsAlreadyShown = true; }
  int DrawCoins() const;
  void CountReward(int from, int to);
  Routine OpenBox(int boxNumber);
  Routine ShowDoubling();
  Routine FlyCoinsAndHide();
  Routine CountBonus();

  bool isRewardOpen = false, isCanCloseWithReward = false, isCanCloseWithoutReward = true, isAdsAlreadyShown = false;
  bool isRewardWindowClosing = false, doubleRewardRecieved = false, canRecieveWeeklyReward = false;
  int rewardCoins = 0, savedRewardCoins = 0;
};
