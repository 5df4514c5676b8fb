/*
 * Shows a set of rewards in a grid and reports one press of the receive button. Initialize stores
 * the callback and hides the panel; SetRewardItems then fills the items, sizes the window, arms
 * the button and starts the effects. The press hands the current state to the callback, which has
 * to do the granting, as nothing here does.
 */
#include "game/modes/endless/windows/NewSingleRewardPanel.h"

#include "game/core/sound/SoundsManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/widgets/effects/UIEffectControl.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::SingleMode {
void NewSingleRewardPanelItem::SetItem(Ref<Sprite> sprite, const std::string& text, bool isBlockReward) {
  itemImage->sprite = sprite;
  itemCount->text = text;
  // A green back marks a block's reward, a plain white one a wave's.
  backImage->color = isBlockReward ? Color{0.56f, 1, 0.015f, 1} : Color{1, 1, 1, 1};
}

void NewSingleRewardPanel::Initialize(std::function<void(PanelState)> onReceive) {
  onReceiveClicked = std::move(onReceive);
  receiveButton->clicked.Add(this, &Self::OnReceiveButtonClicked);
  buttonClicked = false;
  effectControl->Initialize();
  object.SetActive(false);
}

void NewSingleRewardPanel::SetRewardItems(const Rewards& blockRewards, const Rewards& simpleRewards, PanelState state) {
  currentState = state;
  buttonClicked = false;
  object.SetActive(true);
  blockCount = static_cast<int>(blockRewards.size());
  simpleCount = static_cast<int>(simpleRewards.size());
  FitRows((blockCount + simpleCount) / itemsInRow + 1);
  for (int i = 0; i < std::ssize(panelItems); i++) {
    panelItems[i]->object.SetActive(i < blockCount + simpleCount);
    if (i >= blockCount + simpleCount) continue;
    // Block rewards come first: with 2 of them, item 2 shows simpleRewards[0].
    const EndlessWaveReward& reward = i < blockCount ? blockRewards[i] : simpleRewards[i - blockCount];
    // A count of 10 with a multiplier of 1.5 is shown as 15.
    int count = RoundToInt(reward.RewardItem().itemCount * reward.Multiplier());
    panelItems[i]->SetItem(GamePrizeHelper::GetCardImage(reward.RewardItem()), std::to_string(count), i < blockCount);
  }
  holderRect->SetPlace({});
  effectControl->StartEffects();
  SoundsManager::PlaySound("Confeti");
}

void NewSingleRewardPanel::FitRows(int rows) {
  // With the defaults one row makes the window 300 + 150 = 450 high, and two or more make it 600.
  float height = heightPerRow * std::min(rows, maxRowIncrease);
  backgroundRectTransform->SetSize(Axis::Down, defaultWindowHeight + height);
  scrollRectTransform->SetSize(Axis::Down, height);
  // With the defaults scrolling starts at the third row, just where the window stops growing.
  scrollRect->SetEnabled(rows > minRowsToEnableScroll);
}

void NewSingleRewardPanel::OnReceiveButtonClicked() {
  // The first press sets the flag and goes on; later ones return here until SetRewardItems clears
  // it.
  if (std::exchange(buttonClicked, true)) return;
  if (onReceiveClicked) onReceiveClicked(currentState);
  effectControl->StopEffects();
  currentState = PanelState::None;
  SoundsManager::PlaySound("GetDailyReward");
  SoundsManager::PlaySound("Click");
  GameMessages::EndlessRewardsTaken(blockCount, simpleCount);
}
}  // namespace UI::SingleMode
