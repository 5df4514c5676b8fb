#include "game/data/progress/DataManager.h"
#include "game/ui/framework/widgets/notices/UIUnlockAfterInfoPanel.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"

namespace View {

// Shows an object, such as a lock, only until a day of the campaign is won.
class ToggleOnLevelComplete : public Component {
 public:
  Ref<SceneObject> targetObject;
  Ref<Text> targetTooltipText;
  int blockedUntil = 0;  // from 1
  FIELDS(ToggleOnLevelComplete, Component, targetObject, targetTooltipText, blockedUntil)

  void OnStart() override;
};

}  // namespace View

void View::ToggleOnLevelComplete::OnStart() {
  if (!targetObject) return;
  bool isBlocked = Logic::Global::DataManager::instance->GetLevelStatistics(blockedUntil - 1) <= 0;
  targetObject->SetActive(isBlocked);
  if (isBlocked && targetTooltipText) targetTooltipText->text = UnlockedAfterText(blockedUntil);
}
