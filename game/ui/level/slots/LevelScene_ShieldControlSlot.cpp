/*
 * Raises the player's shield on a tap and runs the button through its cycle of use and recharge.
 * TryRaise locks the button with isActive and starts UseTimer, which empties the overlay and then
 * calls DeactivateShield; that lowers the shield and starts RechargeTimer, whose end unlocks the
 * button in ReenableButton. ForceDeactivateShield cuts the use short and joins the same path.
 * InitSlot must come first, as it supplies the shield control and both durations.
 */
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"

#include "game/abilities/shields/ShieldType.h"
#include "game/abilities/shields/spinning/SpinningShield.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/level/controllers/LevelShieldControll.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/level/slots/ControlHints.h"
#include "game/ui/level/slots/ControlTimer.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/storage/Saved.h"

namespace {

// These types take no tap: ActivateShield ignores them and TryStartTutorial shows no finger for
// them.
bool RechargesItself(ShieldType type) {
  return type == ShieldType::DestroyerFullRecharge || type == ShieldType::ReflectorFullRecharge ||
         type == ShieldType::DemolitionDestroyerFullRecharge || type == ShieldType::DestroyerHybrid;
}

ShieldType ShieldTypeOfLevel() {
  if (!InitController::UseBonusLevelOverridedSettings())
    return Logic::Global::ShieldController::instance->GetShieldType();
  // A bonus level brings its own shield, so the type that the player has equipped doesn't count
  // there.
  return InitController::instance->LoadBonusLevelData()->spawnedShield->shieldType;
}

}  // namespace

void LevelScene_ShieldControlSlot::InitSlot(Ref<Logic::Global::LevelShieldControll> shieldControl, Ref<Sprite> sprite,
                                            float active, float recharge) {
  // After a continue the timers of the lost shield must not lower the new one.
  useTimer.Stop();
  rechargeTimer.Stop();
  control = shieldControl;
  shieldImage->sprite = sprite;
  activeTime = active;
  rechargeTime = recharge;
  ReenableButton();
}

bool LevelScene_ShieldControlSlot::HoldsSelfRechargingShield() const {
  return control && control->GetCurrentPlayerShield() && RechargesItself(control->GetCurrentPlayerShield()->shieldType);
}

void LevelScene_ShieldControlSlot::ActivateShield() {
  if (!control || RechargesItself(ShieldTypeOfLevel())) return;
  if (!TryRaise("Button_ActiveShield")) return;
  ControlHints::NoteUseByName(Name());
  if (ControlHints::NoteUseByKey(ControlHints::shieldKey, Name())) ControlHints::HideFingerOver(Name());
}

bool LevelScene_ShieldControlSlot::TryRaise(const std::string& sound) {
  bool isReady = !isActive && control->IsCanActivateShield();
  SoundsManager::PlaySound(isReady ? sound : "Click");
  if (!isReady) return false;

  isActive = true;
  fillImage->SetEnabled(true);
  fillImage->fill = 1;
  control->ActivatePlayerShield();
  useTimer = StartRoutine(UseTimer());
  return true;
}

Routine LevelScene_ShieldControlSlot::UseTimer() {
  co_await ControlTimer::Sweep(fillImage, -1, activeTime);
  DeactivateShield(ownRechargeTime);
}

void LevelScene_ShieldControlSlot::DeactivateShield(float overrideRechargeTime) {
  if (control) control->DeactivatePlayerShield();
  StartRecharge(overrideRechargeTime);
}

void LevelScene_ShieldControlSlot::ForceDeactivateShield() {
  // Left running, the use timer would lower the shield a second time and restart the recharge.
  useTimer.Stop();
  auto* spinning = dynamic_cast<Logic::Shield::SpinningShield*>(control->GetCurrentPlayerShield().Get());
  if (!spinning) return DeactivateShield(ownRechargeTime);
  // TryRaise may not have run for a spinning shield, so the state that it would have set is set
  // here: the overlay shows the recharge and isActive blocks taps until it ends.
  isActive = true;
  fillImage->SetEnabled(true);
  DeactivateShield(spinning->shieldRechargeVisibleTime);
}

// Shows a recharge without lowering the shield or touching isActive.
void LevelScene_ShieldControlSlot::RechargeNonActiveSkill(float time) {
  fillImage->SetEnabled(true);
  StartRecharge(time);
}

void LevelScene_ShieldControlSlot::StartRecharge(float overrideRechargeTime) {
  // Only one recharge may drive the overlay; a second would fill it twice as fast.
  rechargeTimer.Stop();
  fillImage->fill = 0;
  if (object.IsActive()) rechargeTimer = StartRoutine(RechargeTimer(overrideRechargeTime));
}

Routine LevelScene_ShieldControlSlot::RechargeTimer(float overrideRechargeTime) {
  // ownRechargeTime is a marker, not a duration: with a rechargeTime of 12, an override of -1
  // takes 12 seconds and one of 3 takes 3.
  float seconds = overrideRechargeTime == ownRechargeTime ? rechargeTime : overrideRechargeTime;
  co_await ControlTimer::Sweep(fillImage, 1, seconds);
  ReenableButton();
}

void LevelScene_ShieldControlSlot::ReenableButton() {
  fillImage->SetEnabled(false);
  isActive = false;
}

bool LevelScene_ShieldControlSlot::TryStartTutorial() {
  // Gives way to a finger that the tutorials already show.
  if (!TutorialManager::instance || TutorialManager::instance->finger) return false;
  if (Saved::Has(ControlHints::shieldKey) || !object.IsActive() || HoldsSelfRechargingShield()) return false;
  ControlHints::AttachFinger(*this, transform, ControlHints::shieldKey);
  return true;
}
