/*
 * Plays the consent dialogue with a card as its form. A request either ends at once or opens the
 * card, whose closing ends it later; both ways lead through End, which picks the error or the
 * completion.
 */
#include "runtime/platform/consent/LocalConsent.h"

#include "runtime/object/SceneObject.h"
#include "runtime/platform/StandInCard.h"
#include "runtime/text/Format.h"

namespace {
LocalConsent localConsent;
}

ConsentService& ConsentService::Current() { return localConsent; }

bool LocalConsent::Set(const std::string& setting, const std::string& value) {
  if (setting != "status") return false;
  statusThrows = value == "throws";
  status = ParseInt(value).value_or(Unknown);
  return statusThrows || ParseInt(value);
}

// An open form waits for the player, however long that takes.
int LocalConsent::GetConsentStatus() {
  if (statusThrows) throw std::runtime_error("the consent status can't be read");
  return form ? Required : status;
}

void LocalConsent::RequestConsentIfRequired(Callback callback) {
  Note("requestConsentIfRequired");
  // Any status but Required, Unknown too, ends the request without a form.
  status == Required ? ShowForm(callback) : End(callback);
}

void LocalConsent::RequestConsent(Callback callback) {
  Note("requestConsent");
  ShowForm(callback);
}

void LocalConsent::ShowForm(const Callback& callback) {
  if (!Fails() && manner != Manner::Silent) form = StandInCard::Show("Consent");
  // Without a card the request ends here, and the status stays as it was.
  if (!form) return End(callback);
  callback.onFormOpen();
  form->onClosed = [this, callback](bool accepted) {
    Note(accepted ? "accepted" : "refused");
    // A refusal counts as well: the status says that the player has answered, not what.
    status = Obtained;
    End(callback);
  };
}

void LocalConsent::End(const Callback& callback) {
  // Asked when the request ends, so a form that opened can still end in an error.
  if (Fails())
    Answer([callback] { callback.onError("the stand-in was told to fail"); });
  else
    Answer(callback.onComplete);
}

void LocalConsent::StopProcess() {
  Note("stopProcess");
  if (form) Destroy(Ref<SceneObject>(form->object));
}
