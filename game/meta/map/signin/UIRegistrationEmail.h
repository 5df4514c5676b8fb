#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Hashtable;
class InputField;

// A new account by e-mail. It follows the account service's events, and asks nothing of it.
class UIRegistrationEmail : public AWindowBase {
 public:
  Ref<InputField> inptEmail, inptPassword, inptConfirmPassword;
  Ref<Button> btnRegister;
  FIELDS(UIRegistrationEmail, AWindowBase, inptEmail, inptPassword, inptConfirmPassword, btnRegister)

  void OnButtonClickRegisterAccount() {}
  OPERATIONS(AWindowBase, OnButtonClickRegisterAccount)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Listen(bool listens);
  void OnFailed(const Hashtable& message);
  void OnSucceeded(const Hashtable&) {
    WhenOpened([this] { HideWindow(true); });
  }
};
