#include <SDL.h>

#include <cstdio>

#include "runtime/content/FirstScenes.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Events.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"

namespace {
double Now() { return static_cast<double>(SDL_GetPerformanceCounter()) / static_cast<double>(SDL_GetPerformanceFrequency()); }

void OpenSaved() {
  char* folder = SDL_GetPrefPath("", "Grindle");
  if (!folder) throw std::runtime_error(std::string("no place for saved values: ") + SDL_GetError());
  Saved::Open(folder);
  SDL_free(folder);
}

void Play() {
  double last = Now();
  while (!Events::quitWanted) {
    // Much turns by so many degrees a frame: a faster screen must not speed it up. The last stretch is left to the screen's own beat.
    double early = last + 1.0 / Screen::refreshRate - 0.002 - Now();
    if (early > 0) SDL_Delay(static_cast<Uint32>(early * 1000));
    double now = Now();
    Loop::Frame(static_cast<float>(now - last));
    last = now;
  }
}
}  // namespace

int main(int, char**) {
  try {
    Window::Open("Grindle");
    OpenSaved();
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
