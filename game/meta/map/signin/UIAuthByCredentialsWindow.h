#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Hashtable;
class Sprite;
class Text;
class UIButton;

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
