/*
 * Sign-in window whose buttons are off from the start of an attempt until it fails, and which
 * hides on success. Listen takes one flag for both directions, so OnStart and OnDisabled go
 * through the same list of events.
 */
#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Hashtable;
class InputField;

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
