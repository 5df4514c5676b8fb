/*
 * Sets up the sign-in window's title and reward icon and follows the account events while the
 * window is enabled. A start event raises a static flag; success, cancel, timeout or failure
 * lowers it, and a failure also shows its text. The flag is shared by all windows of this class,
 * and its handlers run only while one of them is listening. Taps are just reported to analytics.
 */
#include "game/core/events/GameEventType.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/map/signin/AuthEvents.h"
#include "game/meta/map/windows/UIInfoRetry.h"
#include "game/services/saves/windows/OpenOverAll.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/platform/Device.h"
#include "runtime/storage/Saved.h"

class Hashtable;
class Sprite;

// The button of one way to sign in, with the marks of how that went.
struct AuthServiceButton {
  Ref<Sprite> LoggedInState, LoggedOutState;
  Ref<UIButton> Button;
  Ref<Image> CheckMark, ErrorMark;
  RECORD(LoggedInState, LoggedOutState, Button, CheckMark, ErrorMark)

  void SetState(bool btnState, bool errorMarkState) const;
};

namespace UICanvas::Window {
// Lists the ways to sign in. It follows the account service's events; its buttons ask nothing of it.
class UIAuthByCredentialsWindow : public AAutoOpenWindow {
 public:
  Ref<Text> title;
  Ref<SceneObject> signInRewardIcon;
  ::AuthServiceButton playServicesBtn, facebookBtn, emailBtn;
  Ref<UIButton> signOutButton;
  FIELDS(UIAuthByCredentialsWindow, AAutoOpenWindow, title, signInRewardIcon, playServicesBtn, facebookBtn, emailBtn,
         signOutButton)

  static inline bool isAuthenticatingProcessLaunched = false;

  // Without a network it says so, and offers to try again.
  static bool IsInternetReachable(std::function<void()> onRetry);
  bool CanAuthorizing(const std::function<void()>& /*from*/) const { return false; }
  void OnButtonClickEvent(const std::string& provider);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Listen(bool listens);
  void OnAuthStarted(const Hashtable&) { isAuthenticatingProcessLaunched = true; }
  void OnAuthEnded(const Hashtable&) { isAuthenticatingProcessLaunched = false; }
  void OnFailed(const Hashtable& message);
};
}  // namespace UICanvas::Window

// The error mark follows its own argument, and the check mark needs both to be false. So (true,
// false) gives a button to tap with no mark, (false, false) a locked one with the check mark, and
// (true, true) one to tap with the error mark.
void AuthServiceButton::SetState(bool btnState, bool errorMarkState) const {
  Button->SetInteractable(btnState);
  Button->Get<Image>()->sprite = btnState ? LoggedInState : LoggedOutState;
  CheckMark->object.SetActive(!btnState && !errorMarkState);
  ErrorMark->object.SetActive(errorMarkState);
}

namespace UICanvas::Window {
void UIAuthByCredentialsWindow::OnCreated() {
  constexpr float roomForReward = 20;
  AAutoOpenWindow::OnCreated();
  // Only a stored 1 counts as rewarded; any other number gives the first-time title and the icon.
  bool isRewarded = Saved::GetInt("AuthReward") == 1;
  title->text =
      LocalizationManager::GetColoredTextByKey(isRewarded ? "Settings_AuthTittle_SecondTime" : "Settings_AuthTittle");
  signInRewardIcon->SetActive(!isRewarded);
  // Sets x outright, to -20 beside the icon or 0 without it, and keeps y. The place set in the
  // template for x is thus overridden.
  title->rect.SetPlace({isRewarded ? 0 : -roomForReward, title->rect.Place().y});
}

void UIAuthByCredentialsWindow::OnEnabled() {
  AAutoOpenWindow::OnEnabled();
  Listen(true);
}

void UIAuthByCredentialsWindow::OnDisabled() {
  AAutoOpenWindow::OnDisabled();
  Listen(false);
}

// Adds and removes through the same calls, so each handler added on enabling is also removed on
// disabling.
void UIAuthByCredentialsWindow::Listen(bool listens) {
  using enum GameEventType;
  using Self = UIAuthByCredentialsWindow;
  AuthEvents::Follow(listens, {ON_AUTH_STARTED}, this, &Self::OnAuthStarted);
  AuthEvents::Follow(listens,
                     {ON_AUTH_LOGIN_SUCCESS, ON_AUTH_LINK_SUCCESS, ON_USER_CANCEL_LOGIN_PROCESS, ON_LOGIN_TIMEOUT},
                     this, &Self::OnAuthEnded);
  // Each failure has two handlers: this one lowers the flag and the next shows the error.
  AuthEvents::Follow(listens, AuthEvents::failures, this, &Self::OnAuthEnded);
  AuthEvents::Follow(listens, AuthEvents::failures, this, &Self::OnFailed);
  // A mail that couldn't be sent shows its error but leaves the flag as it is, since OnAuthEnded
  // isn't attached here.
  AuthEvents::Follow(listens, {ON_MAIL_SEND_FAILED}, this, &Self::OnFailed);
}

void UIAuthByCredentialsWindow::OnFailed(const Hashtable& message) { AuthEvents::ShowError(message); }

void UIAuthByCredentialsWindow::OnButtonClickEvent(const std::string& provider) {
  AuthEvents::ReportClick(provider, object);
}

// Doesn't wait for the player's answer. On false the caller should stop, as the retry window has
// been asked for and onRetry was passed on to it by value.
bool UIAuthByCredentialsWindow::IsInternetReachable(std::function<void()> onRetry) {
  if (Device::HasNetwork()) return true;
  WindowManager::CreateWindowImmediate(WindowHandler::InfoNoInternet, [onRetry](UIInfoRetry& window) {
    OpenOverAll(window);
    window.Initialize(onRetry);
  });
  return false;
}
}  // namespace UICanvas::Window
