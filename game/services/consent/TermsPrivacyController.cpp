/*
 * Shows the terms popup and passes on the completion once the player continues. Init is the step
 * of the flow and looks at the saved mark first; InstantiateTermsPrivacyPopup is also called on
 * demand and shows the popup regardless of the mark.
 */
#include "game/services/consent/TermsPrivacyController.h"

#include "game/services/consent/TermsPrivacyPopup.h"
#include "game/services/consent/TovPlugin.h"
#include "game/services/consent/TovThreadDispatcher.h"
#include "runtime/Log.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"

namespace TovPlug::TermPriv {
using Tovplug::TovStrings;

bool TermsPrivacyController::IsRequired() const {
  return TovPlugin::Settings && TovPlugin::Settings->showTermsPrivacyOnFirstLaunch;
}

void TermsPrivacyController::Init(Completion onComplete) {
  // Going through the queue lets the next step start from the dispatcher's frame and not inside
  // the button's handler.
  Completion queue = [onComplete] { TovThreadDispatcher::Enqueue(onComplete); };
  if (Saved::Has(TovStrings::TermsPrivacyPopupShownKey)) return queue();
  InstantiateTermsPrivacyPopup(queue);
}

void TermsPrivacyController::InstantiateTermsPrivacyPopup(Completion onComplete) {
  auto source = Content::Load<SceneObject>(TovStrings::TermsPrivacyPopupName);
  if (!source) {
    Log::Error(std::string("The template ") + TovStrings::TermsPrivacyPopupName + " was not found");
    // A missing template must not hold up the flow, so the completion is queued as if the popup
    // had been closed.
    return TovThreadDispatcher::Enqueue(onComplete);
  }
  Ref<SceneObject> canvas = Copy(Content::LoadTemplate(std::string("UI/") + TovStrings::RuntimeCanvasName));
  Ref<SceneObject> popup = Copy(source, canvas->transform);
  popup->Get<TermsPrivacyPopup>()->onComplete = std::move(onComplete);
  RectTransform::Of(popup->transform).SetPlace({});
  // Comes after the template check, so a launch that could not show the popup leaves no mark.
  Saved::SetInt(TovStrings::TermsPrivacyPopupShownKey, 1);
}

}  // namespace TovPlug::TermPriv
