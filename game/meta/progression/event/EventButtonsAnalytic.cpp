#include "game/meta/progression/event/EventButtonsAnalytic.h"

#include "game/data/progress/DataManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"

namespace Logic::Global::GameEvents {
void EventButtonsAnalytic::OnCreated() {
  Ref<Button> button = Get<Button>();
  if (!button) return Log::Error(Name() + " Not found button component for buttons analytic");
  button->clicked.Add(this, &EventButtonsAnalytic::OnButtonClick);
}

void EventButtonsAnalytic::OnButtonClick() {
  if (isManualButtonClick) return;
  GameMessages::EventArgs args;
  if (!manualParamName.empty() && !manualParamValue.empty()) {
    args.emplace_back(manualParamName, manualParamValue);
  } else {
    if (HasFlag(params, SendedParams::EventProgress))
      args.emplace_back("event_progress", GameEventsManager::LevelsModel()->GetCorrectLastLevel());
    if (HasFlag(params, SendedParams::CampainProgress))
      args.emplace_back("campaign_progress", DataManager::instance->LastOpenedLevel);
  }
  GameMessages::SendAnalyticsEvent(btnName + "_click", args);
}
}  // namespace Logic::Global::GameEvents
