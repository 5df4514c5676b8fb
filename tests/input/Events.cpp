#include <SDL.h>
#include <gtest/gtest.h>

#include "runtime/graphics/Window.h"
#include "runtime/input/Input.h"
#include "runtime/input/Screen.h"

namespace {
void Report(Uint32 type, SDL_FingerID finger, float x, float y) {
  SDL_Event event{};
  event.type = type;
  event.tfinger.touchId = 5;
  event.tfinger.fingerId = finger;
  event.tfinger.x = x;
  event.tfinger.y = y;
  SDL_PushEvent(&event);
}
}  // namespace

TEST(SystemEvents, BecomeTouchesInPixelsFromTheLowerLeft) {
  if (!Window::OpenOffscreen()) GTEST_SKIP() << "there is no surface";
  Input::Update();
  Report(SDL_FINGERDOWN, 7000000000, 0.25f, 0.25f);
  SDL_Event doubled{};  // the mouse that stands for a finger on some systems
  doubled.type = SDL_MOUSEBUTTONDOWN;
  doubled.button.which = SDL_TOUCH_MOUSEID;
  doubled.button.button = SDL_BUTTON_LEFT;
  SDL_PushEvent(&doubled);
  SDL_Event key{};
  key.type = SDL_KEYDOWN;
  key.key.keysym.sym = SDLK_AC_BACK;
  SDL_PushEvent(&key);
  Input::Update();
  ASSERT_EQ(Input::Touches().size(), 1u);
  Touch touch = Input::Touches().front();
  EXPECT_EQ(touch.finger, 0);
  EXPECT_EQ(touch.position,
            (Vector2{static_cast<float>(Screen::width) * 0.25f, static_cast<float>(Screen::height) * 0.75f}));
  EXPECT_TRUE(Input::BackDown());

  Report(SDL_FINGERDOWN, -3, 0, 0);
  Input::Update();
  EXPECT_EQ(Input::Touches().back().finger, 1);

  // A finger that lifts while another window has the focus is never reported.
  SDL_Event away{};
  away.type = SDL_WINDOWEVENT;
  away.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
  SDL_PushEvent(&away);
  Input::Update();
  Input::Update();
  for (const Touch& each : Input::Touches()) EXPECT_EQ(each.phase, TouchPhase::Cancelled);
  away.window.event = SDL_WINDOWEVENT_FOCUS_GAINED;
  SDL_PushEvent(&away);
  Input::Update();
  EXPECT_TRUE(Input::Touches().empty());
}

TEST(SystemEvents, TheRightButtonHoldsAPedalWhileTheLeftOneAims) {
  if (!Window::OpenOffscreen()) GTEST_SKIP() << "there is no surface";
  auto click = [](Uint32 type, Uint8 button) {
    SDL_Event event{};
    event.type = type;
    event.button.button = button;
    SDL_PushEvent(&event);
    Input::Update();
  };
  click(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_RIGHT);
  click(SDL_MOUSEBUTTONUP, SDL_BUTTON_RIGHT);
  click(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT);
  ASSERT_EQ(Input::Touches().size(), 2u);
  click(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT);
  Input::Update();
  ASSERT_EQ(Input::Touches().size(), 1u) << "the pedal stays down";
  click(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_RIGHT);
  Input::Update();
  EXPECT_TRUE(Input::Touches().empty());
}
