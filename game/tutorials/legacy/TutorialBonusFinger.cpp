// The finger that wanders over the slots of a bonus level until each has been used.
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/storage/Saved.h"

namespace {

// One that has gone with its scene needs no finger either.
bool IsFreeSlot(const Ref<SceneObject>& button) {
  // A slot counts as used once the text saved for it equals its own name; any other text leaves it
  // free.
  return button && Saved::GetText("BonusLevelTutorial_" + button->Name()) != button->Name();
}

}  // namespace

void TutorialManager::ShowBonusLevelTutorial(const std::vector<Ref<SceneObject>>& buttons) {
  HideBonusLevelFinger();
  for (const Ref<SceneObject>& button : buttons)
    if (button) bonusLevelButtons.push_back(button);
  if (!CheckActivSlot()) return;

  isCanPlayBonusTutorial = true;
  // With 3 buttons the counter starts at 3, steps to 4 and wraps to 0.
  counterIndexSlotBonusLevel = static_cast<int>(bonusLevelButtons.size());  // the first move wraps round
  BonusLevelGoToNextSlot("");
}

bool TutorialManager::CheckActivSlot() const { return std::ranges::any_of(bonusLevelButtons, IsFreeSlot); }

Ref<SceneObject> TutorialManager::SlotUnderFinger() const {
  bool isInRange = counterIndexSlotBonusLevel >= 0 && counterIndexSlotBonusLevel < std::ssize(bonusLevelButtons);
  return isInRange ? bonusLevelButtons[counterIndexSlotBonusLevel] : nullptr;
}

void TutorialManager::BonusLevelGoToNextSlot(const std::string& slotName) {
  if (!isCanPlayBonusTutorial || bonusLevelButtons.empty()) return;
  // A named call moves on only if that slot is under the finger; an empty name, as the timer
  // passes, moves on regardless.
  if (!slotName.empty() && (!SlotUnderFinger() || SlotUnderFinger()->Name() != slotName)) return;
  if (!CheckActivSlot()) {
    if (fingerBonusLevel) Destroy(fingerBonusLevel);
    isCanPlayBonusTutorial = false;
  }

  if (++counterIndexSlotBonusLevel >= std::ssize(bonusLevelButtons)) counterIndexSlotBonusLevel = 0;
  Saved::SetInt(bonusSlotKey, counterIndexSlotBonusLevel);
  auto firstFree = std::ranges::find_if(bonusLevelButtons, IsFreeSlot);
  // A used slot gives way to the first free one, searched from the start of the list.
  if (!IsFreeSlot(SlotUnderFinger()) && firstFree != bonusLevelButtons.end())
    counterIndexSlotBonusLevel = static_cast<int>(firstFree - bonusLevelButtons.begin());

  slotTimer.Stop();
  if (!isCanPlayBonusTutorial) return;
  if (fingerBonusLevel) Destroy(fingerBonusLevel);
  // While play goes on at least one slot is free, and the steps above have landed on a free one,
  // so the slot here is not null.
  fingerBonusLevel = CreateFinger(SlotUnderFinger()->transform.Position());  // each place has another side with room
  fingerBonusLevel->transform.SetLocalScale({1.5f, 1.5f, 1});
  slotTimer = StartRoutine(BonusSlotTimer());
}

// Waits once and ends; the move it calls starts the next wait, so the finger wanders without a
// loop here.
Routine TutorialManager::BonusSlotTimer() {
  co_await Seconds(bonusLevelDurationToNextPos);
  BonusLevelGoToNextSlot("");
}

void TutorialManager::OnButtonClicked(std::string buttonName) {
  if (buttonName.empty() || bonusLevelButtons.empty()) return;
  if (SlotUnderFinger() && SlotUnderFinger()->Name() == buttonName) {
    bonusLevelButtons.erase(bonusLevelButtons.begin() + counterIndexSlotBonusLevel);
    BonusLevelGoToNextSlot("");
  }
  // For an emptied list the call above returns before it touches finger or timer, so both are
  // cleared here.
  if (bonusLevelButtons.empty()) HideBonusLevelFinger();
}

// Runs every frame so that the finger follows a moving slot. If the slot has gone, it tries the
// next, and hides when no button stands there either.
void TutorialManager::KeepBonusFingerOnItsSlot() {
  if (!isCanPlayBonusTutorial || !fingerBonusLevel) return;
  if (!SlotUnderFinger()) BonusLevelGoToNextSlot("");
  if (SlotUnderFinger())
    fingerBonusLevel->transform.SetPosition(SlotUnderFinger()->transform.Position());
  else
    HideBonusLevelFinger();
}

void TutorialManager::HideBonusLevelFinger() {
  if (fingerBonusLevel) Destroy(std::exchange(fingerBonusLevel, nullptr));
  slotTimer.Stop();
  bonusLevelButtons.clear();
  isCanPlayBonusTutorial = false;
}
