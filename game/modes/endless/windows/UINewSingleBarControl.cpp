/*
 * Shows wave rewards page by page, with a slider for progress and arrows to turn the pages.
 * InitializeBar picks the page from the current wave, and SetBarSliderData redraws slider, slots,
 * arrows and present from currentStartIndex and blockIndex, so turning a page moves those two and
 * calls it again. Two effects run on top, each with a callback for the caller: the slider burning
 * back to the last beaten wave, and the present flying to the middle of the window.
 */
#include "game/modes/endless/windows/UINewSingleBarControl.h"

#include "game/core/sound/SoundsManager.h"
#include "game/modes/endless/windows/NewSingleBarItem.h"
#include "game/modes/endless/windows/ShownReward.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/sorting/WindowSortingGroup.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"

namespace UI::SingleMode {
void UINewSingleBarControl::OnCreated() {
  scrollLeftButton->clicked.Add(Ref(this), [this] { Scroll(-1); });
  scrollRightButton->clicked.Add(Ref(this), [this] { Scroll(1); });
}

void UINewSingleBarControl::OnDisabled() {
  rollbackTween.Kill();
  presentSequence.Kill();
  DropFinger();
}

void UINewSingleBarControl::InitializeBar() {
  presentAnimationScreenFader->object.SetActive(false);
  leftPresentImage->object.SetActive(false);
  currentWaveIndex = EndlessAccessModule::instance->CurrentWaveIndex();
  blockIndex = currentWaveIndex / wavesInBlock;
  // With 12 waves beaten the block is 2 and the page starts at wave 10. targetStartIndex keeps
  // that start as the last page the right arrow may reach.
  targetStartIndex = currentStartIndex = blockIndex * wavesInBlock;
  for (Ref<NewSingleBarItem> item : barItems) item->Initialize(this);
  SetBarSliderData();
  SetBurnEffectState(false);
  SetPresentEffectState(false);
  CheckTutorialFinger();
}

void UINewSingleBarControl::SetBarSliderData() {
  // Completed, not killed: the day's rewards are handed out at its end.
  rollbackTween.Complete();
  Ref module = EndlessAccessModule::instance;
  // On entry from the menu, or once the rollback has begun, the slider shows whole waves.
  // Otherwise a random quarter to three quarters stands for the part of the wave that was fought.
  bool isWaveBegun = !module->MainMenuEnter() && !rollbackStarted;
  progressSlider->SetValue(SliderValue(isWaveBegun ? Random::Shared().Range(0.25f, 0.75f) : 0));
  for (int i = 0; i < std::ssize(barItems); i++) barItems[i]->SetItemIndex(currentStartIndex + i);
  CheckBarButtons();
  // The standing present disappears once the block's reward has been received.
  rightPresentImage->object.SetActive(!module->IsBlockRewardReceived(blockIndex));
}

float UINewSingleBarControl::SliderValue(float partOfWave) const {
  // With five slots the bar has six shares: two waves beaten on this page and half of the next
  // give 2.5 / 6, about 0.42.
  return (currentWaveIndex - currentStartIndex + partOfWave) / (barItems.size() + 1);
}

void UINewSingleBarControl::CheckBarButtons() {
  scrollLeftButton->object.SetActive(currentStartIndex > 0);
  scrollRightButton->object.SetActive(currentStartIndex < targetStartIndex);
}

void UINewSingleBarControl::RecheckAllRewards() {
  for (Ref<NewSingleBarItem> item : barItems) item->CheckRewardState();
}

void UINewSingleBarControl::Scroll(int pages) {
  SoundsManager::PlaySound("Click");
  // Both have to move together: the block decides about the present, the start index about the
  // slots.
  blockIndex += pages;
  currentStartIndex += pages * wavesInBlock;
  SetBarSliderData();
  // The finger points at a slot that now shows another wave, so it goes before a new one is
  // considered.
  DropFinger();
  CheckTutorialFinger();
}

void UINewSingleBarControl::OverrideBlockIndex(int newIndex) {
  rollbackStarted = true;
  rollbackTween.Kill();
  // The step that puts the burning out belongs to the end of the tween just killed, so it is done
  // by hand.
  SetBurnEffectState(false);
  blockIndex = newIndex;
  currentStartIndex -= wavesInBlock;
  SetBarSliderData();
}

void UINewSingleBarControl::RollbackSlider(std::function<void()> onComplete) {
  // Only the first call does anything; a later one returns without calling onComplete.
  if (std::exchange(rollbackStarted, true)) return;
  SetBurnEffectState(true);
  auto slide = [this](float value) { progressSlider->SetValue(value); };
  rollbackTween =
      TweenValue(progressSlider->Value(), SliderValue(0), 1, slide).Clock(Clock::Real).Owner(this).OnEnd([=, this] {
        if (onComplete) onComplete();
        SetBurnEffectState(false);
      });
}

void UINewSingleBarControl::StartPresentEffect(std::function<void()> onComplete) {
  SetPresentEffectState(true);
  presentSequence.Kill();
  Ref<Transform> present = leftPresentImage->transform;
  Ref<Image> fader = presentAnimationScreenFader;
  Vector3 home = present->Position();
  Color shade = fader->color;
  int order = prizeSotingGroup->SortingOrder().LowerSortingOrder();

  present->SetLocalScale({0.25f, 0.25f, 1});
  present->object.SetActive(true);
  fader->color.a = 0;
  fader->object.SetActive(true);
  // The present has to be drawn over the topmost window, so its group moves above that window's
  // upper order until restore puts the old order back.
  if (Ref<AWindowBase> topmost = WindowManager::Utility::TopmostWindow())
    prizeSotingGroup->SortingOrder().SetLowerSortingOrder(topmost->SortingOrder().UpperSortingOrder() + 5);

  // Runs when the present has reached the middle and before it shrinks, so whatever onComplete
  // opens comes up while the present is still there.
  auto arrive = [=, this] {
    if (onComplete) onComplete();
    SetPresentEffectState(false);
  };
  auto restore = [=, this] {
    present->SetPosition(home);
    present->object.SetActive(false);
    fader->color = shade;
    fader->object.SetActive(false);
    prizeSotingGroup->SortingOrder().SetLowerSortingOrder(order);
  };
  // Outside a window the present flies to the origin instead.
  Vector3 middle = GetAbove<AWindowBase>() ? GetAbove<AWindowBase>()->transform.Position() : Vector3{};
  // Flight and growth run together, with the shade done halfway through at 0.65 of 1.3; the
  // shrinking waits until arrive has been called.
  presentSequence = Tween::Sequence()
                        .Append(MoveTo(present, middle, 1.3f))
                        .Join(ScaleTo(present, 1, 1.3f))
                        .Join(FadeTo(fader, shade.a, 0.65f).Ease(Ease::OutSine))
                        .Call(arrive)
                        .Append(ScaleTo(present, 0, 0.25f))
                        .OnEnd(restore)
                        .TimeScale(1.5f)
                        .Clock(Clock::Real)
                        .Owner(this);
}

void UINewSingleBarControl::SetBurnEffectState(bool isOn) {
  for (Ref<ParticleSystem> effect : burnEffect) effect->emitting = isOn;
}

void UINewSingleBarControl::SetPresentEffectState(bool isOn) {
  for (Ref<ParticleSystem> effect : presentEffect) effect->emitting = isOn;
}

void UINewSingleBarControl::CheckTutorialFinger() {
  if (!EndlessAccessModule::instance->CanShowTutorial() || fingerShowed) return;
  fingerDelayTween = CallAfter(1.25f, Clock::Real, this, [this] {
    // The slot is looked up after the delay, not before, because the reward may have been taken by
    // then.
    auto item = std::ranges::find_if(barItems, [](Ref<NewSingleBarItem> each) { return each->CanTakeReward(); });
    // The finger appears on the first page alone, and only if a slot there can be claimed.
    // Otherwise fingerShowed stays false and a later check may try again.
    if (currentStartIndex != 0 || item == barItems.end()) return;
    fingerShowed = true;
    tutorialFinger = UICanvas::Window::LevelEnding::PointFingerAt((*item)->GetTutorialPoint());
    tutorialFinger->transform.SetLocalPosition({});
  });
}

void UINewSingleBarControl::DropFinger() {
  // Stops a finger that is still waiting for its delay, as well as removing one that already
  // shows.
  fingerDelayTween.Kill();
  Destroy(tutorialFinger);
}
}  // namespace UI::SingleMode
