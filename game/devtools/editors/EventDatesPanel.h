/*
 * Declares a panel that saves two event dates typed into its fields and can remove them again.
 */
#pragma once
#include "runtime/object/Component.h"

class InputField;

namespace IngameDebug {

// Stores other dates for the seasonal event.
class EventDatesPanel : public Component {
 public:
  // Each date has its own key, so one can be saved while the other is refused. Clearing removes
  // both.
  static constexpr const char* c_BeginEventDateKey = "tmpEvent_Begin_Date";
  static constexpr const char* c_ExpirationDateKey = "tmpEvent_Expiration_Date";

  Ref<InputField> inptBeginDate, inptExpirationDate;
  FIELDS(EventDatesPanel, Component, inptBeginDate, inptExpirationDate)

  void OnButtonChangeClick();
  void OnButtonClickClear();
  OPERATIONS(Component, OnButtonChangeClick, OnButtonClickClear)

  void OnCreated() override;

 private:
  static void Store(const InputField& field, const char* key, const char* success, const char* error);
};

}  // namespace IngameDebug
