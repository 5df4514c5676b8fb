/*
 * Records that the recommendation has been shown, reports clicks on its providers, and closes on a
 * skip.
 */
#include "game/meta/map/signin/UIFirstEntryAuthRecommend.h"

#include "game/meta/map/signin/AuthEvents.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/storage/Saved.h"

void UIFirstEntryAuthRecommend::OnCreated() {
  AWindowBase::OnCreated();
  skip->onButtonClick.Add(this, &UIFirstEntryAuthRecommend::Skip);
  ActiveWindow = this;
  // Written on creation, so the flag does not depend on how the player leaves the window.
  Saved::SetInt("Auth_FirstEntryAuthRecommend_Shown", 1);
}

void UIFirstEntryAuthRecommend::OnButtonClickEvent(const std::string& provider) {
  AuthEvents::ReportClick(provider, object);
}

void UIFirstEntryAuthRecommend::Skip() {
  CloseWindow();
  GameMessages::SendAnalyticsEvent("Auth_Skip_Click", {{"window", object.Name()}});
}
