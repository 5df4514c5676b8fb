/*
 * Draws one slot of the reward bar and answers the tap on it. The bar gives the slot a wave index,
 * which fills in number, picture and count, and the module then decides which of three states
 * applies. A tap reaches ReceiveWaveReward only in the claimable state; afterwards the slot
 * redraws itself and tells the bar.
 */
#include "game/modes/endless/windows/NewSingleBarItem.h"

#include "game/core/sound/SoundsManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/modes/endless/windows/ShownReward.h"
#include "game/modes/endless/windows/UINewSingleBarControl.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::SingleMode {
void NewSingleBarItem::OnCreated() { itemSlotButton->clicked.Add(this, &Self::OnClicked); }

void NewSingleBarItem::SetItemIndex(int waveIndex) {
  itemIndex = waveIndex;
  // Waves count from zero in code and from one on screen.
  SetMainText(std::to_string(waveIndex + 1));
  slotToggle->SetObjectState(true);
  if (auto reward = EndlessAccessModule::instance->GetWaveReward(waveIndex)) {
    GamePrizeRewardItem item = ShownReward(*reward);
    SetItem(GamePrizeHelper::GetCardImage(item), item.itemCount);
    CheckRewardState();
  }
}

void NewSingleBarItem::SetMainText(const std::string& text) {
  for (Ref<Text> lettering : itemTexts) lettering->text = text;
}

void NewSingleBarItem::SetItem(Ref<Sprite> sprite, int count) {
  itemImage->sprite = sprite;
  itemCountText->text = std::to_string(count);
}

void NewSingleBarItem::CheckRewardState() {
  Ref module = EndlessAccessModule::instance;
  // The current wave is not beaten yet: at index 3, slots 0 to 2 are claimable or claimed, and
  // slot 3 is still locked.
  if (itemIndex >= module->CurrentWaveIndex()) return SetItemState(Ahead);
  SetItemState(module->IsRewardReceived(itemIndex) ? Claimed : Claimable);
}

void NewSingleBarItem::SetItemState(State state) {
  canTakeReward = state == Claimable;
  lockImage->object.SetActive(state == Ahead);
  highlight->SetActive(canTakeReward);
  checkmark->SetActive(state == Claimed);
  itemImage->color.a = state == Claimed ? 0.7f : 1;
}

Ref<Transform> NewSingleBarItem::GetTutorialPoint() const { return itemSlotImage->transform; }

void NewSingleBarItem::OnClicked() {
  // A locked slot answers with its own sound and a claimed one with the plain click; neither takes
  // anything.
  if (!canTakeReward) return SoundsManager::PlaySound(lockImage->object.ActiveSelf() ? "LockClick" : "Click");
  SoundsManager::PlaySound("Click");
  EndlessAccessModule::instance->ReceiveWaveReward(itemIndex);
  CheckRewardState();
  // Cleared by hand as well, so a second tap is refused whatever the module reports.
  canTakeReward = false;
  barControl->OnScrollItemClicked();
  SoundsManager::PlaySound("GetDailyReward");
  GameMessages::EndlessOneRewardTaken(itemIndex + 1);
}
}  // namespace UI::SingleMode
