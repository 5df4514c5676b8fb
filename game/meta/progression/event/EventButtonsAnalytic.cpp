/*
 * Sends an analytics event when the button on the same object is clicked. OnCreated subscribes to
 * the button, and OnButtonClick builds the parameters from the manual pair or from live progress,
 * as the flags ask.
 */
#include "game/data/progress/DataManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Component.h"

namespace Logic::Global::GameEvents {
// Each value is one bit, so 3 asks for both.
FLAGS(SendedParams, EventProgress = 1, CampainProgress = 2)

// Reports the clicks of the button beside it.
class EventButtonsAnalytic : public Component {
 public:
  bool isManualButtonClick = false;
  std::string btnName = "ButtonName";
  SendedParams params{};
  std::string manualParamName, manualParamValue;  // given both, they are the only parameter
  FIELDS(EventButtonsAnalytic, Component, isManualButtonClick, btnName, params, manualParamName, manualParamValue)

  void OnButtonClick();
  void OnCreated() override;
};

void EventButtonsAnalytic::OnCreated() {
  Ref<Button> button = Get<Button>();
  // Without a button nothing is subscribed and no click is reported.
  if (!button) return Log::Error(Name() + " Not found button component for buttons analytic");
  button->clicked.Add(this, &EventButtonsAnalytic::OnButtonClick);
}

void EventButtonsAnalytic::OnButtonClick() {
  if (isManualButtonClick) return;
  GameMessages::EventArgs args;
  // A name without a value, or the reverse, falls through to the flags; with no flags set the
  // event goes out without parameters.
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
