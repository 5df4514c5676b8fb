/*
 * Carries a window through its states from Pending to Closed. ShowWindow and HideWindow only set a
 * motion going, that of an animation component if there is one and UIBase's otherwise. The steps
 * from OnOpeningStarts to OnClosed change the state through Enter, which tells adapter hooks and
 * event listeners in a fixed order. The hold on the game's pause is taken before Opening is told
 * and given back before Closed is. A window destroyed early is still led through the states it has
 * left.
 */
#include "game/ui/framework/windows/AWindowBase.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/WindowsEventsAdapter.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "game/ui/framework/windows/animations/AClosingAnimation.h"
#include "game/ui/framework/windows/animations/AOpeningAnimation.h"
#include "game/ui/framework/windows/manager/WindowValidator.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"

namespace UIWindowManager::Windows {

namespace {
// One args object, allowed at first, goes by reference to the listeners, so a request that nobody
// listens to is granted.
bool IsGranted(const Event<AWindowBase::RequestEventArgs&>& requested) {
  AWindowBase::RequestEventArgs args;
  requested(args);
  return args.IsAllowed;
}
}  // namespace

AWindowBase::AWindowBase() = default;
AWindowBase::~AWindowBase() = default;

// A window that was told to open keeps its old state until the motion begins, so the waiting start
// is recognised by its routine: animationStart for an animation component, the show routine for
// the base.
bool AWindowBase::IsAboutToOpen() const {
  return (state == State::Pending || state == State::Closed) && (animationStart || IsShowRoutineRunning());
}

// The state changes only a frame later; a second call meanwhile must not start a second motion.
void AWindowBase::ShowWindow(float fadeValue, float showDuration, float showDelay) {
  if ((state != State::Pending && state != State::Closed) || IsAboutToOpen()) return;
  Ref animation = Get<Adapters::Animations::AOpeningAnimation>();
  if (!animation) return UIBase::ShowWindow(fadeValue, showDuration, showDelay);

  // The animation gets the duration alone; the fade value and the delay count only for the base's
  // way of showing.
  OpenAnimationArgs args(
      showDuration, [this] { OnOpeningStarts(); }, [this] { OnOpened(); });
  animationStart = InvokeSkipOneFrame(this, [animation, args] { animation->Play(args); });
}

void AWindowBase::HideWindow(bool isForcibly) {
  if (state != State::Opened) return;
  Ref animation = Get<Adapters::Animations::AClosingAnimation>();
  if (!animation) return UIBase::HideWindow(isForcibly);

  auto onStart = [this] {
    OnClosingStarts();
    // This runs when the closing starts, right after the Closing event, and not once the window is
    // gone.
    if (windowClosedCallback) windowClosedCallback();
  };
  auto onEnd = [this](bool destroyOnClosed) {
    OnWindowClosed();
    // The animation decides through its argument whether the object goes too; OnWindowClosed has
    // to come first, while the window still exists.
    if (destroyOnClosed) Destroy(Ref<SceneObject>(object));
  };
  CloseAnimationArgs args(animationHideDuration, onStart, onEnd);
  InvokeSkipOneFrame(this, [this, animation, args] {
    // The state may have changed during the skipped frame, for instance through another HideWindow
    // call, so it is tested again.
    if (state == State::Opened) animation->Play(args);
  });
}

void AWindowBase::WhenOpened(std::function<void()> action) {
  if (IsOpened()) return action();
  whenOpened.push_back(std::move(action));
}

void AWindowBase::ClickSoundPlay() {
  // closeCalled is true only during Close, so PlayClickSoundOnClose can mute a click that closes
  // the window, while other clicks sound in any case.
  if (!closeCalled || PlayClickSoundOnClose()) SoundsManager::PlaySound("Click");
}

void AWindowBase::Back() {
  // By default a granted request goes on to Close, which asks its own listeners, so CloseRequested
  // can still refuse what BackRequested allowed.
  if (IsGranted(BackRequested)) InternalBack();
}

void AWindowBase::BackgoundBack() {
  if (IsGranted(BackgroundBackRequested)) InternalBackgroundBack();
}

void AWindowBase::Close() {
  if (!IsGranted(CloseRequested)) return;
  closeCalled = true;
  OnButtonClickCloseWindow();
  closeCalled = false;
}

// Adds a canvas if the window has none, so asking for it can change the object.
Ref<Canvas> AWindowBase::Canvas() {
  Ref<::Canvas> canvas = Get<::Canvas>();
  return canvas ? canvas : Ref(object.Add<::Canvas>());
}

Ref<Image> AWindowBase::Background() const { return Get<Image>(); }

WindowRaycastBlocker& AWindowBase::RaycastBlocker() {
  if (raycastBlocker) return *raycastBlocker;
  using Validator = WindowManager::WindowValidator;
  // If no blocker is found, ValidateWindow has to supply one before the second search, whose
  // result is wrapped and kept for later calls.
  if (!Validator::FindRaycastBlocker(*this)) Validator::ValidateWindow(*this);
  raycastBlocker = std::make_unique<WindowRaycastBlocker>(Validator::FindRaycastBlocker(*this));
  return *raycastBlocker;
}

WindowSortingOrderSetter& AWindowBase::SortingOrder() {
  if (!orderSetter) orderSetter = std::make_unique<WindowSortingOrderSetter>(object);
  return *orderSetter;
}

void AWindowBase::SetEventsAdapter(const WindowsEventsAdapter& adapter) {
  // The first adapter stays; a second one is logged as an error and dropped.
  if (eventsAdapter) return Dev::Logger::LogError("Can not set EventAdapter multiple times", object);
  eventsAdapter = std::make_unique<WindowsEventsAdapter>(adapter);
}

bool AWindowBase::PauseGameWhenOpen() const { return IsOfflineFight(); }

bool AWindowBase::DisAllowPausingWhenOpen() const {
  // A window that doesn't pause the game keeps others from pausing it. With the default
  // PauseGameWhenOpen an offline fight is paused instead, so this is true only in the multiplayer
  // scene outside such a fight.
  return (IsOfflineFight() || IsActiveScene(SceneIndex::MultiplayerScene)) && !PauseGameWhenOpen();
}

void AWindowBase::OnOpeningStarts() {
  if (PauseGameWhenOpen() && PauseStack::Pause(Id())) EventManager::TriggerEvent(GameEventType::ON_GAME_PAUSED);
  if (DisAllowPausingWhenOpen()) PauseStack::DisAllowPausing(Id());
  Enter(State::Opening, &WindowsEventsAdapter::PreOpening, Opening, &WindowsEventsAdapter::PostOpening);
}

void AWindowBase::OnOpened() {
  Enter(State::Opened, &WindowsEventsAdapter::PreOpened, Opened, &WindowsEventsAdapter::PostOpened);
  // The list is emptied before the first action runs, so an action that ends the window, and with
  // it clears whenOpened, does not upset the loop.
  for (const auto& action : std::exchange(whenOpened, {})) Guarded("window", action);
}

void AWindowBase::OnClosingStarts() {
  Enter(State::Closing, &WindowsEventsAdapter::PreClosing, Closing, &WindowsEventsAdapter::PostClosing);
}

void AWindowBase::OnClosed() {
  // Both holds are given back by id without asking PauseGameWhenOpen or DisAllowPausingWhenOpen
  // again, since their answers may have changed since the opening.
  if (PauseStack::TryUnpause(Id())) EventManager::TriggerEvent(GameEventType::ON_GAME_UNPAUSED);
  PauseStack::TryAllowPausing(Id());
  Enter(State::Closed, &WindowsEventsAdapter::PreClosed, Closed, &WindowsEventsAdapter::PostClosed);
}

// For Opening the order is PreOpening, PreMotionStart, MotionStart, PostMotionStart, the change of
// state, Opening, PostOpening. Listeners to the motion events therefore still see the old state,
// and those of Opening see the new one. Opened and Closed go the same way with the MotionEnd
// group.
void AWindowBase::Enter(State next, Hook before, const Event<IWindow&>& event, Hook after) {
  bool moves = next == State::Opening || next == State::Closing;
  Tell(before);
  Tell(moves ? &WindowsEventsAdapter::PreMotionStart : &WindowsEventsAdapter::PreMotionEnd);
  Tell(moves ? MotionStart : MotionEnd);
  Tell(moves ? &WindowsEventsAdapter::PostMotionStart : &WindowsEventsAdapter::PostMotionEnd);
  state = next;
  Tell(event);
  Tell(after);
}

// What goes wrong in a listener must not leave the window standing half open.
void AWindowBase::Tell(const Event<IWindow&>& event) {
  Guarded("window", [&] { event(*this); });
}

void AWindowBase::Tell(Hook hook) {
  // A hook names one function field of the adapter. Both the adapter and the field may be empty,
  // and then nobody is told.
  if (eventsAdapter && (*eventsAdapter).*hook) Guarded("window", [&] { ((*eventsAdapter).*hook)(*this); });
}

void AWindowBase::OnDestroyed() {
  if (orderSetter) orderSetter->Dispose();
  if (raycastBlocker) raycastBlocker->Dispose();
  // Waiting actions are dropped first, or OnOpened below would run them on a window that is being
  // destroyed.
  whenOpened.clear();
  // Each step sets the state that the next test looks for, so these must stay separate tests in
  // this order. A window destroyed while Opening gets OnOpened, OnClosingStarts and OnClosed,
  // which also gives back its pause; one already Closed gets nothing more.
  if (state == State::Pending) OnOpeningStarts();
  if (state == State::Opening) OnOpened();
  if (state == State::Opened) OnClosingStarts();
  if (state == State::Closing) OnClosed();
}

void AWindowBaseExtensions::HideBackgroundWhenAlone(AWindowBase& window) {
  using Utility = WindowManager::Utility;
  // The work is done by a listener to Opening, which would come too late for a window already
  // opening or open.
  if (window.IsOpened() || window.IsInMotion()) return;
  bool isOverLevel = IsActiveScene(SceneIndex::LevelScene) || IsActiveScene(SceneIndex::TankMode);
  // A window counts as alone if none is open, if it is itself the only active one, or while the
  // loading screen is at work.
  bool isAlone = !Utility::IsAnyWindowOpened() ||
                 (Utility::ActiveWindowsCount() == 1 && Utility::IsWindowOpened(window.Handler())) ||
                 (LoadingScreen::instance && LoadingScreen::instance->IsLoading());
  if (!isOverLevel || !isAlone) return;
  // Whether the window is alone is settled now; the image is only switched off when Opening is
  // told.
  window.Opening.Add([](IWindow& opening) {
    if (opening.Background()) opening.Background()->SetEnabled(false);
  });
}

}  // namespace UIWindowManager::Windows
