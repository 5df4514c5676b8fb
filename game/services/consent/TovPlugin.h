#pragma once
#include "game/services/consent/IConsentStep.h"
#include "game/services/consent/TovPlugSettingsData.h"
#include "runtime/object/Enum.h"

namespace TovPlug {
// All that the game asks about the player's consent. Completions run on the main thread.
class TovPlugin {
 public:
  INNER_ENUM(GdprConsentStatus, UNKNOWN, NOT_REQUIRED, REQUIRED, OBTAINED)
  INNER_ENUM(AttStatus, AUTHORIZED, DENIED, NOT_DETERMINED, RESTRICTED)

  static inline Ref<TovPlugSettingsData> Settings;  // without them no step is required

  // Loads the settings and makes the dispatcher, unless they are there. Every request begins with it.
  static void Init();

  // Terms, tracking and the consent form, at every launch: each knows whether it has anything to show. Ignored while a
  // flow runs.
  static void InitConsentFlowOnFirstLaunch(Completion onFinished);

  static void RequestGdprConsent(Completion onFinished);  // dropped while another request is pending
  static GdprConsentStatus GetGdprConsentStatus();
  static void RequestAttConsent(Completion onFinished);
  static AttStatus GetAttConsentStatus() { return AttStatus::NOT_DETERMINED; }
  static void ShowTermsPrivacyPopup(Completion onFinished);

 private:
  static inline bool isConsentFlowRunning = false;
};
}  // namespace TovPlug
