#include "game/ui/framework/windows/AWindowBase.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/time/Tween.h"

namespace UIWindowManager::Windows {

namespace {
constexpr float backgroundAlpha = 0.78125f;
constexpr float showDelay = 0.1f, hideDelay = 0.2f;
}  // namespace

void AWindowBase::ShowWindow() {
  if (state != State::Pending || showing) return;
  manualActivation = false;
  showing = StartRoutine(Show());
}

void AWindowBase::HideWindow() {
  if (state != State::Opened) return;
  OnClosingStarts();
  CallAfter(hideDelay, Clock::Real, this, [this] { Shrink(); });
}

void AWindowBase::OnButtonClickCloseWindow() {
  if (state != State::Opened) return;
  ClickSoundPlay();
  HideWindow();
}

void AWindowBase::OnButtonClickResume() {
  if (state != State::Opened) return;
  ClickSoundPlay();
  EventManager::slowMotionUnpaused();
  HideWindow();
}

void AWindowBase::AddRaycastBlocker() {
  RectTransform& cover = RectTransform::Create("RaycastBlocker", transform);
  cover.SetAnchors({0, 0}, {1, 1});
  cover.SetSizeBeyondAnchors({0, 0});
  raycastBlocker = cover.object.Add<Graphic>();
}

// The panel springs up from nothing.
Routine AWindowBase::Show() {
  Ref<Transform> panel = transform.Child(0);
  Vector3 scale = panel->LocalScale();
  panel->SetLocalScale({});
  co_await NextFrame();  // the window's OnStart comes first

  AddRaycastBlocker();
  OnOpeningStarts();
  co_await RealSeconds(showDelay);
  SoundsManager::PlaySound("UI_Window_Opening");
  ScaleTo(panel, scale, animationShowDuration).Ease(Ease::OutBounce).Clock(Clock::Real);
  if (Background()) FadeTo(Background(), backgroundAlpha, animationShowDuration).Clock(Clock::Real);
  co_await RealSeconds(animationShowDuration);
  OnOpened();
}

void AWindowBase::Shrink() {
  ScaleTo(transform.Child(0), 0, animationHideDuration).Ease(Ease::InBack).Clock(Clock::Real);
  if (Background()) FadeTo(Background(), 0, animationHideDuration).Clock(Clock::Real);
  CallAfter(animationHideDuration, Clock::Real, this, [this] {
    OnClosed();
    Destroy(Ref<SceneObject>(object));
  });
  EventManager::resumeGame();
}

void AWindowBase::OnOpeningStarts() {
  if (PauseGameWhenOpen()) {
    if (PauseStack::Pause(Id())) EventManager::TriggerEvent(GameEventType::ON_GAME_PAUSED);
  } else if (IsOfflineFight() || IsActiveScene(SceneIndex::MultiplayerScene)) {
    PauseStack::DisAllowPausing(Id());
  }
  WindowManager::instance->PutOnTop(*this);
  Enter(State::Opening, Opening, WindowManager::AnyOpening);
}

void AWindowBase::OnOpened() { Enter(State::Opened, Opened, WindowManager::AnyOpened); }
void AWindowBase::OnClosingStarts() { Enter(State::Closing, Closing, WindowManager::AnyClosing); }

void AWindowBase::OnClosed() {
  if (PauseStack::TryUnpause(Id())) EventManager::TriggerEvent(GameEventType::ON_GAME_UNPAUSED);
  PauseStack::TryAllowPausing(Id());
  WindowManager::instance->Remove(*this);
  Enter(State::Closed, Closed, WindowManager::AnyClosed);
  WindowManager::instance->ExecuteQueue();
}

// What goes wrong in a listener must not leave it standing half open.
void AWindowBase::Enter(State next, const Event<AWindowBase&>& own, const Event<AWindowBase&>& any) {
  state = next;
  if (raycastBlocker) raycastBlocker->catchesTouches = !IsOpened();
  Guarded("window", [&] { own(*this); });
  Guarded("window", [&] { any(*this); });
}

void AWindowBase::OnDestroyed() {
  if (!WindowManager::instance) return;
  if (state == State::Pending) OnOpeningStarts();
  if (state == State::Opening) OnOpened();
  if (state == State::Opened) OnClosingStarts();
  if (state == State::Closing) OnClosed();
}

bool AWindowBase::IsInMotion() const {
  return state == State::Opening || state == State::Closing || (state == State::Pending && !manualActivation);
}

Ref<Image> AWindowBase::Background() const { return Get<Image>(); }
bool AWindowBase::PauseGameWhenOpen() const { return IsOfflineFight(); }

}  // namespace UIWindowManager::Windows
