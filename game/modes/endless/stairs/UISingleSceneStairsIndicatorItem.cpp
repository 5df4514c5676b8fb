/*
 * Animates one card through its life. Activate binds it to a booster or a task, slides it up and
 * lets it sink again. When its task is completed, the bar fills, the card turns edge-on, swaps its
 * content for the earned booster and turns back. When the booster expires, the card flies out and
 * is switched off. showState decides whether a tap counts, and moveTween and flipSequence are
 * killed before a new movement so that two don't pull at the card together.
 */
#include "game/modes/endless/stairs/UISingleSceneStairsIndicatorItem.h"

#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/catalogue/BoostersContainer.h"
#include "game/abilities/boosters/endless/ActiveEndlessBooster.h"
#include "game/meta/progression/tasks/AGameTask.h"
#include "game/meta/progression/tasks/GameTaskDataLoader.h"
#include "game/modes/endless/stairs/UISingleSceneStairsIndicator.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

using StairsCard = UISingleSceneStairsIndicatorItem;

void StairsCard::Initialize(Ref<UISingleSceneStairsIndicator> indicator) {
  cachedIndicator = indicator;
  itemButton->onButtonClick.Add(this, &Self::OnItemButtonClicked);
}

// The display is hidden while the classic siege asks for a continue.
void StairsCard::OnEnabled() {
  if (cachedBooster) StartRoutine(TimerUpdate());
}

void StairsCard::OnDestroyed() {
  // The stair shares the task and may outlive the card, so the handlers must go first.
  ForgetTask();
  if (cachedBooster) cachedBooster->onBoosterExpired.Remove(this, &Self::BoosterCompleted);
}

void StairsCard::Activate(std::shared_ptr<Logic::Boosters::ActiveEndlessBooster> booster) {
  cachedBooster = std::move(booster);
  SetBoosterData();
  ShowItem(true, 2, true);
}

void StairsCard::Activate(std::shared_ptr<Logic::Global::GameTasks::AGameTask> task, BoosterId rewardBoosterId) {
  cachedTask = std::move(task);
  // Kept for the flip, in case the booster is no longer active by then.
  cachedTaskReward = rewardBoosterId;
  iconImage->sprite = Logic::Global::GameTasks::GameTaskDataLoader::Instance().GetItemSprite(cachedTask->TaskType());
  // Sets the bar at once, so that the fill started by TaskProgress doesn't sweep up from the
  // prefab's value.
  itemProgress->SetValue(cachedTask->GetTaskProgress());
  SetLook(false);
  cachedTask->taskCompleted.Add(this, &Self::TaskCompleted);
  cachedTask->progressChanged.Add(this, &Self::TaskProgress);
  TaskProgress();
  if (!cachedTask->IsLocked()) return ShowItem(true, 2, true);
  // A locked task, as on a new day's ladder during an old run, waits below the edge until
  // PostLockShow.
  showState = ShowState::FullyHidden;
  backTransform->SetPlace({backTransform->Place().x, itemSettings.fullyHiddenPosition});
}

bool StairsCard::Compare(BoosterId boosterId) const { return cachedBooster && cachedBooster->BoosterId() == boosterId; }

void StairsCard::SetLook(bool isBooster) {
  backImage->SetButtonState(isBooster);
  progressBarImage->SetButtonState(isBooster);
}

void StairsCard::SetBoosterData() {
  // Without an active booster the card falls back on the reward noted with its task.
  BoosterId id = cachedBooster ? cachedBooster->BoosterId() : cachedTaskReward;
  if (id == BoosterId::Missing) return object.SetActive(false);
  if (auto data = (*Logic::Boosters::BoostersManager::Instance().Boosters())[id]) iconImage->sprite = data->icon;
  SetLook(true);
  if (cachedBooster) {
    cachedBooster->onBoosterExpired.Add(this, &Self::BoosterCompleted);
    // On an inactive object the routine is left to OnEnabled.
    if (object.IsActive()) StartRoutine(TimerUpdate());
  } else {
    itemProgress->SetValue(0);
    timerText->text.clear();
    // The reward has no active booster to follow, so the card shows it with an empty bar, then
    // flies out instead of sinking to the edge.
    oneUseShow = true;
  }
}

Routine StairsCard::TimerUpdate() {
  // Ends by itself once BoosterCompleted has emptied cachedBooster.
  while (cachedBooster) {
    ShowBoosterProgress();
    co_await RealSeconds(1);
  }
}

void StairsCard::ShowBoosterProgress() {
  // The bar shows what is left: a progress of 0.25 leaves it at 0.75.
  itemProgress->SetValue(1 - cachedBooster->GetProgress());
  timerText->text = cachedBooster->GetStringProgress();
}

Tween StairsCard::MoveFace(float height, float seconds) {
  return Tween::Make(this, seconds, [this, height, from = std::optional<float>()](float share) mutable {
    // The start is read at the first step, not when the tween is made. In FlyOutItem the last move
    // is made while the card may be at -140, but begins after it has risen to 0.
    if (!from) from = backTransform->Place().y;
    backTransform->SetPlace({backTransform->Place().x, std::lerp(*from, height, share)});
  });
}

Tween StairsCard::FillTo(float share) {
  // An older fill would go on setting the bar to its own values.
  fillTween.Kill();
  auto show = [this](double value) { itemProgress->SetValue(static_cast<float>(value)); };
  return fillTween = TweenValue(itemProgress->Value(), share, itemSettings.fillDuration, show).Owner(this);
}

void StairsCard::ShowItem(bool autoHide, float hideDelay, bool fromAlpha) {
  showState = ShowState::Transition;
  // Cancels a pending hide too, since moveTween holds that delay once the slide is over.
  moveTween.Kill();
  if (fromAlpha) FadeTo(itemCanvasGroup, 1, itemSettings.showHideDuration);
  moveTween = MoveFace(itemSettings.showedPosition, itemSettings.showHideDuration).OnEnd([=, this] {
    showState = ShowState::Showed;
    // Stored in moveTween so that a tap, a flip or a new show cancels the automatic hide.
    if (autoHide) moveTween = CallAfter(hideDelay, Clock::Real, this, [this] { HideItem(); });
  });
}

void StairsCard::HideItem() {
  showState = ShowState::Transition;
  moveTween.Kill();
  moveTween = MoveFace(itemSettings.hiddenPosition, itemSettings.showHideDuration).OnEnd([this] {
    showState = ShowState::Hidden;
  });
}

void StairsCard::PostLockShow() {
  if (showState == ShowState::FullyHidden && cachedTask && !cachedTask->IsLocked()) ShowItem(true, 1, false);
}

void StairsCard::OnItemButtonClicked() {
  // Taps count only at rest. In Transition, FullyHidden and Disabled they are ignored, so a
  // movement can't be cut short by one.
  if (showState == ShowState::Hidden)
    ShowItem(true, 1, false);
  else if (showState == ShowState::Showed)
    HideItem();
}

void StairsCard::TaskProgress() {
  if (!cachedTask) return;
  FillTo(cachedTask->GetTaskProgress());
  timerText->text = Format("{0}/{1}", cachedTask->CurrentValue(), cachedTask->TargetValue());
}

void StairsCard::TaskCompleted() {
  // Must come before ForgetTask, after which there are no numbers left to show.
  TaskProgress();
  ForgetTask();
  // Takes the place of the fill that TaskProgress has just started; the flip waits for its end.
  FillTo(1).OnEnd([this] { FlipItem(); });
  // The logic unlocks the next stair slightly after the completion. Asked at once, the new card
  // could find its task still locked and stay below the edge.
  CallAfter(0.1f, Clock::Game, this, [this] { cachedIndicator->TaskCompleted(); });
}

void StairsCard::ForgetTask() {
  if (!cachedTask) return;
  cachedTask->taskCompleted.Remove(this, &Self::TaskCompleted);
  cachedTask->progressChanged.Remove(this, &Self::TaskProgress);
  cachedTask = nullptr;
}

// Begins by bringing the card up, unless it is there. Neither a tap nor its own delay hides it meanwhile.
Tween StairsCard::SequenceInView(float rest) {
  // Read before showState changes below, or the card would seem out of view each time.
  bool isInView = showState == ShowState::Showed;
  moveTween.Kill();
  flipSequence.Kill();
  showState = ShowState::Transition;
  flipSequence = Tween::Sequence().Owner(this);
  if (!isInView) flipSequence.Append(MoveFace(itemSettings.showedPosition, itemSettings.showHideDuration)).Wait(rest);
  return flipSequence;
}

// At 90 degrees the card is seen edge-on, which hides the change of content in TaskToBonus.
void StairsCard::FlipItem() {
  SequenceInView(0)
      .Append(RotateLocalTo(backTransform, Vector3{0, 90, 0}, itemSettings.rotationDuration))
      .OnEnd([this] { TaskToBonus(); });
}

void StairsCard::TaskToBonus() {
  // The logic has had the fill and the turn to add the booster. Null means that no active booster
  // lacks a card, for instance when the reward was used up at once.
  cachedBooster = cachedIndicator->RequestNewBooster();
  SetBoosterData();
  // SetBoosterData has switched the card off for want of a reward, so there is nothing to turn
  // back.
  if (!object.ActiveSelf()) return;
  flipSequence = Tween::Sequence()
                     .Owner(this)
                     .Append(RotateLocalTo(backTransform, Vector3(), itemSettings.rotationDuration))
                     .Wait(oneUseShow ? 2 : 1)
                     .OnEnd([this] { oneUseShow ? FlyOutItem() : HideItem(); });
}

void StairsCard::BoosterCompleted() {
  ShowBoosterProgress();  // the last kill or wave, before the card leaves
  // Emptying the pointer ends TimerUpdate and makes Compare false. The exchange keeps the booster
  // alive until the handler is removed.
  std::exchange(cachedBooster, nullptr)->onBoosterExpired.Remove(this, &Self::BoosterCompleted);
  FlyOutItem();
}

void StairsCard::FlyOutItem() {
  auto resize = [this](Vector2 size) { selfTransform->SetSizeBeyondAnchors(size); };
  // A sunken card first rises and rests for half a second, so the player sees what has ended. The
  // slide and the fade run together, and the narrowing comes after them, when the card is already
  // invisible.
  SequenceInView(0.5f)
      .Append(MoveFace(itemSettings.flyOutPosition, itemSettings.flyOutDuration))
      .Join(FadeTo(itemCanvasGroup, 0, itemSettings.flyOutDuration))
      .Append(TweenValue(selfTransform->SizeBeyondAnchors(), {-20, 0}, itemSettings.flyOutDuration, resize))
      .OnEnd([this] { Deactivate(); });
}

void StairsCard::Deactivate() {
  showState = ShowState::Disabled;
  object.SetActive(false);
}
