#pragma once
#include "runtime/object/Component.h"

class Button;
class Text;

// For trying the consent flow outside the game: a button for each request, and a board for its answer.
class MenuSceneManager : public Component {
 public:
  Ref<Button> reviewPrivacyChoicesButton, gdprConsentStatusButton, requestTrackingPermissiontButton,
      trackingAuthorizationStatusButton, termsPrivacyButton;
  Ref<Text> textBoard;
  FIELDS(MenuSceneManager, Component, reviewPrivacyChoicesButton, gdprConsentStatusButton,
         requestTrackingPermissiontButton, trackingAuthorizationStatusButton, termsPrivacyButton, textBoard)

  void OnStart() override;

 private:
  std::function<void()> Telling(const std::string& text) const;
};
