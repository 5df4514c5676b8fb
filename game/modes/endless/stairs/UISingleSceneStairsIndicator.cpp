/*
 * Fills the edge of the run with cards. At the start each active booster gets one, followed by the
 * first stair not yet completed; later a card whose task is completed calls TaskCompleted to bring
 * its successor. The list of cards also serves as the record of which boosters are already on
 * show.
 */
#include "game/modes/endless/stairs/UISingleSceneStairsIndicator.h"

#include "game/abilities/boosters/endless/EndlessBoosterActivator.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/stairs/EndlessStairsLogic.h"
#include "game/modes/endless/stairs/UISingleSceneStairsIndicatorItem.h"

// The loop ends because each activated card makes RequestNewBooster skip its booster on the next
// turn.
void UISingleSceneStairsIndicator::ModeStarted() {
  while (auto booster = RequestNewBooster()) AddCard().Activate(booster);
  TaskCompleted();
}

void UISingleSceneStairsIndicator::TaskCompleted() {
  auto* ladder = EndlessStairsLogic::instance ? EndlessStairsLogic::instance->ProgressContainer() : nullptr;
  OneStairProgressContainer* stair = ladder ? ladder->FirstOpen() : nullptr;
  // No card comes when there is no ladder, when all stairs are completed or when the stair has no
  // task.
  if (stair && stair->Task()) AddCard().Activate(stair->Task(), stair->RewardBoosterId());
}

std::shared_ptr<Logic::Boosters::ActiveEndlessBooster> UISingleSceneStairsIndicator::RequestNewBooster() const {
  auto* holder = EndlessAccessModule::instance->BoosterActivator();
  for (int i = 0; holder && i < holder->Count(); i++) {
    auto booster = (*holder)[i];
    // A card whose booster has expired no longer matches, so the same booster earned again counts
    // as new.
    if (std::ranges::none_of(items, [&](const auto& card) { return card->Compare(booster->BoosterId()); }))
      return booster;
  }
  return nullptr;
}

UISingleSceneStairsIndicatorItem& UISingleSceneStairsIndicator::AddCard() {
  items.push_back(Copy(itemPrefab, itemsContainer));
  // The card needs its indicator before it is activated, since a completed task calls back through
  // it.
  items.back()->Initialize(this);
  return *items.back();
}
