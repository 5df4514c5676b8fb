/*
 * Runs one skill button through tap, action and recharge. SetState fills it from the skill's data;
 * a tap that the click function accepts reports true and starts a sequence of fills, whose end
 * reports false. TankMode_SkillUIControl answers these reports by locking and unlocking all its
 * buttons, this one too.
 */
#include "game/modes/tankworld/levels/controls/TankMode_SkillControlItem.h"

#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/saved/TankSkill.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace {

float SecondsOf(const std::vector<SkillUpgradeItem>& targets, SkillUpgradeTarget kind, std::string_view name = {}) {
  // The first match wins, and an empty name accepts any custom target. With no match the time is
  // one second.
  for (const SkillUpgradeItem& item : targets)
    if (item.upgradeTarget == kind && (name.empty() || item.customUpgradeTarget == name)) return item.upgradeValue;
  return 1;
}

}  // namespace

void TankMode_SkillControlItem::OnCreated() {
  DisableItem();
  itemButton->clicked.Add(this, &Self::OnItemButtonClicked);
}

void TankMode_SkillControlItem::SetState(Skill newSkill, Click click, std::function<void(bool)> onStateChange) {
  skill = std::move(newSkill);
  onClick = std::move(click);
  onSkillStateChange = std::move(onStateChange);
  object.SetActive(true);  // a last charge has hidden it
  itemHolder->SetActive(true);

  const TankModeSkillData& data =
      *Logic::Global::GameMode::TankMode::TankModeManager::SkillsDataContainer()[skill->Uid()];
  itemIcon->sprite = data.ShopData().ShopIcon()[skill->Upgrade()];
  UpdateSkillCount();
  if (skill->Count() == 0) return object.SetActive(false);

  itemProgress->fill = 0;
  activeDuration = SecondsOf(data.GetTargets(skill->Upgrade()), SkillUpgradeTarget::Duration);
  rechargeDuration = SecondsOf(data.GetTargets(skill->Upgrade()), SkillUpgradeTarget::Custom, "Recharge");
  SetItemInteractable(true);
}

// Shaded whole, it is seen to wait for the other skill.
void TankMode_SkillControlItem::SetItemInteractable(bool interactable) {
  itemButton->interactable = interactable;
  itemProgress->fill = interactable ? 0 : 1;
}

void TankMode_SkillControlItem::UpdateSkillCount() { itemCount->text = std::to_string(skill->Count()); }

void TankMode_SkillControlItem::Deactivate() {
  // The end of the sequence goes with it, so no late report unlocks buttons that the game's end
  // has locked.
  uiSequence.Kill();
  itemProgress->fill = 0;
}

void TankMode_SkillControlItem::OnItemButtonClicked() {
  // A refused start leaves the button and the locks as they were; having no click function counts
  // as consent.
  if (onClick && !onClick(slotIndex)) return;
  onSkillStateChange(true);
  itemProgress->fill = 1;
  // With 5 seconds of action and 10 of recharge, the fill falls from 1 to 0 by second 5, when the
  // count is refreshed, and is back at 1 by second 15, when the buttons unlock.
  uiSequence = Tween::Sequence()
                   .Append(FieldTo(itemProgress, &Image::fill, 0, activeDuration).Ease(Ease::Linear))
                   .Call([this] { UpdateSkillCount(); })
                   .Append(FieldTo(itemProgress, &Image::fill, 1, rechargeDuration).Ease(Ease::Linear))
                   .Call([this] { OnRecharged(); });
}

void TankMode_SkillControlItem::OnRecharged() {
  onSkillStateChange(false);
  if (skill->Count() == 0) object.SetActive(false);
  itemProgress->fill = 0;
}
