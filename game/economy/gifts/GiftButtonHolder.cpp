#include "game/meta/progression/TimeManager.h"
#include "runtime/object/SceneObject.h"
#include "runtime/storage/Saved.h"

// Shows the menu's gift until it is taken, and again a day later.
class GiftButtonHolder : public Component {
 public:
  Ref<SceneObject> button;
  FIELDS(GiftButtonHolder, Component, button)

  void OnFrame() override {
    constexpr double day = 86400;
    double sinceLast = TimeManager::GetCurrentTime() - TimeManager::Instance().oldGiftTime;
    // One that was taken while the clock was ahead must not lock it until that date.
    button->SetActive(!Saved::Has("GiftTime") || std::abs(sinceLast) >= day);
  }
};
