/*
 * Fills one cell of the achievements list from its record and turns presses into calls on the
 * window. SetData has to run with a record before ShowButtons or a click handler, for they read
 * the window and the record it stores. Which reward button shows follows the record's flags, while
 * the doubling button's readiness follows the adverts separately.
 */
#include "game/economy/achievements/UIAchievementsSlot.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/rewards/AchievementData.h"
#include "game/economy/achievements/UIAchievementsWindow.h"
#include "game/economy/achievements/UIAchievementsWindowInfo.h"
#include "game/economy/currency/CurrencyDataLoader.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UICanvas::Window {
void UIAchievementsSlot::OnCreated() {
  recieveRewardButton->clicked.Add(this, &Self::OnRecieveClicked);
  doubleRewardButton->clicked.Add(this, &Self::OnDoubleClicked);
  infoButton->clicked.Add(this, &Self::OnInfoClicked);
}

// An advert may have loaded while the cell was off and not listening, so the state is also asked
// for at once.
void UIAchievementsSlot::OnEnabled() {
  GamePurchaseManager::adLoaded.Add(this, &Self::CheckAdStatus);
  CheckAdStatus();
}

void UIAchievementsSlot::OnDisabled() { GamePurchaseManager::adLoaded.Remove(this, &Self::CheckAdStatus); }

std::string UIAchievementsSlot::ProgressText(const AchievementData& achievement) {
  int target = achievement.targetProgress;
  return Format("{0}/{1}", achievement.isAchieved ? target : achievement.achievementProgress, target);
}

// Being achieved outranks the stored progress, as in ProgressText: an achieved record at 7 of 10
// gives a full bar and "10/10".
float UIAchievementsSlot::ProgressShare(const AchievementData& achievement) {
  return achievement.isAchieved ? 1 : achievement.ProgressPercent();
}

void UIAchievementsSlot::SetData(Ref<UIAchievementsWindow> window, Ref<AchievementData> achievement) {
  controller = window;
  data = achievement;
  // A null record switches the cell off, and the return below keeps it from being read.
  object.SetActive(static_cast<bool>(data));
  if (!data) return;
  nameText->text = LocalizationManager::GetTextByKey(data->achievementName);
  for (Ref<Image> icon : currencyIcons) icon->sprite = CurrencyDataLoader::GetCurrencyIcon(data->rewardCurrency);
  rewardObject->SetActive(data->completionReward != 0);
  rewardText->text = std::to_string(data->completionReward);
  progressText->text = ProgressText(*data);
  for (Ref<Image> bar : fillImages) bar->fill = ProgressShare(*data);
  for (Ref<Image> icon : icons) icon->sprite = controller->GetIcon(*data);
  ShowButtons();
}

// A reward of 50 goes through three states once achieved: the take button can be pressed, then the
// doubling button replaces it, then the take button comes back disabled as "Received". A reward of
// 0 starts in that last state, and before the achievement both buttons are hidden.
void UIAchievementsSlot::ShowButtons() {
  bool pays = data->isAchieved && data->completionReward != 0;
  bool canTake = pays && !data->isRewardRecieved;
  bool canDouble = pays && data->isRewardRecieved && !data->isRewardDoubled;
  doubleRewardButton->object.SetActive(canDouble);
  recieveRewardButton->object.SetActive(data->isAchieved && !canDouble);
  recieveRewardButton->interactable = canTake;
  recieveButtonText->SetLocalizationDynamic(canTake ? "AchievementsGetReward" : "Received");
}

void UIAchievementsSlot::CheckAdStatus() {
  try {
    // Without a manager the button is disabled. If the check throws, the assignment is skipped and
    // the button keeps its former state.
    doubleRewardButton->interactable = GamePurchaseManager::instance && GamePurchaseManager::instance->CheckAdStatus();
  } catch (const std::exception& error) {
    GameMessages::Warn(std::string("Achievement error ->") + error.what());
  }
}

void UIAchievementsSlot::OnRecieveClicked() {
  if (controller->CoinsBeingRecieved()) return;
  SoundsManager::PlaySound("Click");
  controller->RecieveReward(*data, recieveRewardButton->transform.Position());
  // The flags are read again after the window has handled the reward.
  ShowButtons();
}

void UIAchievementsSlot::OnDoubleClicked() {
  if (controller->CoinsBeingRecieved()) return;
  SoundsManager::PlaySound("Click");
  controller->RequestDoubling(this);
}

void UIAchievementsSlot::OnInfoClicked() {
  SoundsManager::PlaySound("Click");
  controller->infoWindow->Show(*data);
}
}  // namespace UICanvas::Window
