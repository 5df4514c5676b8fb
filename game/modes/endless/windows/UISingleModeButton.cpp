/*
 * Opens the endless mode's selection window from a button, after a click sound, provided the
 * access module is initialized.
 */
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/controls/Button.h"

namespace UI::SingleMode {

// On a button: opens the window that leads straight into the endless mode.
class UISingleModeButton : public Component {
  FIELDS(UISingleModeButton, Component)

 public:
  void OnCreated() override { Get<Button>()->clicked.Add(this, &Self::OpenWindow); }

 private:
  void OpenWindow() {
    SoundsManager::PlaySound("Click");
    // The window's own code uses the module's instance without a check, so it mustn't be loaded
    // before the module is ready; the player gets a notice instead.
    if (!EndlessAccessModule::IsInitialized())
      return Helper::ShowErrorNotification(LocalizationManager::GetTextByKey("Auth_NetworkRequestFailed"), 3);
    UIBase::LoadWindow("SingleModeSelect");
  }
};

}  // namespace UI::SingleMode
