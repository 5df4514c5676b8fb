#include <SDL.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <filesystem>
#include <random>
#include <thread>

#include "runtime/content/FirstScenes.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Events.h"
#include "runtime/math/Random.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/storage/FolderLock.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"
#include "runtime/time/FrameRate.h"
#include "runtime/time/Loop.h"

namespace fs = std::filesystem;

namespace {
// Goes with the game.
fs::path temporaryFolder;

void OpenSaved() {
  char* found = SDL_GetPrefPath("", "Grindle");
  fs::path folder = found ? found : "";
  SDL_free(found);
  if (folder.empty() || access(folder.c_str(), X_OK) != 0) {
    std::fprintf(stderr, "There is no folder for saved values, so Grindle will forget this game: %s\n", SDL_GetError());
    std::string fresh = fs::temp_directory_path() / "grindle-XXXXXX";
    if (mkdtemp(fresh.data())) temporaryFolder = fresh;
    folder = temporaryFolder;
  }
  if (!folder.empty() && !FolderLock::Take(folder)) throw std::runtime_error("it is already running");
  Saved::Open(folder);
}

void ForgetTemporaryFolder() {
  std::error_code ignored;
  if (!temporaryFolder.empty()) fs::remove_all(temporaryFolder, ignored);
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
    OpenSaved();
    Window::Open("Grindle");
    TakeSeparators();
    Random::Shared().Seed(std::random_device()());
    FirstScenes::Enter();
    Play();
  } catch (const std::exception& exception) {
    std::fprintf(stderr, "Grindle can't start: %s\n", exception.what());
    ForgetTemporaryFolder();
    return 1;
  }
  Lifecycle::TellQuit();
  Saved::Open("");
  ForgetTemporaryFolder();
  return 0;
}
