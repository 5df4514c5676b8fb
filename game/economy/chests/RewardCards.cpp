/*
 * Makes a card and a marker for each reward, then deals the cards in one tween sequence. Markers
 * and cards have separate holders: switching on a marker changes the row, and Slide moves the
 * cards to where the markers now stand. Initialize must run before PlayAnimation, which deals just
 * the cards made so far.
 */
#include "game/economy/chests/RewardCards.h"

#include "game/core/sound/SoundsManager.h"
#include "game/economy/chests/UICardInPresentBox.h"
#include "game/ui/framework/windows/adapters/CanvasCache.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/renderers/SortingGroup.h"
#include "runtime/object/SceneObject.h"

void RewardCards::Initialize(const std::vector<RewardData>& rewardsData) {
  // Markers are copied from the hidden template and switched on one by one during the deal, so the
  // row has no gaps for cards still to come.
  cardPositionTemplate->SetActive(false);
  for (const RewardData& reward : rewardsData) {
    Ref<SceneObject> card = Copy(cardTemplate, cardsHolder), marker = Copy(cardPositionTemplate, positionsHolder);
    card->SetActive(false);
    cards.push_back({reward, card->Get<Logic::Global::UICardInPresentBox>(), card->transform, marker->transform});
    cards.back().card->SetVisual(reward.Icon, reward.Amount);
  }
}

void RewardCards::PlayAnimation(Ref<SortingGroup> startPosition, std::function<void()> onComplete) {
  animationSpeedScale = 1;
  // Ends an earlier deal, so that two sequences don't move the same cards.
  animation.Kill();
  animation = Tween::Sequence()
                  .Clock(Clock::Real)
                  .Owner(this)
                  .TimeScale([this] { return animationSpeedScale; })
                  .OnEnd(std::move(onComplete));
  cardsSorting->RuntimeSortingLayerName = startPosition->sortingLayer;
  cardsSorting->SetSortingOrder(startPosition->order);
  cardsSorting->SetOverrideSorting(true);
  for (size_t index = 0; index < cards.size(); index++) AppendDeal(index, startPosition->transform);
}

// The direct calls run at once for every card, so all of them wait at the start position; what is
// chained to the animation runs in its turn. A card takes 0.9 seconds at normal speed, so three
// take 2.7.
void RewardCards::AppendDeal(size_t index, Ref<Transform> start) {
  Ref<Transform> card = cards[index].cardRect;
  card->object.SetActive(true);
  // Dividing by the holder's scale keeps the size in the world: a start of 0.5 under a holder of 2
  // gives a local 0.25, seen as 0.5.
  card->SetLocalScale(start->WorldScale() * (1 / cardsHolder->WorldScale().y));
  card->SetPosition(start->Position());
  card->SetRotation(start->Rotation());
  animation.Call([] { SoundsManager::PlaySound("PresentBox_Card"); })
      .Append(MoveTo(card, cardFlyPosition->Position(), 0.25f).Ease(Ease::OutBack))
      .Join(ScaleTo(card, 1.2f, 0.25f).Ease(Ease::InExpo))
      .Call([this, index] {
        cards[index].cardPosition->object.SetActive(true);
        cards[index].cachedPosition = cards[index].cardRect->Position();
        Canvas::UpdateAll();  // a hurried deal needs the new places within this frame
      })
      .Wait(0.25f)
      .Append(Tween::Make(this, 0.2f, [this, index](float share) { Slide(cards[index], share); }).Ease(Ease::Linear))
      .Join(ScaleTo(card, 1, 0.2f))
      .Call([this, index] { Settle(cards[index]); })
      .Wait(0.2f)
      .Call([this] { animationSpeedScale = 1; });
}

// Moves the placed cards and the new one together, and leaves the waiting ones alone. From a
// cached x of 100 to a marker at 60, a share of 0.5 gives 80.
void RewardCards::Slide(const CardHolder& arriving, float share) {
  for (const CardHolder& holder : cards)
    if (holder.isPlaced || &holder == &arriving)
      holder.cardRect->SetPosition(holder.cachedPosition +
                                   (holder.cardPosition->Position() - holder.cachedPosition) * share);
}

void RewardCards::Settle(CardHolder& arriving) {
  arriving.isPlaced = true;
  arriving.card->Place();
  // The next slide starts from these positions; with old ones the cards would jump back first.
  for (CardHolder& holder : cards)
    if (holder.isPlaced) holder.cachedPosition = holder.cardRect->Position();
}

void RewardCards::DoubleAmounts(const std::function<void()>& onCardDoubled) {
  for (CardHolder& holder : cards) {
    // The stored amount is doubled along with the shown one, so that readers of Cards() get the
    // new number.
    holder.reward.Amount *= 2;
    holder.card->DoubleVisualCount(onCardDoubled);
  }
}
