/*
 * Keeps the sign-in window in step with the account service's events. OnStart hooks them up
 * through Listen and OnDisabled drops them. A started attempt turns both buttons off, a failure
 * shows the error and turns them on again, and a success hides the window.
 * OnButtonClickRegisterEmail leads on to UIRegistrationEmail, which takes over this window's
 * sorting layer.
 */
#include "game/core/events/GameEventType.h"
#include "game/meta/map/signin/AuthEvents.h"
#include "game/meta/map/signin/UIRegistrationEmail.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/InputField.h"

class Hashtable;

// Signing in by e-mail. It follows the account service's events, and asks nothing of it.
class UIAuthorizationWindow : public AWindowBase {
 public:
  Ref<InputField> inptEmail, inptPassword;
  Ref<Button> btnEmailLogin, btnRegister;
  FIELDS(UIAuthorizationWindow, AWindowBase, inptEmail, inptPassword, btnEmailLogin, btnRegister)

  void OnButtonClickLogin() {}
  void OnButtonClickRegisterEmail();
  OPERATIONS(AWindowBase, OnButtonClickLogin, OnButtonClickRegisterEmail)

  void OnStart() override;
  void OnDisabled() override;

 private:
  void Listen(bool listens);
  void AllowButtons(bool allowed);
  void OnAuthStarted(const Hashtable&) { AllowButtons(false); }
  void OnFailed(const Hashtable& message);
  void OnSucceeded(const Hashtable&) {
    WhenOpened([this] { HideWindow(true); });
  }
};

void UIAuthorizationWindow::OnStart() {
  btnEmailLogin->clicked.Add(this, &UIAuthorizationWindow::OnButtonClickLogin);
  Listen(true);
}

void UIAuthorizationWindow::OnDisabled() {
  AWindowBase::OnDisabled();
  Listen(false);
}

// Starting and stopping share these three calls, so an event added here is dropped in OnDisabled
// too.
void UIAuthorizationWindow::Listen(bool listens) {
  AuthEvents::Follow(listens, {GameEventType::ON_AUTH_STARTED}, this, &UIAuthorizationWindow::OnAuthStarted);
  AuthEvents::Follow(listens, AuthEvents::failures, this, &UIAuthorizationWindow::OnFailed);
  AuthEvents::Follow(listens, {GameEventType::ON_AUTH_LOGIN_SUCCESS}, this, &UIAuthorizationWindow::OnSucceeded);
}

void UIAuthorizationWindow::OnButtonClickRegisterEmail() {
  // A click during the opening is dropped before anything is hidden or created.
  if (IsWindowOpening()) return;
  HideWindow(true);
  // The layer is read into the callback here, while this window's canvas is at hand, and is set on
  // the next window as that one opens.
  WindowManager::CreateWindowImmediate(
      WindowHandler::RegistrationEmail, [layer = Canvas()->sortingLayer](UIRegistrationEmail& next) {
        next.Opening.Add(Ref(&next), [layer](IWindow& opening) { opening.Canvas()->sortingLayer = layer; });
      });
}

void UIAuthorizationWindow::AllowButtons(bool allowed) {
  btnEmailLogin->interactable = btnRegister->interactable = allowed;
}

void UIAuthorizationWindow::OnFailed(const Hashtable& message) {
  AuthEvents::ShowError(message);
  // OnAuthStarted turned the buttons off; without this the player could not try again.
  AllowButtons(true);
}
