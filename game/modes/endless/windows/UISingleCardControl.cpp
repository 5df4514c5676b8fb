/*
 * Draws the tickets as a row of cards and plays their use, their expiry and their purchase.
 * Normally the row follows the ticket count through an event. While effectPrepared or
 * effectWorking is set, count changes are ignored so that the animations own the cards. After a
 * use effect has started, only ResetControl makes the row follow the count again.
 */
#include "game/modes/endless/windows/UISingleCardControl.h"

#include "game/core/sound/SoundsManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::SingleMode {
void UISingleCardControl::OnEnabled() {
  buyCardsButton->clicked.Add(this, &Self::OnBuyCardsButtonClick);
  // OnCardPurchased indexes this list by card, so it needs one slot for each.
  cardEffects.resize(singleCards.size());
  EndlessAccessModule::onTicketCountChanged.Add(this, &Self::ONTicketCountChanged);
  CheckPurchaseButton();
}

void UISingleCardControl::OnDisabled() {
  buyCardsButton->clicked.Remove(this, &Self::OnBuyCardsButtonClick);
  EndlessAccessModule::onTicketCountChanged.Remove(this, &Self::ONTicketCountChanged);
  for (Tween effect : cardEffects) effect.Kill();
  timerEffect.Kill();
}

void UISingleCardControl::InitializeControl() {
  ONTicketCountChanged(EndlessAccessModule::instance->CurrentTicketCount());
}

void UISingleCardControl::ResetControl() {
  timeLeftTextHolder->SetActive(true);
  // The flags must fall before InitializeControl, or ONTicketCountChanged would return early and
  // leave the row as it was.
  effectPrepared = effectWorking = timerLocked = false;
  effectCallback = {};
  InitializeControl();
  cardOverlay->SetActive(false);
}

void UISingleCardControl::CheckPurchaseButton() {
  buyCardsButton->object.SetActive(true);
  cardOverlayLockText->object.SetActive(false);
}

void UISingleCardControl::ONTicketCountChanged(int newCount) {
  if (effectPrepared || effectWorking) return;
  cardOverlay->SetActive(newCount <= 0);
  for (int i = 0; i < std::ssize(singleCards); i++) singleCards[i]->SetEnabled(i < newCount);
}

void UISingleCardControl::OnBuyCardsButtonClick() {
  SoundsManager::PlaySound("Click");
  UIBase::LoadWindow("SingleMode/SingleBuyNewTickets");
}

void UISingleCardControl::StartCardUseEffect(std::function<void()> onComplete) {
  // The order matters: a call without preparation returns before effectWorking is touched. A
  // second call during the effect returns too, and its callback is dropped.
  if (!effectPrepared || std::exchange(effectWorking, true)) return;
  effectCallback = std::move(onComplete);
  int last = static_cast<int>(singleCards.size()) - 1;  // bought tickets may be more than there are cards
  // The tickets are already spent here, so the count is the index of the first card past those
  // left: with 2 left, card 2, the third, flies. With 7 left and 5 cards, the index is held at 4.
  StartRoutine(UseCard(std::min(EndlessAccessModule::instance->CurrentTicketCount(), last), false));
}

Routine UISingleCardControl::UseCard(int index, bool withLeadIn) {
  if (withLeadIn) co_await Seconds(index * 0.1f);
  Ref<Image> card = singleCards[index];
  // Kept from before the animation, so the card can be put back for its next showing.
  Vector3 scale = card->transform.LocalScale();
  singleCardsAnimators[index]->SetEnabled(true);
  singleCardsAnimators[index]->Play("EndlessCardUseAnimation", 0, 0.0f);
  co_await Seconds(effectDuration);
  card->SetEnabled(false);
  singleCardsAnimators[index]->SetEnabled(false);
  card->color.a = 1;
  card->transform.SetLocalScale(scale);
  // Emptied before the call, so it runs once even when several cards finish in turn.
  if (auto callback = std::exchange(effectCallback, {})) callback();
  effectPrepared = false;
}

void UISingleCardControl::OnTimerExpired() {
  // timerLocked keeps later ticks from replacing the zeros; the other two keep a refill from
  // redrawing the row while cards fly.
  effectPrepared = effectWorking = timerLocked = true;
  timeLeftText->text = "00:00:00";
  timerEffect = ScaleTo(timeLeftTextHolder->transform, 1.1f, 0.5f).Loops(2, Tween::BackAndForth);
  for (int i = 0; i < std::ssize(singleCards); i++)
    if (singleCards[i]->Enabled()) StartRoutine(UseCard(i, true));
}

void UISingleCardControl::OnTimerTick(const std::string& text) {
  if (!timerLocked) timeLeftText->text = text;
}

void UISingleCardControl::OnCardPurchased() {
  cardOverlay->SetActive(false);
  for (int i = 0; i < std::ssize(singleCards); i++) {
    Ref<Image> card = singleCards[i];
    card->color.a = 0;
    card->transform.SetLocalScale({1.3f, 1.3f, 1});
    card->SetEnabled(true);
    cardEffects[i].Kill();
    // Each card starts 0.1 seconds after the one before: the third waits 0.2 and is done at 0.45.
    cardEffects[i] =
        Tween::Sequence().Wait(i * 0.1f).Append(ScaleTo(card->transform, 1, 0.25f)).Join(FadeTo(card, 1, 0.25f));
  }
}
}  // namespace UI::SingleMode
