/*
 * Connects five demo buttons to the consent calls of TovPlugin and shows the outcome on one text
 * board. The two status buttons write the current value at once, while the three request buttons
 * hand over a callback built by Telling, which writes its fixed sentence when the plugin reports
 * back. The tracking buttons are wired like the rest and then switched off.
 */
#include "game/services/consent/TovPlugin.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"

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

void MenuSceneManager::OnStart() {
  using TovPlug::TovPlugin;
  // The actions use this component, so it is registered along with them as their owner.
  auto wire = [this](Ref<Button> button, std::function<void()> action) { button->clicked.Add(Ref(this), action); };
  wire(reviewPrivacyChoicesButton,
       [this] { TovPlugin::RequestGdprConsent(Telling("Privacy choices dialog was displayed.")); });
  wire(gdprConsentStatusButton,
       [this] { textBoard->text = "GDPR consent status: " + ToText(TovPlugin::GetGdprConsentStatus()); });
  wire(requestTrackingPermissiontButton,
       [this] { TovPlugin::RequestAttConsent(Telling("Tracking permission request was displayed.")); });
  wire(trackingAuthorizationStatusButton,
       [this] { textBoard->text = "Tracking authorization status: " + ToText(TovPlugin::GetAttConsentStatus()); });
  wire(termsPrivacyButton,
       [this] { TovPlugin::ShowTermsPrivacyPopup(Telling("Terms & Privacy dialog was displayed.")); });

  for (Ref<Button> tracking : {requestTrackingPermissiontButton, trackingAuthorizationStatusButton}) {
    tracking->SetEnabled(false);
    tracking->Get<Image>()->color = {0.784f, 0.784f, 0.784f, 0.5f};
  }
}

// The answer can come after the scene has changed, so the callback keeps the board and its own
// copy of the text instead of this component, and checks the board before writing.
std::function<void()> MenuSceneManager::Telling(const std::string& text) const {
  return [board = textBoard, text] {
    if (board) board->text = text;
  };
}
