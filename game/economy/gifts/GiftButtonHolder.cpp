#include "game/meta/progression/TimeManager.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/object/SceneObject.h"
#include "runtime/storage/Saved.h"

// Shows the menu's gift once on each day of the calendar: a whole day's rest would hide it from who plays at the same hour.
class GiftButtonHolder : public Component {
 public:
  Ref<SceneObject> button;
  FIELDS(GiftButtonHolder, Component, button)

  void OnFrame() override {
    DateTime taken(TimeSpan::FromSeconds(TimeManager::Instance().oldGiftTime).ticks, DateKind::Utc);
    button->SetActive(!Saved::Has("GiftTime") || taken.ToLocal().Date() != Calendar::Today());
  }
};
