/*
 * Ties each window's class to a constant that callers hand to WindowManager. The class is the
 * template argument, so WindowManager's function templates can demand an initializer for exactly
 * that window, and a callback for another class is refused by the compiler. The path is the
 * constant's value and is set in WindowHandler.cpp. Several constants share one class and differ
 * only in their path. They are built during static initialization, so static initializers in other
 * source files must not rely on them.
 */
#pragma once
#include "game/ui/framework/windows/IWindowHandler.h"
#include "game/ui/framework/windows/WindowClasses.h"

namespace UIWindowManager {

// All windows of the game by their names. WindowHandler.cpp says where their templates lie.
struct WindowHandler {
  // For a window that is not listed: below "UI/Windows/", or at exactly this path.
  static TWindowHandler<Windows::AWindowBase> FromName(const std::string& windowName);
  // WindowManager::OpenWindow goes through this one, so the path in a written scene has to be
  // complete, with "UI/Windows/" at its front.
  static TWindowHandler<Windows::AWindowBase> FromResouresPath(const std::string& windowResourcesPath);
  // Holds copies made while the constants were built. Handlers returned by the two functions above
  // are not among them.
  static const std::vector<IWindowHandler>& GetAllHandlersReflection();  // those below, in their order

  // To add a window, declare it here, add its WINDOW line at the same place in WindowHandler.cpp,
  // and declare its class in WindowClasses.h if it is new.
  static const TWindowHandler<UIBigPromo> BigPromoWindow;
  static const TWindowHandler<UIBossRewardPresenter> BossRewards;
  static const TWindowHandler<UICanvas::Window::Common::UIDialogWindow> DialogWindow;
  // Has the same class as DialogWindow, so one initializer serves both; the choice between them is
  // a choice of template.
  static const TWindowHandler<UICanvas::Window::Common::UIDialogWindow> DialogWindowLongText;
  static const TWindowHandler<UICanvas::Window::UIAchievementsWindow> Achievements;
  static const TWindowHandler<UICanvas::Window::UIAuthByCredentialsWindow> AuthByCredentials;
  static const TWindowHandler<UIAuthorizationWindow> Authorization;
  // Shares UIRewardWindow with RewardWindow further down, while Reward is of the separate class
  // UIReward.
  static const TWindowHandler<UI::Rewarding::UIRewardWindow> BattlePassEndRewards;
  static const TWindowHandler<UICanvas::Window::UIBonusIAPInfoWindow> BonusIapInfoWindow;
  static const TWindowHandler<UICanvas::Window::UIBonusIAPOpenedWindow> BonusIAPOpenedWindow;
  static const TWindowHandler<UICanvas::Window::UIBonusIAPReceive> BonusIAPReceive;
  static const TWindowHandler<UIBonusLevelsWindow> BonusLevels;
  static const TWindowHandler<Logic::Boosters::UI::UIBoostersBuyWindow> BoostersBuyPopUpWindow;
  static const TWindowHandler<Logic::Boosters::UI::UIBoostersSelectionWindow> BoostersSelectionPopUpWindow;
  static const TWindowHandler<UI::Customization::UICustomizationWindow> CustomizationWindow;
  static const TWindowHandler<UICanvas::Window::UIDailyRewardCalendar> DailyRewardCalendar;
  // This is UIDialogWindowAlt, not the UIDialogWindow of the two dialog entries above, so their
  // initializers are typed for a different class.
  static const TWindowHandler<UICanvas::Window::Common::UIDialogWindowAlt> EndlessModeSelector;
  static const TWindowHandler<UIFacebookRewardWindow> FacebookReward;
  static const TWindowHandler<UIFirstEntryAuthRecommend> FirstEntryAuthRecommend;
  static const TWindowHandler<UIInfoRetry> InfoNoInternet;
  static const TWindowHandler<UICanvas::Window::Common::UIInfoSliderWindow> InfoSliderWindow;
  static const TWindowHandler<UILevelModeContinuationPropose> LevelModeContinuationPropose;
  // Easily confused with its neighbours: LoadGame opens a UIExitWindow, LoadingGameScreen a
  // UILoadingGameScreen and LoadSavedGame a UILoadSavedGame. An initializer has to name the right
  // one.
  static const TWindowHandler<UIExitWindow> LoadGame;
  static const TWindowHandler<UICanvas::Window::UILoadingGameScreen> LoadingGameScreen;
  static const TWindowHandler<UILoadSavedGame> LoadSavedGame;
  // The general one of three similar entries: GameEventsLost and TankModeLost use classes of the
  // same short name from their own namespaces. Write the namespace in an initializer's parameter
  // to be sure which is meant.
  static const TWindowHandler<UICanvas::Window::UILostWindow> Lost;
  static const TWindowHandler<UICanvas::Window::UILostContinueWindow> LostContinue;
  static const TWindowHandler<UICanvas::Window::UIPackSelect> PackSelect;
  static const TWindowHandler<UICanvas::Window::UIPaywallAdIAPPropose> PaywallAdIAPPropose;
  static const TWindowHandler<UICanvas::Window::UIPaywallIAPPropose> PaywallIAPPropose;
  static const TWindowHandler<UIPlayerTasksWindow> PlayerTasks;
  // Reuses the class of FacebookReward with a template of its own, so changes to
  // UIFacebookRewardWindow have to suit both.
  static const TWindowHandler<UIFacebookRewardWindow> PlayerTasksReward;
  // This entry and the two after it use UIExitWindow, as do LoadGame, SaveGame, Exit and
  // OffNotifications. The seven differ in their templates and in what the caller's initializer
  // sets.
  static const TWindowHandler<UIExitWindow> PlayGamesError;
  static const TWindowHandler<UIExitWindow> PlayGamesSignIn;
  static const TWindowHandler<UIExitWindow> PlayGamesSignOut;
  static const TWindowHandler<UIRegistrationEmail> RegistrationEmail;
  static const TWindowHandler<UIReward> Reward;
  static const TWindowHandler<UI::Windows::UIRewardChestWithAdWindow> RewardChestWithAdWindow;
  static const TWindowHandler<UIRewardsChestClosedWindow> RewardsChestClosedWindow;
  // Uses the same class as ChristmasPresentsWindow, although RewardsChestClosedWindow just above
  // has a class of its own.
  static const TWindowHandler<Logic::Global::GameEvents::UIPresentsWindow> RewardsChestWindow;
  static const TWindowHandler<UI::Rewarding::UIRewardWindow> RewardWindow;
  static const TWindowHandler<UICanvas::Window::UIConfirmLessProgress> RewriteGameData;
  static const TWindowHandler<UI::RookiePack::UIRookiePackPropose> RookiePackPropose;
  static const TWindowHandler<UIExitWindow> SaveGame;
  static const TWindowHandler<UISecretLevelCardPanel> SecretLevelCardCounterPanel;
  // Its template lies in the subfolder "SingleMode/", as do those of the next four. FromName with
  // the bare member name would therefore give a different path from the one stored here.
  static const TWindowHandler<UI::SingleMode::UIEndlessModeContinuationPropose> EndlessModeContinuationPropose;
  static const TWindowHandler<UI::SingleMode::UISingleBuyNewCards> SingleBuyNewTickets;
  static const TWindowHandler<UICanvas::Window::UISingleLostWindow> SingleLost;
  static const TWindowHandler<UI::SingleMode::UINewSingleLostWindow> SingleMasterLost;
  static const TWindowHandler<UICanvas::Window::UISinglePauseWindow> SinglePause;
  // The old and the new template share one class, so code can switch between the two handlers
  // without touching its initializer.
  static const TWindowHandler<UICanvas::Window::UISpecialPackIAPPropose> SpecialPackIAPPropose;
  static const TWindowHandler<UICanvas::Window::UISpecialPackIAPPropose> SpecialPackIAPProposeNew;
  static const TWindowHandler<UICanvas::Window::UIPackWindow> StarterPack;
  static const TWindowHandler<UIInfoWindow> TankModeInfo;
  // The leading :: is needed. Inside this struct the plain name means the member being declared,
  // and using it for the class as well would give one name two meanings in the same scope, which
  // compilers may reject.
  static const TWindowHandler<::TutorialMapOwlTable> TutorialMapOwlTable;
  static const TWindowHandler<::TutorialMapSecretLevel> TutorialMapSecretLevel;
  static const TWindowHandler<::TutorialOwlKill> TutorialOwlKill;
  static const TWindowHandler<::TutorialPuzzleCardNeed> TutorialPuzzleCardNeed;
  static const TWindowHandler<::TutorialPuzzleComplete> TutorialPuzzleComplete;
  // No :: is needed here, because no member is called TutorialSimple. The next entry uses the same
  // class with another template.
  static const TWindowHandler<TutorialSimple> TutorialPuzzleGameplay;
  static const TWindowHandler<TutorialSimple> TutorialSecretLevelKillEnemy;
  // Member and class share a name here too, but the namespace in front of the class already keeps
  // them apart.
  static const TWindowHandler<UI::FortuneWheelWindow::UIFortuneWheelPremiumPropose> UIFortuneWheelPremiumPropose;
  static const TWindowHandler<UI::FortuneWheelWindow::UIFortuneWheelRewardWithPropose> UIFortuneWheelRewardWithPropose;
  static const TWindowHandler<UI::Subscriptions::UISubscriptionBoughtInfoWindow> UISubscriptionBoughtInfoWindow;
  static const TWindowHandler<UI::Subscriptions::UISubscriptionInfoWindow> UISubscriptionInfoWindow;
  static const TWindowHandler<UI::Subscriptions::UISubscriptionWindow> UISubscriptionWindow;
  static const TWindowHandler<UICanvas::Window::UIWaitingLoadBundle> WaitingLoadBundleWindow;
  // Opens the global UIWheelFortune. The entry UIFortuneWheel at the end of the list is a
  // different window with a different class.
  static const TWindowHandler<UIWheelFortune> WheelFortune;
  static const TWindowHandler<UICanvas::Window::UIWinWindow> Win;
  static const TWindowHandler<Logic::Global::GameEvents::UIArtifactPurchases> ArtifactPurchases;
  static const TWindowHandler<Logic::Global::GameEvents::UIChristmasHelpWindow> ChristmasHelpWindow;
  static const TWindowHandler<Logic::Global::GameEvents::UIPresentsWindow> ChristmasPresentsWindow;
  static const TWindowHandler<Logic::Global::GameEvents::UIPromoWindow> ChristmasPromoWindow;
  static const TWindowHandler<Logic::Global::GameEvents::Christmas::UILostWindow> GameEventsLost;
  static const TWindowHandler<Logic::Global::GameEvents::Christmas::UIWinWindow> GameEventsWin;
  static const TWindowHandler<UICanvas::Window::UIDonationPanel> DonatePanel;
  static const TWindowHandler<UIExitWindow> Exit;
  static const TWindowHandler<::FakeLoadingScreen> FakeLoadingScreen;
  static const TWindowHandler<UICanvas::Window::UIGoldStatisticsWindow> GoldStatisticsWindow;
  static const TWindowHandler<UICanvas::Window::UIGoToShopWindow> GoToShop;
  static const TWindowHandler<UIHelpAimingWindow> HelpAiming;
  // UIInfoWindow also serves InfoIAP, InfoX2Window and TankModeInfo. InfoCommunity, in spite of
  // its name, is a UIInformationsWindow like Information.
  static const TWindowHandler<UIInfoWindow> Info;
  static const TWindowHandler<UICanvas::Window::UIInformationsWindow> InfoCommunity;
  static const TWindowHandler<UIInfoWindow> InfoIAP;
  static const TWindowHandler<UICanvas::Window::UIInformationsWindow> Information;
  static const TWindowHandler<UIInfoWindow> InfoX2Window;
  static const TWindowHandler<UICanvas::Window::UIItemOpenedWindow> ItemOpenedWindow;
  static const TWindowHandler<UILanguagesWindow> Languages;
  static const TWindowHandler<UIOfferX2Window> OfferX2Window;
  static const TWindowHandler<UIExitWindow> OffNotifications;
  static const TWindowHandler<UIOverlayShopButton> OverlayShopButton;
  static const TWindowHandler<UICanvas::Window::UIPauseWindow> Pause;
  static const TWindowHandler<UIPrivacyPreferences> PrivacyPreferences;
  static const TWindowHandler<UIRateStickmanWindow> RateStickman;
  static const TWindowHandler<UIRateWindow> RateUs;
  static const TWindowHandler<UICanvas::Window::UISettingsWindow> Settings;
  static const TWindowHandler<UI::Windows::UIShipFreeDailyRewardWindow> ShipsDailyRewards;
  static const TWindowHandler<UI::Windows::UIShipFullStreakDailyExtraRewardWindow> ShipsDailyRewardsExtraReward;
  static const TWindowHandler<UICanvas::Window::UISpecialOffer> SpecialOffer;
  static const TWindowHandler<UICanvas::Window::UISpecialOfferNoAds> SpecialOfferNoAds;
  static const TWindowHandler<UITankEndlessModeUnlocker> TankEndlessModeUnlocker;
  // The same class as Pause, whereas SinglePause has its own, so a change to UIPauseWindow shows
  // in both Pause and this one.
  static const TWindowHandler<UICanvas::Window::UIPauseWindow> TankEndlessPause;
  static const TWindowHandler<UITankModeContinuationPropose> TankModeContinuationPropose;
  static const TWindowHandler<Logic::Global::GameMode::TankMode::UILostEndlessWindow> TankModeEndlessLost;
  static const TWindowHandler<Logic::Global::GameMode::TankMode::UILostWindow> TankModeLost;
  static const TWindowHandler<Logic::Global::GameMode::TankMode::UIStarsMap> TankModeStarsMap;
  static const TWindowHandler<Logic::Global::GameMode::TankMode::UIWinWindow> TankModeWin;
  static const TWindowHandler<Logic::IAP::TankPacks::UI::UITankPack> TankPack;
  // Its template is in "TutorialSystem/", so the full path is
  // "UI/Windows/TutorialSystem/DarkPanel".
  static const TWindowHandler<UIDarkPanel> DarkPanel;
  static const TWindowHandler<View::Shop::Donation::New::UIDonationPanelReward> UIDonationPanelReward;
  static const TWindowHandler<UI::FortuneWheelWindow::UIFortuneWheel> UIFortuneWheel;
};

}  // namespace UIWindowManager

using UIWindowManager::WindowHandler;
