/*
 * Puts made-up SDL events into the queue and checks which touches they become, then how the
 * screen's size and bars follow the shape of the window. An event counts only from the next
 * Input::Update, and a finger that ends is still listed for one update, so some checks need a
 * second one. Input and Screen keep their state between tests, which is why the last test lifts
 * its fingers and sets a size at the end.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/EventTrigger.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Input.h"
#include "runtime/input/Screen.h"

namespace {
// Queues a finger event. SDL gives x and y as shares of the window from its upper left corner, so
// 0.25 down becomes 0.75 of the height in the game.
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
  // This number needs more than 32 bits and a later one is negative. The game numbers the fingers
  // 0 and 1 in the order they come.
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
  // After two updates a touch that is still listed must be cancelled, though the list may also be
  // empty already. Once the focus is back it has to be empty.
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
  EXPECT_TRUE(Input::Touches().empty()) << "there is no pedal, so the mouse stays the first finger";

  SceneObject& pedal = RectTransform::Create("Pedal").object;
  pedal.Add<Canvas>();
  pedal.Add<Raycaster>();
  pedal.Add<Graphic>();
  pedal.Add<EventTrigger>();
  // Over a pedal the right button works as a switch: one press puts a touch down, letting go does
  // not end it, and the next press does.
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

  click(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_RIGHT);
  ASSERT_EQ(Input::Touches().size(), 1u);
  pedal.SetActive(false);
  Input::Update();
  Input::Update();
  EXPECT_TRUE(Input::Touches().empty()) << "the thumb goes with the level's pedals";
}

// Places of a fight are measured once, in the shape that the window has then.
TEST(Screen, KeepsTheShapeOfAFightBetweenBars) {
  if (!Window::OpenOffscreen()) GTEST_SKIP() << "there is no surface";
  struct Case {
    int windowWidth, windowHeight, width, height, barAtSide, barBelow;
  };
  auto check = [](const std::vector<Case>& cases) {
    for (const Case& each : cases) {
      SCOPED_TRACE(std::to_string(each.windowWidth) + " x " + std::to_string(each.windowHeight));
      Screen::Fill(each.windowWidth, each.windowHeight);
      EXPECT_EQ((std::vector{Screen::width, Screen::height, Screen::barAtSide, Screen::barBelow}),
                (std::vector{each.width, each.height, each.barAtSide, each.barBelow}));
    }
  };
  // Without a kept shape the screen may be as wide as 12:5 and as narrow as 4:3. A window of 2560
  // x 720 gets 720 * 2.4 = 1728 and bars of (2560 - 1728) / 2 = 416. The last case matters for
  // what follows, as it leaves 16:9.
  check({{2400, 1000, 2400, 1000, 0, 0},
         {2560, 720, 1728, 720, 416, 0},
         {960, 1050, 960, 720, 0, 165},
         {1600, 900, 1600, 900, 0, 0}});
  // From here on 16:9 is kept, so 2000 x 900 gets 1600 x 900 and 200 at each side.
  Screen::KeepShape(true);
  check({{1600, 1000, 1600, 900, 0, 50},
         {2000, 900, 1600, 900, 200, 0},
         {800, 450, 800, 450, 0, 0},
         {2000, 900, 1600, 900, 200, 0}});

  Input::Update();
  Report(SDL_FINGERDOWN, 1, 0.5f, 0.5f);
  Report(SDL_FINGERDOWN, 2, 0.1f, 1);
  Input::Update();
  ASSERT_EQ(Input::Touches().size(), 2u);
  // The middle of the window is 1000 across, less the bar of 200. The second finger, at a tenth of
  // 2000, is just on the edge of the picture.
  EXPECT_EQ(Input::Touches().front().position, (Vector2{800, 450}));
  EXPECT_EQ(Input::Touches().back().position, (Vector2{0, 0}));
  for (SDL_FingerID finger : {1, 2}) Report(SDL_FINGERUP, finger, 0, 0);
  Input::Update();

  Screen::KeepShape(false);
  EXPECT_EQ(Screen::width, 2000) << "the next scene has the whole window";
  Screen::Fill(1600, 900);
}
