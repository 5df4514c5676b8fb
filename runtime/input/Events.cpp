#include "runtime/input/Events.h"

#include <SDL.h>

#include <map>
#include <utility>

#include "runtime/canvas/controls/EventTrigger.h"
#include "runtime/canvas/controls/InputField.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Input.h"
#include "runtime/input/Mouse.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Lifecycle.h"

namespace {
constexpr SDL_FingerID mouse = -1, restingThumb = -2;

// The system's finger ids may be any number; the game counts from 0 and takes the lowest that is free.
std::map<SDL_FingerID, int> fingers;

int Begin(SDL_FingerID id) {
  int number = 0;
  while (std::any_of(fingers.begin(), fingers.end(), [&](const auto& each) { return each.second == number; })) number++;
  return fingers[id] = number;
}

void End(std::map<SDL_FingerID, int>::iterator finger) {
  Input::Release(finger->second);
  fingers.erase(finger);
}

// From shares of the window, counted from the upper left.
Vector2 FromShares(float x, float y) {
  auto place = [](float share, int size, int bar) {
    return share * static_cast<float>(size + 2 * bar) - static_cast<float>(bar);
  };
  return {place(x, Screen::width, Screen::barAtSide), place(1 - y, Screen::height, Screen::barBelow)};
}
Vector2 FromWindow(Uint32 windowId, int x, int y) {
  int width = 0, height = 0;
  if (SDL_Window* window = SDL_GetWindowFromID(windowId)) SDL_GetWindowSize(window, &width, &height);
  if (width <= 0 || height <= 0) return {};
  return FromShares(static_cast<float>(x) / static_cast<float>(width),
                    static_cast<float>(y) / static_cast<float>(height));
}

// The game wants two thumbs and a mouse is but one: its right button puts the other down on a pedal, and lifts it
// again. Anywhere else the thumb would be the first finger, and what hears only that one, as a map's days, deaf to the
// mouse.
Ref<EventTrigger> pedal;

void TakeRightButton(const SDL_MouseButtonEvent& button) {
  if (auto resting = fingers.find(restingThumb); resting != fingers.end()) return End(resting);
  Vector2 place = FromWindow(button.windowID, button.x, button.y);
  std::vector<Ref<Graphic>> under = Touchables::At(place);
  pedal = under.empty() ? nullptr : under.front()->GetAbove<EventTrigger>();
  if (pedal) Input::Press(Begin(restingThumb), place);
}

void LiftThumbFromLostPedal() {
  auto resting = fingers.find(restingThumb);
  if (resting != fingers.end() && !(pedal && pedal->object.IsActive())) End(resting);
}

// SDL hears nothing of a button that goes up over a minimised window, and then reports no press of it until it has gone
// up once more.
bool isPressUnreported = false;

void TakeUnreportedPress() {
  int x = 0, y = 0;
  SDL_Window* under = SDL_GetMouseFocus();
  bool isHeld = SDL_GetMouseState(&x, &y) & SDL_BUTTON_LMASK;
  if (!under || !isHeld || fingers.contains(mouse)) {
    isPressUnreported = false;
  } else if (!(SDL_GetGlobalMouseState(nullptr, nullptr) & SDL_BUTTON_LMASK)) {
    isPressUnreported = true;
  } else if (std::exchange(isPressUnreported, false)) {
    Input::Press(Begin(mouse), FromWindow(SDL_GetWindowID(under), x, y));
  }
}

void TakeMouse(const SDL_Event& event) {
  if (event.type == SDL_MOUSEMOTION) {
    if (event.motion.which == SDL_TOUCH_MOUSEID) return;  // the finger itself is reported as well
    auto known = fingers.find(mouse);
    Input::Move(known == fingers.end() ? -1 : known->second,
                FromWindow(event.motion.windowID, event.motion.x, event.motion.y));
    return;
  }
  if (event.type == SDL_MOUSEBUTTONDOWN && event.button.button == SDL_BUTTON_MIDDLE) return Mouse::PressMiddle();
  if (event.type == SDL_MOUSEBUTTONDOWN && event.button.button == SDL_BUTTON_RIGHT)
    return TakeRightButton(event.button);
  if (event.button.which == SDL_TOUCH_MOUSEID || event.button.button != SDL_BUTTON_LEFT) return;
  bool isQuickTap = std::exchange(isPressUnreported, false);  // between two frames
  if (event.type == SDL_MOUSEBUTTONDOWN || isQuickTap)
    Input::Press(Begin(mouse), FromWindow(event.button.windowID, event.button.x, event.button.y));
  if (event.type == SDL_MOUSEBUTTONDOWN) return;
  if (auto known = fingers.find(mouse); known != fingers.end()) End(known);
}

void TakeFinger(const SDL_TouchFingerEvent& touch) {
  if (touch.touchId == SDL_MOUSE_TOUCHID) return;
  if (touch.type == SDL_FINGERDOWN) return Input::Press(Begin(touch.fingerId), FromShares(touch.x, touch.y));
  auto known = fingers.find(touch.fingerId);
  if (known == fingers.end()) return;
  if (touch.type == SDL_FINGERMOTION) return Input::Move(known->second, FromShares(touch.x, touch.y));
  End(known);
}

void CancelAll() {
  for (const auto& [id, number] : fingers) Input::Cancel(number);
  fingers.clear();
}

void TakeWindow(const SDL_WindowEvent& event) {
  switch (event.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED: Window::FitScreen(); break;
    case SDL_WINDOWEVENT_FOCUS_GAINED: Lifecycle::TellFocus(true); break;
    case SDL_WINDOWEVENT_FOCUS_LOST:
      CancelAll();
      Lifecycle::TellFocus(false);
      break;
  }
}

void Take(const SDL_Event& event) {
  switch (event.type) {
    case SDL_MOUSEMOTION:
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: return TakeMouse(event);
    case SDL_MOUSEWHEEL: return Mouse::Turn(event.wheel.y);
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: return TakeFinger(event.tfinger);
    case SDL_TEXTINPUT: return InputField::Enter(event.text.text);
    case SDL_KEYDOWN:
      if (event.key.keysym.sym == SDLK_BACKSPACE) InputField::Erase();
      if (event.key.repeat) return;
      if (event.key.keysym.sym == SDLK_AC_BACK || event.key.keysym.sym == SDLK_ESCAPE) Input::Back();
      return Input::Key(event.key.keysym.sym);
    case SDL_WINDOWEVENT: return TakeWindow(event.window);
    case SDL_APP_WILLENTERBACKGROUND: CancelAll(); return Lifecycle::TellPause(true);
    case SDL_APP_DIDENTERFOREGROUND: return Lifecycle::TellPause(false);
    case SDL_QUIT: Events::quitWanted = true; return;
  }
}
}  // namespace

void Events::Pump() {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
  SDL_Event event;
  while (SDL_PollEvent(&event)) Take(event);
  TakeUnreportedPress();
  LiftThumbFromLostPedal();
}
