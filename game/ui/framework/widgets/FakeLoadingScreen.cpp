/*
 * Runs a piece of work while a window with a progress bar covers the screen. Initialize only
 * stores the work and its figures; the Opened event starts RunCourse, so they must be set before
 * then. The currency panels are hidden from Opening to Closed.
 */
#include "game/ui/framework/widgets/FakeLoadingScreen.h"

#include "game/ui/framework/currency/CurrencyPanels.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Slider.h"

void FakeLoadingScreen::Initialize(std::function<void()> work, float minimumDuration, float beginFakeWorkProgress,
                                   float realWorkProgres, std::function<void()> onCompleted) {
  action = std::move(work);
  this->minimumDuration = minimumDuration;
  this->beginFakeWorkProgress = beginFakeWorkProgress;
  this->realWorkProgres = realWorkProgres;
  this->onCompleted = std::move(onCompleted);
}

void FakeLoadingScreen::OnCreated() {
  AAutoOpenWindow::OnCreated();
  Opening.Add(Ref(this), [](IWindow&) { CurrencyPanels::SetIsShown(false); });
  Opened.Add(Ref(this), [this](IWindow&) { StartRoutine(RunCourse()); });
  Closed.Add(Ref(this), [](IWindow&) { CurrencyPanels::SetIsShown(true); });
  BackRequested.Add(Ref(this), [](RequestEventArgs& request) { request.DisallowAction(); });  // the work would be lost
}

// Whatever fails in it, the cover goes.
Routine FakeLoadingScreen::RunCourse() {
  // The climbs take 0.33 and 0.66 of minimumDuration: of 3 seconds, 0.99 and 1.98. The work's own
  // time is added to that.
  co_await Climb(0, beginFakeWorkProgress, 0.33f).End();
  if (action) Guarded("work behind the loading screen", action);
  // With 0.3 and 0.5 the bar jumps from 0.3 to 0.8. A sum above 1 would make the last climb run
  // downwards.
  progressBar->SetValue(beginFakeWorkProgress + realWorkProgres);
  co_await Climb(beginFakeWorkProgress + realWorkProgres, 1, 0.66f).End();
  if (onCompleted) Guarded("end of the loading screen", onCompleted);
  Close();
}

Tween FakeLoadingScreen::Climb(float from, float to, float shareOfDuration) {
  return TweenValue(from, to, minimumDuration * shareOfDuration, [this](float value) { progressBar->SetValue(value); })
      .Clock(Clock::Real)
      .Owner(this);
}
