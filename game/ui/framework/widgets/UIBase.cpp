/*
 * Opens, closes and finds windows. ShowWindow starts a routine that pops the first child up and
 * fades the background in; HideWindow waits a moment, then Shrink reverses both motions and
 * destroys the object. The static methods find templates by name, hand them to WindowManager and
 * keep openedWindows, a shared list of names that the routine adds to and Shrink removes from.
 */
#include "game/ui/framework/widgets/UIBase.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/widgets/handlers/Destinations.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/content/Content.h"
#include "runtime/time/Tween.h"

namespace {
constexpr float delayBeforeShrinking = 0.2f;

// Many templates lie in folders of their own, which those who ask by name don't know of.
TWindowHandler<AWindowBase> HandlerOfWindowNamed(const std::string& name) {
  // The plain path is tried first by loading its template. Only if that fails are all handlers
  // searched.
  TWindowHandler<AWindowBase> plain = WindowHandler::FromName(name);
  if (Content::LoadTemplate(plain.ResourcesPath())) return plain;
  // The slash makes the whole last part of the path match: "Popups/Shop" fits "Shop", but
  // "Popups/BigShop" does not.
  for (const IWindowHandler& handler : WindowHandler::GetAllHandlersReflection())
    if (handler.ResourcesPath().ends_with("/" + name)) return handler.AsBase();
  return plain;
}
}  // namespace

void UIBase::ShowWindow(float, float showDuration, float showDelay) {
  // The handle is kept so that IsShowRoutineRunning can tell whether the opening is still under
  // way.
  showRoutine = StartRoutine(ShowWindowRoutine(targetFadeAlpha, showDuration, showDelay));
}

Routine UIBase::ShowWindowRoutine(float fadeValue, float showTime, float showDelay) {
  transform.SetRotation({});
  LastShowDuration = showTime;
  if (transform.ChildCount() == 0) {
    GameMessages::Report("No child -->" + Name());
    Destroy(Ref<SceneObject>(object));
    co_return;
  }
  Ref<Transform> panel = transform.Child(0);
  // The designed scale must be read before the panel is set to zero, as the pop grows back to it.
  // The zero comes before the frame's wait, so that the panel isn't seen at full size first.
  backgroundPanelScale = panel->LocalScale();
  panel->SetLocalScale({});
  co_await NextFrame();

  OnOpeningStarts();
  AddOpenedWindow(Name());
  co_await RealSeconds(showDelay);
  panel->SetLocalScale({});
  ScaleTo(panel, backgroundPanelScale, showTime).Ease(Ease::OutBounce).Clock(Clock::Real);
  EnableWindowFade(fadeValue, showTime);
  // Scale and fade run side by side for showTime, and this wait matches them. With a delay of 0.5
  // and a showTime of 1, OnOpened comes a frame and 1.5 seconds after the start.
  co_await RealSeconds(showTime);
  OnWindowOpened();
  OnOpened();
}

void UIBase::EnableWindowFade(float fadeValue, float showTime) {
  if (Ref<Image> background = Get<Image>()) FadeTo(background, fadeValue, showTime).Clock(Clock::Real);
}

// A window that is destroyed meanwhile has said by then that it is closed.
void UIBase::HideWindow(bool) {
  OnClosingStarts();
  // The window may be gone when the delay ends. So ResumesGameWhenHidden is asked now, the game is
  // resumed either way, and only Shrink depends on the window still being there.
  CallAfter(delayBeforeShrinking, Clock::Real, [self = Ref(this), resumes = ResumesGameWhenHidden()] {
    if (resumes) Guarded("window", [] { EventManager::resumeGame(); });
    if (self) self->Shrink();
  });
}

void UIBase::Shrink() {
  RemoveOpenedWindow(Name());
  Ref<Image> background = Get<Image>();
  // Without a panel or an image there is nothing to animate, so the object is destroyed at once,
  // and OnWindowClosed is still called.
  if (transform.ChildCount() == 0 || !background) {
    GameMessages::Report((transform.ChildCount() == 0 ? "No child -->" : "No image -->") + Name());
    Destroy(Ref<SceneObject>(object));
    return OnWindowClosed();
  }
  ScaleTo(transform.Child(0), 0, animationHideDuration).Ease(Ease::InBack).Clock(Clock::Real);
  // The end of the fade finishes the closing. By default that is 0.2 + 0.25 = 0.45 seconds after
  // HideWindow.
  FadeTo(background, 0, animationHideDuration).Clock(Clock::Real).Owner(this).OnEnd([this] {
    OnWindowClosed();
    EventManager::TriggerEvent(GameEventType::ON_WHEELFORTUNE_OPEN, {{"isShow", false}});
    Destroy(Ref<SceneObject>(object));
  });
  // This runs as the motions start, so ahead of OnWindowClosed, which waits for the fade.
  if (windowClosedCallback) windowClosedCallback();
}

bool UIBase::IsTopmostWindow() const { return WindowManager::Utility::TopmostWindow().Get() == this; }

void UIBase::PlayInterfaceSound(const std::string& name) {
  SoundsManager::PlaySound(name, {.chanell = SoundChanel::Ui});
}
void UIBase::ClickSoundPlay() { PlayInterfaceSound("Click"); }
void UIBase::PurchaseSound() { PlayInterfaceSound("Purchase"); }
void UIBase::NoMoneySound() { PlayInterfaceSound("NoEnoughMoney"); }

void UIBase::LoadWindow(const std::string& name, std::function<void(Ref<SceneObject>)> callbackWindowInstantiated,
                        bool forcibly, std::function<void()> callbackWindowClosed) {
  if (!forcibly && IsWindowOpening()) return;
  WindowManager::ShowWindowImmediate(HandlerOfWindowNamed(name), [=](AWindowBase& created) {
    if (callbackWindowInstantiated) callbackWindowInstantiated(created.object);
    if (callbackWindowClosed) created.Closing.Add(Ref(created), [=](IWindow&) { callbackWindowClosed(); });
  });
}

void UIBase::ShowDialogWindow(const std::string& title, const std::string& description,
                              std::function<void()> acceptCallback, std::function<void()> discardCallback) {
  // The texts and answers can be set only once the window exists, so they travel in the callback.
  // The request is forced, or a moving window would make the question vanish.
  auto ask = [=](Ref<SceneObject> created) {
    if (Ref dialog = created->Get<IDialogWindow>())
      dialog->SetDialogInfo(title, description, acceptCallback, discardCallback);
  };
  LoadWindow("DialogWindow", ask, true);
}

Ref<SceneObject> UIBase::GetWindowCanvas(const std::string& name) {
  return Copy(Content::LoadTemplate(HandlerOfWindowNamed(name).ResourcesPath()), Vector3(), Quaternion());
}

void UIBase::HideAllWindows() {
  if (Ref<SceneObject> holder = SceneObject::FindInScenes("CanvasWindows"))
    for (const Ref<Transform>& child : holder->transform.Children())
      if (Ref<UIBase> shown = child->Get<UIBase>()) shown->HideWindow(true);
  // The windows hidden above shrink only after their delay; their names are then no longer listed,
  // which RemoveOpenedWindow tolerates.
  openedWindows.clear();
  WindowManager::CloseAllWindowsAndClearCurrentQuque();
}

void UIBase::AddOpenedWindow(const std::string& name) {
  openedWindows.push_back(name);
  SoundsManager::PlaySound("UI_Window_Opening");
}

void UIBase::RemoveOpenedWindow(const std::string& name) {
  // Only the earliest entry goes, since a name may be listed twice: Shop, Pause, Shop becomes
  // Pause, Shop.
  if (auto first = std::ranges::find(openedWindows, name); first != openedWindows.end()) openedWindows.erase(first);
}

std::string UIBase::GetLastOpenedWindow() { return openedWindows.empty() ? "" : openedWindows.back(); }

WindowState UIBase::windowsState() {
  if (!WindowManager::Utility::TopmostWindow()) return WindowState::Close;
  // Opening is also the answer while a window closes, as any motion counts.
  return IsWindowOpening() ? WindowState::Opening : WindowState::Open;
}

int UIBase::amountWindowOpen() { return WindowManager::Utility::ActiveModalWindowsCount(); }
bool UIBase::IsWindowOpening() { return WindowManager::Utility::IsAnyWindowInMotion(); }
