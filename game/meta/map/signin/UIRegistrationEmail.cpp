/*
 * Follows account events between OnEnabled and OnDisabled: success hides the window, failure shows
 * the error and makes the register button usable.
 */
#include "game/meta/map/signin/UIRegistrationEmail.h"

#include "game/core/events/GameEventType.h"
#include "game/meta/map/signin/AuthEvents.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/InputField.h"

void UIRegistrationEmail::OnEnabled() {
  AWindowBase::OnEnabled();
  Listen(true);
}

void UIRegistrationEmail::OnDisabled() {
  AWindowBase::OnDisabled();
  Listen(false);
}

void UIRegistrationEmail::Listen(bool listens) {
  using enum GameEventType;
  // Linking an account counts as success here just as signing in does, so either event closes the
  // window.
  AuthEvents::Follow(listens, {ON_AUTH_LOGIN_SUCCESS, ON_AUTH_LINK_SUCCESS}, this, &UIRegistrationEmail::OnSucceeded);
  AuthEvents::Follow(listens, AuthEvents::failures, this, &UIRegistrationEmail::OnFailed);
}

void UIRegistrationEmail::OnFailed(const Hashtable& message) {
  AuthEvents::ShowError(message);
  btnRegister->interactable = true;
}
