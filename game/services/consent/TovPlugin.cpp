/*
 * Ties the consent steps together and offers each of them on demand as well. The flow at launch
 * runs the terms, tracking and the consent form in that order and skips those not required. The
 * requests on demand go to the same step objects but do not ask IsRequired.
 */
#include "game/services/consent/TovPlugin.h"

#include "game/services/consent/AttController.h"
#include "game/services/consent/TermsPrivacyController.h"
#include "game/services/consent/TovConsentFlow.h"
#include "game/services/consent/TovThreadDispatcher.h"
#include "game/services/consent/UmpController.h"
#include "runtime/content/Content.h"

namespace TovPlug {
namespace {
// The flow keeps plain pointers to these steps, and callbacks hold on to the flow itself, so all
// four live as long as the program.
UMP::UmpController umpController;
TermPriv::TermsPrivacyController termsPrivacyController;
ATT::AttController attController;
ConsentFlow::TovConsentFlow consentFlow;
}  // namespace

void TovPlugin::Init() {
  // If loading finds nothing, Settings stays empty and the next Init tries again.
  if (!Settings) Settings = Content::Load<TovPlugSettingsData>(Tovplug::TovStrings::SettingsDataName);
  if (!TovThreadDispatcher::Exists()) SceneObject::Create("TovThreadDispatcher").Add<TovThreadDispatcher>();
}

void TovPlugin::InitConsentFlowOnFirstLaunch(Completion onFinished) {
  // Tests and sets the flag in one go. A call that is turned away does not get its onFinished run.
  if (std::exchange(isConsentFlowRunning, true)) return;
  Init();
  consentFlow.Start({&termsPrivacyController, &attController, &umpController}, [onFinished] {
    // Lowered before the completion, so that onFinished may start another flow.
    isConsentFlowRunning = false;
    if (onFinished) onFinished();
  });
}

void TovPlugin::RequestGdprConsent(Completion onFinished) {
  Init();
  umpController.RequestGdprConsent(std::move(onFinished));
}

TovPlugin::GdprConsentStatus TovPlugin::GetGdprConsentStatus() {
  int status = umpController.GetConsentStatus();
  // Casting a number outside the enum would give a value without a name. Counting from 0, 3 is
  // OBTAINED, while -1 or 4 becomes UNKNOWN.
  bool isDefined = status >= 0 && status <= static_cast<int>(GdprConsentStatus::OBTAINED);
  return isDefined ? static_cast<GdprConsentStatus>(status) : GdprConsentStatus::UNKNOWN;
}

void TovPlugin::RequestAttConsent(Completion onFinished) {
  Init();
  attController.Init(std::move(onFinished));
}

void TovPlugin::ShowTermsPrivacyPopup(Completion onFinished) {
  Init();
  termsPrivacyController.InstantiateTermsPrivacyPopup(std::move(onFinished));
}

}  // namespace TovPlug
