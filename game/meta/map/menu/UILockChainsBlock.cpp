/*
 * Keeps chains over a menu button until its day is won and the unlock is on record, and explains
 * the lock when a chained button is tapped. ChainUnlockOpen drives the fall: its event names a
 * button and brings a callback, the block with that name starts the animator, and OnAnimationEnded
 * runs the callback. The record lives in Saved under NotificationKey, and a loaded savegame
 * rewrites it.
 */
#include "game/meta/map/menu/UILockChainsBlock.h"

#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/progress/MultiplayerManager.h"
#include "game/ui/framework/widgets/notices/UINotificationAnimListener.h"
#include "game/ui/framework/widgets/notices/UIUnlockAfterInfoPanel.h"
#include "game/ui/framework/windows/animations/ChainUnlockOpen.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"

using UIWindowManager::Adapters::Animations::Implementation::ChainUnlockOpen;

void UILockChainsBlock::OnCreated() {
  button->Get<Button>()->clicked.Add(this, &UILockChainsBlock::OnButtonClick);
  if (Ref listener = animChainsOnButton->Get<UINotificationAnimListener>())
    listener->onAnimationEnded.Add(this, &UILockChainsBlock::OnAnimationEnded);
}

void UILockChainsBlock::OnEnabled() {
  EventManager::savegameLoaded.Add(this, &UILockChainsBlock::OnSavegameLoaded);
  ChainUnlockOpen::launchChainAnimation.Add(this, &UILockChainsBlock::OnLaunchChainAnimation);
  CheckButtonStatus();
}

void UILockChainsBlock::OnDisabled() {
  EventManager::savegameLoaded.Remove(this, &UILockChainsBlock::OnSavegameLoaded);
  ChainUnlockOpen::launchChainAnimation.Remove(this, &UILockChainsBlock::OnLaunchChainAnimation);
}

bool UILockChainsBlock::IsButtonUnlocked() const {
  // Days count from 1 and statistics from 0, so an openedButtonLevel of 10 reads entry 9.
  return Logic::Global::DataManager::instance->GetLevelStatistics(openedButtonLevel - 1) > 0;
}

bool UILockChainsBlock::IsChainsEnabled() const { return Saved::Has(NotificationKey()); }

void UILockChainsBlock::CheckButtonStatus() {
  txtLevelOpened->text = std::to_string(openedButtonLevel);
  // The chains go only when both hold: a won day without the record keeps them up, ready for the
  // animation.
  animChainsOnButton->object.SetActive(!IsButtonUnlocked() || !IsChainsEnabled());
}

void UILockChainsBlock::OnButtonClick() {
  if (IsButtonUnlocked()) return;
  infoPanel->SetInfoText(openedButtonLevel);
  infoPanel->ShowPanel();
}

void UILockChainsBlock::OnSavegameLoaded() {
  animChainsOnButton->object.SetActive(!IsButtonUnlocked());
  // The record follows the loaded progress: a day won there counts as announced, and an unwon one
  // loses its record so that the unlock can be announced later.
  if (IsButtonUnlocked())
    Saved::SetInt(NotificationKey(), 1);
  else
    Saved::Remove(NotificationKey());
}

void UILockChainsBlock::OnLaunchChainAnimation(const std::string& buttonName, std::function<void()> callback) {
  if (buttonName != button->Name()) return;
  chainCallback = std::move(callback);
  animChainsOnButton->object.SetActive(true);  // hidden chains would never report their fall
  animChainsOnButton->SetEnabled(true);
}

void UILockChainsBlock::OnAnimationEnded() {
  // Emptied before the call, so a second report of the end, such as one from UIEndlessLock, runs
  // nothing.
  if (auto callback = std::exchange(chainCallback, nullptr)) callback();
}

bool UILockChainsMultiplayerButton::IsChainsEnabled() const {
  // A player who has games on the count needs no record.
  return UILockChainsBlock::IsChainsEnabled() || MultiplayerManager::GetTotalGames() > 0;
}

// Nobody is there to play against, so the open button says what its notice has said.
void UILockChainsMultiplayerButton::OnButtonClick() {
  if (!IsButtonUnlocked()) return UILockChainsBlock::OnButtonClick();
  infoPanel->infoTxt->text = LocalizationManager::GetTextByKey("Congratulations_6");
  infoPanel->ShowPanel();
}
