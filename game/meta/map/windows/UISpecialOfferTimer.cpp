/*
 * Counts down whole seconds in place of a hidden object, then shows that object and switches
 * itself off. While the object is hidden, requests to close the parent window by back or
 * background are refused.
 */
#include "game/meta/map/windows/UISpecialOfferTimer.h"

#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

void UISpecialOfferTimer::OnStart() {
  if (targetForActive) targetForActive->SetActive(false);
  imgTimerCircle->fill = 1;
  StartRoutine(TimerTick());
  parentWidow = GetAbove<AWindowBase>();
  if (!parentWidow) return;
  parentWidow->BackRequested.Add(this, &UISpecialOfferTimer::CloseWindowRequestHandler);
  parentWidow->BackgroundBackRequested.Add(this, &UISpecialOfferTimer::CloseWindowRequestHandler);
}

void UISpecialOfferTimer::OnDestroyed() {
  if (!parentWidow) return;
  parentWidow->BackRequested.Remove(this, &UISpecialOfferTimer::CloseWindowRequestHandler);
  parentWidow->BackgroundBackRequested.Remove(this, &UISpecialOfferTimer::CloseWindowRequestHandler);
}

Routine UISpecialOfferTimer::TimerTick() {
  // With duration 3 it shows 4, 3, 2 and 1, a second each.
  for (int shown = duration + 1; shown > 0; shown--) {
    txtTimer->text = std::to_string(shown);
    co_await RealSeconds(1);
  }
  OnTimerFinished();
}

void UISpecialOfferTimer::OnTimerFinished() {
  if (targetForActive) targetForActive->SetActive(true);
  object.SetActive(false);
}

void UISpecialOfferTimer::CloseWindowRequestHandler(AWindowBase::RequestEventArgs& args) {
  // The object's own active flag is the lock, so without targetForActive no request is refused.
  if (targetForActive && !targetForActive->ActiveSelf()) args.DisallowAction();
}
