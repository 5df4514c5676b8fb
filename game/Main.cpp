#include <SDL.h>

#include <chrono>
#include <cstdio>
#include <random>
#include <thread>

#include "runtime/content/FirstScenes.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Events.h"
#include "runtime/math/Random.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"
#include "runtime/time/FrameRate.h"
#include "runtime/time/Loop.h"

namespace {
void OpenSaved() {
  char* folder = SDL_GetPrefPath("", "Grindle");
  if (!folder) throw std::runtime_error(std::string("no place for saved values: ") + SDL_GetError());
  Saved::Open(folder);
  SDL_free(folder);
}

void TakeSeparators() {
  SDL_Locale* locale = SDL_GetPreferredLocales();
  if (locale && locale->language)
    Separators::device = Separators::Of(std::string(locale->language) + "_" + (locale->country ? locale->country : ""));
  SDL_free(locale);
}

// Much turns by so many degrees a frame, so a faster screen must not speed the game up. The frames keep a beat of their
// own: counted from the one before, each would wait for the screen anew, and 60 became 48 on one that shows 144.
void Play() {
  using Clock = std::chrono::steady_clock;
  Clock::time_point due = Clock::now(), last = due;
  while (!Events::quitWanted) {
    Clock::duration beat = std::chrono::nanoseconds(1'000'000'000 / FrameRate::target);
    due = std::max(due + beat, Clock::now() - beat);  // it catches up with one frame at most
    std::this_thread::sleep_until(due);
    Clock::time_point now = Clock::now();
    Loop::Frame(std::chrono::duration<float>(now - last).count());
    last = now;
  }
}
}  // namespace

int main(int, char**) {
  try {
    Window::Open("Grindle");
    OpenSaved();
    TakeSeparators();
    Random::Shared().Seed(std::random_device()());
    FirstScenes::Enter();
    Play();
  } catch (const std::exception& exception) {
    std::fprintf(stderr, "Grindle can't start: %s\n", exception.what());
    return 1;
  }
  Lifecycle::TellQuit();
  Saved::Open("");
  return 0;
}
