#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

// Leads to the privacy policy, and back to the consent form.
class UIPrivacyPreferences : public AWindowBase {
 public:
  std::string privacyUrl;
  FIELDS(UIPrivacyPreferences, AWindowBase, privacyUrl)

  void OnButtonClickSubmit();
  void OnButtonClickOpenPrivacePolicy();
  void OpenGdprPanel();
  void HidePrivacyWindow() { Destroy(Ref<SceneObject>(object)); }
  OPERATIONS(AWindowBase, OnButtonClickSubmit, OnButtonClickOpenPrivacePolicy, OpenGdprPanel, HidePrivacyWindow)

 protected:
  void InternalBack() override {}
};
