/*
 * Shows one projectile choice with its count and price, and turns a tap into a selection, a
 * purchase or an emptied slot, depending on the select panel and on whether the slot is already
 * selected. InitSlot comes first, since the counting and the taps go through the level logic that
 * it stores; ChangeProjectileInSlot then fills the slot and lets taps through by setting
 * slotSetted. Changes of stock end in ResetProjectileCount, which rereads the count instead of
 * adjusting the shown one.
 */
#include "game/ui/level/slots/LevelScene_ProjectileControlSlot.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "game/ui/level/slots/ControlHints.h"
#include "game/ui/level/slots/ControlTimer.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

using Logic::Global::ProjectileController;

void LevelScene_ProjectileControlSlot::InitSlot(Ref<Logic::Global::LevelProjectileControll> logic) {
  projectileLogic = logic;
  ClearSlot();
  if (!logic) return;
  // InitSlot may run again with the same logic; removing first keeps the handler from being
  // subscribed twice.
  logic->BonusLevelProjectilesSlotCountChanged.Remove(this, &Self::ResetProjectileCount);
  logic->BonusLevelProjectilesSlotCountChanged.Add(this, &Self::ResetProjectileCount);
}

void LevelScene_ProjectileControlSlot::OnEnabled() {
  EventManager::iapPurchaseCompleted.Add(this, &Self::OnPackBought);
}

void LevelScene_ProjectileControlSlot::OnDisabled() {
  EventManager::iapPurchaseCompleted.Remove(this, &Self::OnPackBought);
}

// A pack that is bought during the fight may bring more of these shots.
void LevelScene_ProjectileControlSlot::OnPackBought(std::string) {
  if (slotSetted) ResetProjectileCount();
}

void LevelScene_ProjectileControlSlot::OnDestroyed() {
  if (projectileLogic) projectileLogic->BonusLevelProjectilesSlotCountChanged.Remove(this, &Self::ResetProjectileCount);
}

void LevelScene_ProjectileControlSlot::ClearSlot() {
  // In a slot other than the first, Stone marks emptiness: SetCountOrValue then hides both labels
  // and Unequip has nothing to do.
  inSlotType = ProjectileType::Stone;
  slotSetted = isSelected = false;
  rechargeTime = 0;
  for (const Ref<Text>& label : {slotProjectileCount, slotProjectileCost}) {
    label->text.clear();
    label->object.SetActive(false);
  }
  slotProjectileImage->object.SetActive(false);
  if (emptyMark) emptyMark->SetActive(true);
  slotRechargeImage->object.SetActive(false);
}

void LevelScene_ProjectileControlSlot::ChangeProjectileInSlot(ProjectileType type, float newRechargeTime) {
  inSlotType = type;
  if (emptyMark) emptyMark->SetActive(false);
  slotRechargeImage->fill = 1;
  if (Ref<Sprite> icon = ProjectileController::instance->GetSpriteByType(type)) {
    slotProjectileImage->sprite = icon;
    slotProjectileImage->object.SetActive(true);
  }
  rechargeTime = newRechargeTime;
  ResetProjectileCount();
  SetSelection(false);
  slotSetted = true;
}

void LevelScene_ProjectileControlSlot::ResetProjectileCount() {
  bool isForSale = slotIndex != 0 && inSlotType != ProjectileType::Stone;  // the others may have no price to ask for
  SetCountOrValue(CountLeft(), isForSale ? ProjectileController::instance->GetCostByType(inSlotType) : 0);
}

int LevelScene_ProjectileControlSlot::CountLeft() const {
  // A bonus level has its own count for each of the three slots, so the player's stock isn't
  // asked; an index above 2 counts as 0.
  if (InitController::UseBonusLevelOverridedSettings()) {
    if (slotIndex == 0) return projectileLogic->DefaultSlotCount;
    if (slotIndex == 1) return projectileLogic->FirstSlotCount;
    return slotIndex == 2 ? projectileLogic->SecondSlotCount : 0;
  }
  // Outside bonus levels the first slot reads the level's count only once its default projectiles
  // have been changed; otherwise the stock answers.
  if (slotIndex == 0 && projectileLogic->IsDefaultProjectilesChanged()) return projectileLogic->DefaultSlotCount;
  return ProjectileController::instance->GetCountByType(inSlotType);
}

void LevelScene_ProjectileControlSlot::SetCountOrValue(int count, int value) {
  bool isBonus = InitController::UseBonusLevelOverridedSettings();
  bool isFilled = slotIndex == 0 || inSlotType != ProjectileType::Stone;
  slotProjectileCount->object.SetActive(isFilled);
  slotProjectileCount->text = std::to_string(count);
  slotProjectileCost->object.SetActive(isFilled && slotIndex != 0 && !isBonus);
  slotProjectileCost->text = std::to_string(value);
  // The rest decides between a number and the infinity sign for the first slot. Other slots keep
  // their number, as does the first in a bonus level whose default is limited. In a normal level
  // with unchanged defaults, a count of 0 was written above as "0" and becomes "∞" here.
  if (slotIndex != 0 || (isBonus && !InitController::instance->LoadBonusLevelData()->defaultIsInfinitive)) return;

  bool isGift = projectileLogic->IsDefaultProjectilesChanged();
  if (!isGift) slotProjectileCount->text = "∞";
  slotProjectileCount->style.size = isGift ? 30 : 50;
}

void LevelScene_ProjectileControlSlot::SetSelection(bool value) {
  isSelected = value;
  slotRechargeImage->object.SetActive(value);
}

void LevelScene_ProjectileControlSlot::UseProjectile() {
  // Two routines at once would both add to the same fill, so each use stops the earlier one and
  // starts from zero.
  recharge.Stop();
  if (object.IsActive()) recharge = StartRoutine(RechargeSlot());
  ResetProjectileCount();
}

Routine LevelScene_ProjectileControlSlot::RechargeSlot() {
  // A rechargeTime of 0 makes FrameShare return 1, so the loop ends before its first wait. While
  // time stands still the share is 0 and the loop keeps waiting.
  slotRechargeImage->fill = 0;
  while ((slotRechargeImage->fill += ControlTimer::FrameShare(rechargeTime)) < 0.99f) co_await NextFrame();
  slotRechargeImage->fill = 1;
}

void LevelScene_ProjectileControlSlot::SlotClicked() {
  if (!slotSetted) return;
  if (projectileLogic->selectPanelActive && Time::scale == 0)  // it may be sliding away from a fight that goes on
    Unequip();
  else if (!isSelected)
    Select();
  else if (sale.IsOver())
    BuyOne();
}

void LevelScene_ProjectileControlSlot::Unequip() {
  if (slotIndex == 0 || inSlotType == ProjectileType::Stone) return;
  // The weapon's default projectile can't be taken out, even from a slot other than the first.
  if (inSlotType == WeaponDataLoader::instance->GetDefaultProjectile()) return;
  SoundsManager::PlaySound("SlotClear");
  projectileLogic->ClearSlot(slotIndex, false);
  ClearSlot();
}

// Who taps twice to choose these shots doesn't ask for ten more.
void LevelScene_ProjectileControlSlot::Select() {
  sale.Begin(TapRest::newMeaning);
  ControlHints::NoteUseByName(Name());
  ControlHints::HideFingerOver(Name());
  SoundsManager::PlaySound("Click");
  projectileLogic->ChangeSelectedSlot(slotIndex);
}

// Who taps on when his weapon is silent, after a victory too, would pay for shots that he can't fire.
void LevelScene_ProjectileControlSlot::BuyOne() {
  Ref info = InfoGameplayController::instance;
  if (info && info->playerWeaponController && !info->playerWeaponController->IsWeaponEnabled) return;
  if (!projectileLogic->BuyProjectile()) return;
  // Begun only after a successful purchase; SlotClicked refuses the next one until this rest is
  // over, so a double tap pays once.
  sale.Begin(TapRest::doubleTap);
  SoundsManager::PlaySound("SlotProjectile_Buy", {.maxAmountOnScene = 5});
  ResetProjectileCount();
}
