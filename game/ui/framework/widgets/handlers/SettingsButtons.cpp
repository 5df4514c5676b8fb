// The buttons of UIBase that lead to settings, to the maker's pages and to the services of the device.
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/map/FacebookManager.h"
#include "game/meta/progression/rating/IRatingsController.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/services/saves/PlayService_SavedGame.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/widgets/WindowName.h"
#include "game/ui/framework/widgets/handlers/MakerLinks.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/platform/Device.h"

namespace {
using Reports = Grindle::Assets::Scripts::Analytics::Analytics;

void ReportSettingsClick(Reports::SettingsButtonName button) { Reports::Settings_btn_click(button); }
}  // namespace

// Nothing here looks at the loading screen, so a handler that must not open a window over it
// checks first, as OnButtonClickSettings does.
void UIBase::ClickAndOpen(WindowName name) {
  ClickSoundPlay();
  LoadWindow(ToText(name));
}

void UIBase::OnButtonClickSettings() {
  // The report comes before the check, so a click during the loading screen is still counted
  // though it opens nothing.
  Reports::Main_menu_btn_click(Reports::MainMenuButtonName::Settings);
  if (!LoadgameManager::IsLoadingScreenActive) ClickAndOpen(WindowName::Settings);
}

void UIBase::OnButtonClickLanguage() {
  ClickAndOpen(WindowName::Languages);
  ReportSettingsClick(Reports::SettingsButtonName::Language);
}

void UIBase::OnButtonClickInformation() {
  ClickAndOpen(WindowName::Information);
  GameMessages::OnInfoCommunityClicked();
  ReportSettingsClick(Reports::SettingsButtonName::Info);
}

void UIBase::OnButtonClickInformationCommunity() {
  ClickAndOpen(WindowName::InfoCommunity);
  GameMessages::OnInfoSuppportClicked();
  ReportSettingsClick(Reports::SettingsButtonName::Community);
}

void UIBase::OnButtonClickWithdrawContent() {
  ClickAndOpen(WindowName::PrivacyPreferences);
  ReportSettingsClick(Reports::SettingsButtonName::Privacy);
}

void UIBase::OnButtonClickExit() { ClickAndOpen(WindowName::Exit); }

// Turning notifications off takes a second step, while turning them on happens at once. With a
// stored 1 the click only opens the OffNotifications window, and
// OnButtonClickOffNotificationsConfirm does the switching; with another value, such as 0, they are
// enabled right here.
void UIBase::OnButtonClickOffNotifications() {
  ClickSoundPlay();
  if (Logic::Global::DataManager::instance->GetPlayerNotifications() == 1) {
    LoadWindow(ToText(WindowName::OffNotifications));
  } else {
    Logic::Global::DataManager::instance->EnableNotificataions();
    GameMessages::OnNotificationEnabled();
  }
  // Sent on both paths, so it counts the click and not a change of the setting.
  ReportSettingsClick(Reports::SettingsButtonName::Notification);
}

void UIBase::OnButtonClickOffNotificationsConfirm() {
  // The qualified name runs UIBase's own version even if a derived class overrides it, as in the
  // handlers below that close their window first.
  UIBase::OnButtonClickCloseWindow();
  Logic::Global::DataManager::instance->DisableNotifications();
  GameMessages::OnNotificationDisabled();
}

void UIBase::OpenRateWindow() {
  // A repeated call must not stack a second rate window, so one that is open or waiting in the
  // queue is enough to refuse, as is a window in the middle of opening.
  if (!IsWindowOpening() && !WindowManager::Utility::IsWindowOpenedOrQueued(WindowHandler::RateUs))
    WindowManager::CreateWindowImmediate(WindowHandler::RateUs.AsBase());
}

// Goes straight to the ratings controller without OpenRateWindow, so InitController and its
// controller must exist by the time the button can be pressed.
void UIBase::OnButtonClickRateGame() {
  ReportSettingsClick(Reports::SettingsButtonName::Rate);
  Reports::Rate_click(Reports::RateClickSource::Settings);
  InitController::instance->ratingsController->RatingsAccepted();
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::GameRatings("Button_Rate");
}

// The address alone decides which page opens. The service name goes only to the message, so
// changing one of the strings passed below changes what is reported and not where the player
// lands.
void UIBase::VisitSocialPage(const std::string& address, const std::string& service) {
  ClickSoundPlay();
  Device::OpenAddress(address);
  GameMessages::OnSocialClick(service);
}

void UIBase::OnButtonClickTwetter() { VisitSocialPage(MakerLinks::Get().twitter, "Twitter"); }
void UIBase::OnButtonClickFacebook() { VisitSocialPage(MakerLinks::Get().facebook, "Facebook"); }
void UIBase::OnButtonClickGooglePlus() { VisitSocialPage(MakerLinks::Get().googlePlus, "GPlus"); }
void UIBase::OnButtonClickVK() { VisitSocialPage(MakerLinks::Get().vk, "VK"); }
void UIBase::OnButtonClickDiscord() { VisitSocialPage(MakerLinks::Get().discord, "Discord"); }

// Does not go through VisitSocialPage, since that would also send the message of a social click.
void UIBase::OnButtonClickMoreGames() {
  ClickSoundPlay();
  Device::OpenAddress(MakerLinks::Get().moreGames);
}

void UIBase::OnButtonClickMailSupport() {
  Device::OpenAddress(MakerLinks::Get().MailToSupport("Pobblex Support", " "));
  GameMessages::OnSupportMailClick();
}

void UIBase::OnButtonClickFacebookLogin() {
  FacebookManager::Instance().Login();
  GameMessages::OnFacebookLoginClick();
}

void UIBase::OnButtonClickFacebookLogout() { FacebookManager::Instance().Logout(); }

void UIBase::OnButtonClickFacebookInvite() {
  // Returns before the message as well, so unlike the Settings button a click during loading is
  // not reported here.
  if (LoadgameManager::IsLoadingScreenActive) return;
  FacebookManager::Instance().Invite();
  GameMessages::OnFacebookInviteClick();
}

void UIBase::OnButtonClickFacebookShare() {
  if (LoadgameManager::IsLoadingScreenActive) return;
  FacebookManager::Instance().Share();
  GameMessages::OnFacebookShareClick();
}

void UIBase::OnButtonClickShare() {
  ClickSoundPlay();
  InitController::instance->ShareButtonClicked();
}

void UIBase::OnButtonClickSignOut() {
  UIBase::OnButtonClickCloseWindow();
  PlayService_SavedGame::Instance().PlayService_SignOUT();
}

void UIBase::SavegameLoadConfirm(bool) {
  UIBase::OnButtonClickCloseWindow();
  GameMessages::LoadGameConfirmed();
}

// Either answer closes the window, but only a yes goes on to raise savegameClicked and send the
// message.
void UIBase::SaveGameConfirm(bool answer) {
  UIBase::OnButtonClickCloseWindow();
  if (!answer) return;
  EventManager::savegameClicked();
  GameMessages::SaveGameConfirmed();
}
