/*
 * A window for the privacy policy that leaves the screen by destroying the scene object it stands
 * on.
 */
#pragma once
#include "game/services/consent/TovStrings.h"
#include "game/ui/framework/windows/AWindowBase.h"

// Leads to the privacy policy, and back to the consent form.
class UIPrivacyPreferences : public AWindowBase {
 public:
  std::string privacyUrl = Tovplug::TovStrings::PrivacyPolicyUrl;
  FIELDS(UIPrivacyPreferences, AWindowBase, privacyUrl)

  void OnButtonClickSubmit();
  void OnButtonClickOpenPrivacePolicy();
  void OpenGdprPanel();
  void HidePrivacyWindow() { Destroy(Ref<SceneObject>(object)); }
  OPERATIONS(AWindowBase, OnButtonClickSubmit, OnButtonClickOpenPrivacePolicy, OpenGdprPanel, HidePrivacyWindow)

 protected:
  // Overridden to do nothing, so going back leaves this window standing.
  void InternalBack() override {}
};
