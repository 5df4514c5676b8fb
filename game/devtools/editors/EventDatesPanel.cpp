/*
 * Lets the begin and end dates of an event be replaced by saved ones. The fields start with the
 * dates of the current event; one button checks and saves them, the other removes what was saved.
 * As the messages tell the user, a change takes effect after the game is entered again.
 */
#include "game/core/util/helper/Helper.h"
#include "game/devtools/panel/GameDebugControl.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "runtime/canvas/controls/InputField.h"
#include "runtime/object/Component.h"
#include "runtime/storage/Saved.h"

namespace IngameDebug {

// Stores other dates for the seasonal event.
class EventDatesPanel : public Component {
 public:
  static constexpr const char* c_BeginEventDateKey = "tmpEvent_Begin_Date";
  static constexpr const char* c_ExpirationDateKey = "tmpEvent_Expiration_Date";

  Ref<InputField> inptBeginDate, inptExpirationDate;
  FIELDS(EventDatesPanel, Component, inptBeginDate, inptExpirationDate)

  void OnButtonChangeClick();
  void OnButtonClickClear();
  OPERATIONS(Component, OnButtonChangeClick, OnButtonClickClear)

  void OnCreated() override;

 private:
  // Gives what to tell.
  static std::string Store(const InputField& field, const char* key, const char* success, const char* error);
};

namespace {
// Used both to fill the fields and to save, so 5 March 2024 is shown and stored as "2024-03-05".
constexpr const char* datePattern = "yyyy-MM-dd";
}

// The two dates are handled apart: if only one can be read, it is saved and the other key keeps
// its old value. The message then joins one success and one error.
void EventDatesPanel::OnButtonChangeClick() {
  std::string ofBegin = Store(*inptBeginDate, c_BeginEventDateKey,
                              "Дата начала события изменена. Изменения вступят в силу после перезахода в игру",
                              "Некорректная дата начала события");
  std::string ofEnd = Store(*inptExpirationDate, c_ExpirationDateKey,
                            "Дата завершения события изменена. Изменения вступят в силу после перезахода в игру",
                            "Некорректная дата завершения события");
  // In one window, for a second would not open while the first does.
  Helper::ShowInfoWindow("", ofBegin + ". " + ofEnd);
}

// Removes the keys themselves instead of writing default dates over them, so no saved date
// remains.
void EventDatesPanel::OnButtonClickClear() {
  Saved::Remove(c_BeginEventDateKey);
  Saved::Remove(c_ExpirationDateKey);
  GameDebugControl::isEventDatesVisible.SetValue(false);
  Helper::ShowInfoWindow(
      "", "Дата события установлена на дефолтные значения. Изменения вступят в силу после перезахода в игру");
}

void EventDatesPanel::OnCreated() {
  auto event = Logic::Global::GameEvents::GameEventsManager::MainModel();
  // Without an event there are no dates to show, and the fields stay as they are.
  if (!event) return;
  inptBeginDate->SetValue(event->GetBeginDate().ToText(datePattern));
  inptExpirationDate->SetValue(event->GetExpirationDate().ToText(datePattern));
}

std::string EventDatesPanel::Store(const InputField& field, const char* key, const char* success, const char* error) {
  std::optional<DateTime> date = DateTime::Parse(field.Value());
  // Leaves before anything is written, so text that is no date changes neither the flag nor the
  // saved value.
  if (!date) return error;
  GameDebugControl::isEventDatesVisible.SetValue(false);
  Saved::SetText(key, date->ToText(datePattern));
  return success;
}

}  // namespace IngameDebug
