#include "game/ui/framework/widgets/toggles/ToggleOnLevelComplete.h"

#include "game/data/progress/DataManager.h"
#include "game/ui/framework/widgets/notices/UIUnlockAfterInfoPanel.h"
#include "runtime/canvas/graphics/Text.h"

void View::ToggleOnLevelComplete::OnStart() {
  if (!targetObject) return;
  bool isBlocked = Logic::Global::DataManager::instance->GetLevelStatistics(blockedUntil - 1) <= 0;
  targetObject->SetActive(isBlocked);
  if (isBlocked && targetTooltipText) targetTooltipText->text = UnlockedAfterText(blockedUntil);
}
