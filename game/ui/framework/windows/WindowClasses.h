/*
 * Gives WindowHandler.h the class names it needs as template arguments for its typed handlers,
 * without pulling in the windows' own headers. A bare declaration is enough there, since naming a
 * type as the argument of TWindowHandler doesn't by itself need its definition. A declaration has
 * to sit in the same namespace as the class's definition; in another one it would quietly declare
 * a second class that nobody defines. Some short names occur in several namespaces, so only the
 * qualified name tells which window is meant.
 */
#pragma once
// The classes of all windows, declared only: whoever opens one includes its header if he has something to tell it.

class FakeLoadingScreen;
// The handler in WindowHandler has the same name as this class, so it has to write
// ::TutorialMapOwlTable to reach it. The same holds for the next four classes, and for
// FakeLoadingScreen above.
class TutorialMapOwlTable;
class TutorialMapSecretLevel;
class TutorialOwlKill;
class TutorialPuzzleCardNeed;
class TutorialPuzzleComplete;
class TutorialSimple;
class UIAuthorizationWindow;
class UIBigPromo;
class UIBonusLevelsWindow;
class UIBossRewardPresenter;
class UIDarkPanel;
// Seven entries of WindowHandler open this class, among them Exit, SaveGame and PlayGamesSignIn,
// so a change to its members reaches them all.
class UIExitWindow;
class UIFacebookRewardWindow;
class UIFirstEntryAuthRecommend;
class UIHelpAimingWindow;
class UIInfoRetry;
class UIInfoWindow;
class UILanguagesWindow;
class UILevelModeContinuationPropose;
class UILoadSavedGame;
class UIOfferX2Window;
class UIOverlayShopButton;
class UIPlayerTasksWindow;
class UIPrivacyPreferences;
class UIRateStickmanWindow;
class UIRateWindow;
class UIRegistrationEmail;
class UIReward;
class UIRewardsChestClosedWindow;
class UISecretLevelCardPanel;
class UITankEndlessModeUnlocker;
class UITankModeContinuationPropose;
class UIWheelFortune;

namespace Logic::Boosters::UI {
class UIBoostersBuyWindow;
class UIBoostersSelectionWindow;
}  // namespace Logic::Boosters::UI

namespace Logic::Global::GameEvents {
class UIArtifactPurchases;
class UIChristmasHelpWindow;
class UIPresentsWindow;
class UIPromoWindow;
}  // namespace Logic::Global::GameEvents

namespace Logic::Global::GameEvents::Christmas {
// One of three classes called UILostWindow; the others are in TankMode and in UICanvas::Window.
// UIWinWindow exists three times in the same way.
class UILostWindow;
class UIWinWindow;
}  // namespace Logic::Global::GameEvents::Christmas

namespace Logic::Global::GameMode::TankMode {
class UILostEndlessWindow;
class UILostWindow;
class UIStarsMap;
class UIWinWindow;
}  // namespace Logic::Global::GameMode::TankMode

namespace Logic::IAP::TankPacks::UI {
class UITankPack;
}  // namespace Logic::IAP::TankPacks::UI

namespace UI::Customization {
class UICustomizationWindow;
}  // namespace UI::Customization

namespace UI::FortuneWheelWindow {
// A separate class from the global UIWheelFortune: the handler UIFortuneWheel opens this one, the
// handler WheelFortune the other.
class UIFortuneWheel;
class UIFortuneWheelPremiumPropose;
class UIFortuneWheelRewardWithPropose;
}  // namespace UI::FortuneWheelWindow

namespace UI::Rewarding {
class UIRewardWindow;
}  // namespace UI::Rewarding

namespace UI::RookiePack {
class UIRookiePackPropose;
}  // namespace UI::RookiePack

namespace UI::SingleMode {
class UIEndlessModeContinuationPropose;
class UINewSingleLostWindow;
class UISingleBuyNewCards;
}  // namespace UI::SingleMode

namespace UI::Subscriptions {
class UISubscriptionBoughtInfoWindow;
class UISubscriptionInfoWindow;
class UISubscriptionWindow;
}  // namespace UI::Subscriptions

namespace UI::Windows {
class UIRewardChestWithAdWindow;
class UIShipFreeDailyRewardWindow;
class UIShipFullStreakDailyExtraRewardWindow;
}  // namespace UI::Windows

namespace UICanvas::Window {
class UIAchievementsWindow;
class UIAuthByCredentialsWindow;
class UIBonusIAPInfoWindow;
class UIBonusIAPOpenedWindow;
class UIBonusIAPReceive;
class UIConfirmLessProgress;
class UIDailyRewardCalendar;
class UIDonationPanel;
class UIGoToShopWindow;
class UIGoldStatisticsWindow;
class UIInformationsWindow;
class UIItemOpenedWindow;
class UILoadingGameScreen;
class UILostContinueWindow;
class UILostWindow;
class UIPackSelect;
class UIPackWindow;
class UIPauseWindow;
class UIPaywallAdIAPPropose;
class UIPaywallIAPPropose;
class UISettingsWindow;
class UISingleLostWindow;
class UISinglePauseWindow;
class UISpecialOffer;
class UISpecialOfferNoAds;
class UISpecialPackIAPPropose;
class UIWaitingLoadBundle;
class UIWinWindow;
}  // namespace UICanvas::Window

namespace UICanvas::Window::Common {
class UIDialogWindow;
class UIDialogWindowAlt;
class UIInfoSliderWindow;
}  // namespace UICanvas::Window::Common

namespace View::Shop::Donation::New {
class UIDonationPanelReward;
}  // namespace View::Shop::Donation::New
