/*
 * Runs the two skill buttons of a level: it shows the equipped skills with their charges, starts
 * one on a tap and shades the buttons while it works and recharges. Charges come from the player's
 * stock or, in a bonus level, from skillCount; loadedBonusData decides between them, so
 * RefreshEquippedSkills has to load it before a bonus level's taps. A tap spends a charge and
 * starts RunTimer, which ends in FreeButtons; isSkillActive bars both buttons until then.
 * ResetTimer takes the same exit early after a continue.
 */
#include "game/ui/level/slots/UISkills.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/records/SkillType.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelSkillManager.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/level/slots/ControlHints.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

using Logic::Global::SkillsManager;

namespace UICanvas::Window {

void UISkills::OnCreated() {
  if (InfoGameplayController::instance) InfoGameplayController::instance->skillButtons = this;
  RefreshEquippedSkills();
}

void UISkills::OnEnabled() {
  EventManager::continueSingle.Add(this, &Self::ResetTimer);
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Add(this, &Self::OnPrizeBought);
}

void UISkills::OnDisabled() {
  EventManager::continueSingle.Remove(this, &Self::ResetTimer);
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Remove(this, &Self::OnPrizeBought);
}

// A prize that is bought during the fight may bring charges.
void UISkills::OnPrizeBought(PurchaseType) {
  for (int slot = 0; slot < std::ssize(skillBtns); slot++)
    if (skillBtns[slot]->object.ActiveSelf()) ShowCharges(slot);
}

void UISkills::RefreshEquippedSkills() {
  if (!SkillsManager::instance) return;
  isHaveSkill = false;
  if (InitController::UseBonusLevelOverridedSettings()) return SetUpBonusSkills();
  for (int slot = 0; slot < std::ssize(skillBtns); slot++)
    SetUpButton(slot, SkillsManager::instance->GetSelectedSkillType(slot));
}

// The level's data may not be loaded yet; the display asks again when play begins.
void UISkills::SetUpBonusSkills() {
  loadedBonusData = InitController::instance->LoadBonusLevelData();
  if (!loadedBonusData) return;
  // SetUpButton reads the charges through ChargesLeft, so the counts have to be in place first.
  skillCount = {loadedBonusData->firstSkillCount, loadedBonusData->secondSkillCount};
  for (int slot : {0, 1}) {
    SetUpButton(slot, slot == 0 ? loadedBonusData->skillSlot1 : loadedBonusData->skillSlot2);
    if (skillCount[slot] == 0) skillBtns[slot]->object.SetActive(false);
  }
}

void UISkills::SetUpButton(int slot, SkillType type) {
  skillBtns[slot]->object.SetActive(type != SkillType::None);
  if (type == SkillType::None) return;
  isHaveSkill = true;
  skillBtns[slot]->sprite = SkillsManager::instance->GetSpriteByType(type);
  ShowCharges(slot);
}

int UISkills::ChargesLeft(int slot) const {
  return loadedBonusData ? skillCount.at(slot) : SkillsManager::instance->GetSelectedSkillCount(slot);
}

void UISkills::ShowCharges(int slot) {
  skillBtns[slot]->object.GetBelow<Text>(Inactive::Include)->text = std::to_string(ChargesLeft(slot));
}

void UISkills::OnButtonClickSkillActive(int slotIndex) {
  // ActivateSkill stands last because it has an effect; the checks before it must pass first.
  if (isSkillActive || !CanStart(slotIndex) || !levelSkillManager->ActivateSkill(slotIndex)) return;
  isSkillActive = true;
  // Read before the charge is spent, because spending the last one may empty the slot that the
  // duration is looked up by.
  float duration = Duration(slotIndex);
  SpendCharge(slotIndex);
  ShowCharges(slotIndex);
  cooldowner = StartRoutine(RunTimer(duration, slotIndex));
  // Both buttons count as one control for the hint, which is kept under the first one's name.
  if (ControlHints::NoteUseByName(skillBtns[0]->Name()) && TutorialManager::instance)
    TutorialManager::instance->HideFinger();
  // 1 - slotIndex gives 1 for 0 and 0 for 1, so this relies on there being two buttons.
  skillBtns[1 - slotIndex]->color = {0.5f, 0.5f, 0.5f, 1};
  progressBarRecharges[1 - slotIndex]->fill = 1;  // shaded whole, it is seen to wait

  auto isEmpty = [](int slot) { return SkillsManager::instance->GetSelectedSkillType(slot) == SkillType::None; };
  if (!loadedBonusData && isEmpty(0) && isEmpty(1)) skillSlot->SetActive(false);
}

// The buttons of a bonus level are there before its fight.
bool UISkills::CanStart(int slot) const {
  if (!loadedBonusData) return levelSkillManager->HasSkill(slot);
  Ref<Logic::Global::LevelLogic> level = levelSkillManager->GetLevelLogic();
  return skillCount.at(slot) >= 1 && level && !level->IsGameEnded;
}

// A bonus level counts its upgrades from 1.
float UISkills::Duration(int slot) const {
  const SkillsManager& skills = *SkillsManager::instance;
  if (!loadedBonusData) return skills.GetDurationTime(slot);
  // The upgrade is passed on as an index from 0: a firstSkillUpgrade of 3 asks for 2.
  return slot == 0 ? skills.GetDurationTime(loadedBonusData->skillSlot1, loadedBonusData->firstSkillUpgrade - 1)
                   : skills.GetDurationTime(loadedBonusData->skillSlot2, loadedBonusData->secondsSkillUpgrade - 1);
}

void UISkills::SpendCharge(int slot) {
  if (loadedBonusData) {
    // These charges belong to the level, so neither the player's stock nor his task statistics
    // change.
    skillCount.at(slot)--;
    return;
  }
  if (PlayerTasksManager::instance)
    PlayerTasksManager::instance->SavePlayerTasksStatistics(PlayerTasks::SpendSkills, 1);
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::AddConsumableStat(
      SkillsManager::instance->GetSelectedSkillType(slot));
  SkillsManager::instance->UseSkillInSlot(slot);
}

Routine UISkills::RunTimer(float duration, int slot) {
  // Decided once, at the start: a skill of 10 seconds begun in slow motion counts down from 5.
  if (InitController::instance->isSlowmotionActive) duration /= 2;
  isRecharged = true;
  // Cleared for each run, or a skip left from an earlier one would end this skill's active time at
  // once.
  isSkipActiveTime = false;
  Ref<Image> bar = progressBarRecharges[slot];
  for (float left = duration; left > 0 && !isSkipActiveTime; left -= Time::frame) {
    bar->fill = left / duration;
    co_await NextFrame();
  }
  float recharge = SkillsManager::instance->GetRechargeTime();
  // The bar now fills as the wait passes: with a recharge of 4 and 1 left it stands at 0.75.
  for (float left = recharge; left > 0; left -= Time::frame) {
    bar->fill = 1 - left / recharge;
    co_await NextFrame();
  }
  FreeButtons();
}

void UISkills::ResetTimer() {
  // The timer must stop before the buttons are freed, or it would go on writing to its bar.
  cooldowner.Stop();
  FreeButtons();
}

void UISkills::FreeButtons() {
  isRecharged = isSkillActive = false;
  for (const Ref<Image>& bar : progressBarRecharges) bar->fill = 0;
  for (int slot = 0; slot < std::ssize(skillBtns); slot++) {
    skillBtns[slot]->color = {1, 1, 1, 1};
    // A button without charges goes only now, when its skill has run its course, and not at the
    // tap.
    if (IsUsedUp(slot)) skillBtns[slot]->object.SetActive(false);
  }
}

bool UISkills::IsUsedUp(int slot) const {
  // In the player's stock a used-up slot has no skill index any more, while a bonus level keeps
  // the skill and only its count falls to 0.
  return loadedBonusData ? skillCount[slot] < 1 : SkillsManager::instance->GetSelectedSkillIndex(slot) == NoItem;
}

}  // namespace UICanvas::Window
