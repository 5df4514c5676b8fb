/*
 * Fills the info panel from an achievement and lets an effect control open and close it. Show
 * switches the object on and starts the effects; the object goes off again when they report that
 * they have stopped.
 */
#include "game/economy/achievements/UIAchievementsWindowInfo.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/rewards/AchievementData.h"
#include "game/economy/achievements/UIAchievementsSlot.h"
#include "game/ui/framework/widgets/effects/UIEffectControl.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UICanvas::Window {
void UIAchievementsWindowInfo::OnCreated() {
  effectControl->Initialize();
  effectControl->Stopping.Add(Ref(this), [] { SoundsManager::PlaySound("Click"); });
  // Hiding waits for Stopped, not Stopping, so that the closing effect can still be seen.
  effectControl->Stopped.Add(Ref(this), [this] { object.SetActive(false); });
}

void UIAchievementsWindowInfo::Show(const AchievementData& achievement) {
  object.SetActive(true);
  nameText->text = LocalizationManager::GetTextByKey(achievement.achievementName);
  std::string description = LocalizationManager::GetTextByKey(achievement.achievementDescription);
  // Only a complexName description has a place for the target: "Win {0} battles" with a target of
  // 50 becomes "Win 50 battles". Others are shown as they are.
  descriptionText->text = achievement.complexName ? Format(description, achievement.targetProgress) : description;
  progressText->text = UIAchievementsSlot::ProgressText(achievement);
  fillImage->fill = UIAchievementsSlot::ProgressShare(achievement);
  effectControl->StartEffects();
}
}  // namespace UICanvas::Window
