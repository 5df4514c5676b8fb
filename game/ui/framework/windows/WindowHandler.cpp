/*
 * Gives the handlers declared in WindowHandler.h their template paths and builds the list of them
 * all. Each WINDOW line defines one static member from a ListedAt, whose conversion puts the
 * common folder before the path, makes the typed handler and adds a copy to the list. This happens
 * during static initialization, from top to bottom, so the helpers have to stay above the WINDOW
 * lines. Handlers made later from a name or a path take another way and don't enter the list.
 */
#include "game/ui/framework/windows/WindowHandler.h"

#include "game/ui/framework/windows/WindowManager.h"

namespace UIWindowManager {

namespace {
// Part of the real resource path, so the text has to match the folder exactly, brackets and spaces
// included. Achievements, for example, becomes "UI/Windows/Disabled(removed textures
// references)/Achievements". It must be defined before the WINDOW lines, which read it while they
// are being initialized.
const std::string disabledFolder = "Disabled(removed textures references)/";
// Has to be constructed before the first WINDOW line pushes into it. Within one source file,
// objects like these are initialized in the order of their definitions, so moving this below the
// table would make the handlers write to a vector that doesn't exist yet.
std::vector<IWindowHandler> listedHandlers;

// Becomes the handler of whatever class is asked for, and notes it in the list of all.
struct ListedAt {
  // Relative to the windows folder and without a leading slash, because the folder's own path
  // already ends with one.
  std::string path;
  // T isn't given anywhere in the table: the compiler deduces it from the member being
  // initialized. DarkPanel is declared as TWindowHandler<UIDarkPanel>, so its line calls this
  // conversion with T = UIDarkPanel.
  template <class T>
  operator TWindowHandler<T>() const {
    // The folder path is a constexpr pointer, so it is ready even this early; a std::string
    // defined in another source file might not be.
    TWindowHandler<T> handler(WindowManager::WINDOWS_RESOURCES_FOLDER_PATH + path);
    // Runs once for each conversion, so one WINDOW line adds one entry. The elements are plain
    // IWindowHandler, so whoever walks the list doesn't get the window class as a type.
    listedHandlers.push_back(handler);
    return handler;
  }
};
}  // namespace

// Only puts the folder in front: "Pause" gives "UI/Windows/Pause". Subfolders belong to the name,
// so DarkPanel would be reached with "TutorialSystem/DarkPanel". Nothing here checks that such a
// template exists.
TWindowHandler<AWindowBase> WindowHandler::FromName(const std::string& windowName) {
  return FromResouresPath(WindowManager::WINDOWS_RESOURCES_FOLDER_PATH + windowName);
}

// The path is taken as it stands, with no folder added, so it has to begin with "UI/Windows/"
// itself if the template lies there. The result is typed with the base class, so an initializer
// passed along with it receives an AWindowBase.
TWindowHandler<AWindowBase> WindowHandler::FromResouresPath(const std::string& windowResourcesPath) {
  return TWindowHandler<AWindowBase>(windowResourcesPath);
}

// Hands out the list itself, not a copy. It is complete only once the static initialization of
// this source file is over; other static initializers may find it empty or half filled.
const std::vector<IWindowHandler>& WindowHandler::GetAllHandlersReflection() { return listedHandlers; }

// decltype takes the full type from the header, const included, so a window's class is written
// down in one place only. A name that the header doesn't declare fails to compile here, and a
// declared name without a line here fails at link time as soon as it is used.
#define WINDOW(name, path) decltype(WindowHandler::name) WindowHandler::name = ListedAt{path};
// The order of these lines is the order of the list, whatever the header's order is, so both
// should be changed together. The path may differ from the name: SingleLost lies at
// "SingleMode/SingleLost" below the disabled folder.
WINDOW(BigPromoWindow, "BigPromoWindow")
WINDOW(BossRewards, "BossRewards")
WINDOW(DialogWindow, "DialogWindow")
WINDOW(DialogWindowLongText, "DialogWindowLongText")
WINDOW(Achievements, disabledFolder + "Achievements")
WINDOW(AuthByCredentials, disabledFolder + "AuthByCredentials")
WINDOW(Authorization, disabledFolder + "Authorization")
WINDOW(BattlePassEndRewards, disabledFolder + "BattlePassEndRewards")
WINDOW(BonusIapInfoWindow, disabledFolder + "BonusIapInfoWindow")
WINDOW(BonusIAPOpenedWindow, disabledFolder + "BonusIAPOpenedWindow")
WINDOW(BonusIAPReceive, disabledFolder + "BonusIAPReceive")
WINDOW(BonusLevels, disabledFolder + "BonusLevels")
WINDOW(BoostersBuyPopUpWindow, disabledFolder + "BoostersBuyPopUpWindow")
WINDOW(BoostersSelectionPopUpWindow, disabledFolder + "BoostersSelectionPopUpWindow")
WINDOW(CustomizationWindow, disabledFolder + "CustomizationWindow")
WINDOW(DailyRewardCalendar, disabledFolder + "DailyRewardCalendar")
WINDOW(EndlessModeSelector, disabledFolder + "EndlessModeSelector")
WINDOW(FacebookReward, disabledFolder + "FacebookReward")
WINDOW(FirstEntryAuthRecommend, disabledFolder + "FirstEntryAuthRecommend")
WINDOW(InfoNoInternet, disabledFolder + "InfoNoInternet")
WINDOW(InfoSliderWindow, disabledFolder + "InfoSliderWindow")
WINDOW(LevelModeContinuationPropose, disabledFolder + "LevelModeContinuationPropose")
WINDOW(LoadGame, disabledFolder + "LoadGame")
WINDOW(LoadingGameScreen, disabledFolder + "LoadingGameScreen")
WINDOW(LoadSavedGame, disabledFolder + "LoadSavedGame")
WINDOW(Lost, disabledFolder + "Lost")
WINDOW(LostContinue, disabledFolder + "LostContinue")
WINDOW(PackSelect, disabledFolder + "PackSelect")
WINDOW(PaywallAdIAPPropose, disabledFolder + "PaywallAdIAPPropose")
WINDOW(PaywallIAPPropose, disabledFolder + "PaywallIAPPropose")
WINDOW(PlayerTasks, disabledFolder + "PlayerTasks")
WINDOW(PlayerTasksReward, disabledFolder + "PlayerTasksReward")
WINDOW(PlayGamesError, disabledFolder + "PlayGamesError")
WINDOW(PlayGamesSignIn, disabledFolder + "PlayGamesSignIn")
WINDOW(PlayGamesSignOut, disabledFolder + "PlayGamesSignOut")
WINDOW(RegistrationEmail, disabledFolder + "RegistrationEmail")
WINDOW(Reward, disabledFolder + "Reward")
WINDOW(RewardChestWithAdWindow, disabledFolder + "RewardChestWithAdWindow")
WINDOW(RewardsChestClosedWindow, disabledFolder + "RewardsChestClosedWindow")
WINDOW(RewardsChestWindow, disabledFolder + "RewardsChestWindow")
WINDOW(RewardWindow, disabledFolder + "RewardWindow")
WINDOW(RewriteGameData, disabledFolder + "RewriteGameData")
WINDOW(RookiePackPropose, disabledFolder + "RookiePackPropose")
WINDOW(SaveGame, disabledFolder + "SaveGame")
WINDOW(SecretLevelCardCounterPanel, disabledFolder + "SecretLevelCardCounterPanel")
WINDOW(EndlessModeContinuationPropose, disabledFolder + "SingleMode/EndlessModeContinuationPropose")
WINDOW(SingleBuyNewTickets, disabledFolder + "SingleMode/SingleBuyNewTickets")
WINDOW(SingleLost, disabledFolder + "SingleMode/SingleLost")
WINDOW(SingleMasterLost, disabledFolder + "SingleMode/SingleMasterLost")
WINDOW(SinglePause, disabledFolder + "SingleMode/SinglePause")
WINDOW(SpecialPackIAPPropose, disabledFolder + "SpecialPackIAPPropose")
WINDOW(SpecialPackIAPProposeNew, disabledFolder + "SpecialPackIAPProposeNew")
WINDOW(StarterPack, disabledFolder + "StarterPack")
WINDOW(TankModeInfo, disabledFolder + "TankModeInfo")
WINDOW(TutorialMapOwlTable, disabledFolder + "Tutorial/TutorialMapOwlTable")
WINDOW(TutorialMapSecretLevel, disabledFolder + "Tutorial/TutorialMapSecretLevel")
WINDOW(TutorialOwlKill, disabledFolder + "Tutorial/TutorialOwlKill")
WINDOW(TutorialPuzzleCardNeed, disabledFolder + "Tutorial/TutorialPuzzleCardNeed")
WINDOW(TutorialPuzzleComplete, disabledFolder + "Tutorial/TutorialPuzzleComplete")
WINDOW(TutorialPuzzleGameplay, disabledFolder + "Tutorial/TutorialPuzzleGameplay")
WINDOW(TutorialSecretLevelKillEnemy, disabledFolder + "Tutorial/TutorialSecretLevelKillEnemy")
WINDOW(UIFortuneWheelPremiumPropose, disabledFolder + "UIFortuneWheelPremiumPropose")
WINDOW(UIFortuneWheelRewardWithPropose, disabledFolder + "UIFortuneWheelRewardWithPropose")
WINDOW(UISubscriptionBoughtInfoWindow, disabledFolder + "UISubscriptionBoughtInfoWindow")
WINDOW(UISubscriptionInfoWindow, disabledFolder + "UISubscriptionInfoWindow")
WINDOW(UISubscriptionWindow, disabledFolder + "UISubscriptionWindow")
WINDOW(WaitingLoadBundleWindow, disabledFolder + "WaitingLoadBundleWindow")
WINDOW(WheelFortune, disabledFolder + "WheelFortune")
WINDOW(Win, disabledFolder + "Win")
WINDOW(ArtifactPurchases, "Disabled/ArtifactPurchases")
WINDOW(ChristmasHelpWindow, "Disabled/ChristmasHelpWindow")
WINDOW(ChristmasPresentsWindow, "Disabled/ChristmasPresentsWindow")
WINDOW(ChristmasPromoWindow, "Disabled/ChristmasPromoWindow")
WINDOW(GameEventsLost, "Disabled/GameEventsLost")
WINDOW(GameEventsWin, "Disabled/GameEventsWin")
WINDOW(DonatePanel, "DonatePanel")
WINDOW(Exit, "Exit")
WINDOW(FakeLoadingScreen, "FakeLoadingScreen")
WINDOW(GoldStatisticsWindow, "GoldStatisticsWindow")
WINDOW(GoToShop, "GoToShop")
WINDOW(HelpAiming, "HelpAiming")
WINDOW(Info, "Info")
WINDOW(InfoCommunity, "InfoCommunity")
WINDOW(InfoIAP, "InfoIAP")
WINDOW(Information, "Information")
WINDOW(InfoX2Window, "InfoX2Window")
WINDOW(ItemOpenedWindow, "ItemOpenedWindow")
WINDOW(Languages, "Languages")
WINDOW(OfferX2Window, "OfferX2Window")
WINDOW(OffNotifications, "OffNotifications")
WINDOW(OverlayShopButton, "OverlayShopButton")
WINDOW(Pause, "Pause")
WINDOW(PrivacyPreferences, "PrivacyPreferences")
WINDOW(RateStickman, "RateStickman")
WINDOW(RateUs, "RateUs")
WINDOW(Settings, "Settings")
WINDOW(ShipsDailyRewards, "ShipsDailyRewards")
WINDOW(ShipsDailyRewardsExtraReward, "ShipsDailyRewardsExtraReward")
WINDOW(SpecialOffer, "SpecialOffer")
WINDOW(SpecialOfferNoAds, "SpecialOfferNoAds")
WINDOW(TankEndlessModeUnlocker, "TankEndlessModeUnlocker")
WINDOW(TankEndlessPause, "TankEndlessPause")
WINDOW(TankModeContinuationPropose, "TankModeContinuationPropose")
WINDOW(TankModeEndlessLost, "TankModeEndlessLost")
WINDOW(TankModeLost, "TankModeLost")
WINDOW(TankModeStarsMap, "TankModeStarsMap")
WINDOW(TankModeWin, "TankModeWin")
WINDOW(TankPack, "TankPack")
WINDOW(DarkPanel, "TutorialSystem/DarkPanel")
WINDOW(UIDonationPanelReward, "UIDonationPanelReward")
WINDOW(UIFortuneWheel, "UIFortuneWheel")
#undef WINDOW

}  // namespace UIWindowManager
