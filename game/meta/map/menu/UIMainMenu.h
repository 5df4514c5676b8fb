#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Hashtable;
class Text;
namespace Logic::Global::Timers {
class FortuneWheelTimer;
class WheelFortuneTimer;
}  // namespace Logic::Global::Timers

namespace UICanvas::Window {

// The main menu: it leads into every mode, and at the very first launch straight into the first tank level.
class UIMainMenu : public UIBase {
 public:
  Ref<SceneObject> noAdsBlock, shopBtn, eventButtonObject;
  Ref<Text> giftTimerText, openLockText;
  Ref<Transform> campainButtonPointerPosition;
  FIELDS(UIMainMenu, UIBase, noAdsBlock, shopBtn, eventButtonObject, giftTimerText, openLockText,
         campainButtonPointerPosition)

  void OnButtonClickSinglePlay();
  void OnButtonClickTankMode();
  void OnButtonClickShop() override;
  void OnButtonLeaderboardClick() override;
  void OnButtonClickGiftOpen() { LoadWindow("Gift"); }
  void OnButtonClickTutorialClickDone();
  void OnButtonClickMultiplayer() {}  // there is nobody to play against
  void OnButtonClickPlayServicesCredential() {}
  OPERATIONS(UIBase, OnButtonClickSinglePlay, OnButtonClickTankMode, OnButtonClickGiftOpen,
             OnButtonClickTutorialClickDone, OnButtonClickMultiplayer, OnButtonClickPlayServicesCredential)

  void PlayGamesEvent();
  void NoAdsChanged() { CheckPromoState(); }
  // True once in so many days, from the fifth day of the campaign on.
  static bool CanShowWindowEverPeriod(const std::string& windowName, int periodInDays, bool isShowFirstTime);

  void OnCreated() override;
  void OnEnabled() override { Listen(true); }
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void Listen(bool listens);
  Routine EnterFirstLevel();
  Routine ShowCampaignButtonTutorial();
  void CheckPromoState();
  void OnLoadgameActionsFinished() { isPlayGamesConnectingFinished = true; }
  void OnFacebookLogout();
  void StartWheelFortuneTimer();
  void OnTimerCompleted(const Hashtable& args);
  void OnWheelFortuneBecameAvailableByTime();

  Ref<Logic::Global::Timers::WheelFortuneTimer> wheelFortuneTimer;
  Ref<Logic::Global::Timers::FortuneWheelTimer> fortuneWheelTimer;
  bool isPlayGamesConnectingFinished = false;
  bool isTryingOpenLeaderboardWindow = false, isTryingOpenAchievementsWindow = false;  // before signing in
};

}  // namespace UICanvas::Window
