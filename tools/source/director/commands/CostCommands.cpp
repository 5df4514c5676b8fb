/*
 * Counts what has to be made for drawing between "costs" and a later check or log. Begin clears
 * the slate, and All fetches what is new from the runtime and adds it to a list kept here. Checks
 * and logs both go through All, so neither takes anything away from the other.
 */
#include <cstdio>

#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Workshop.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace CostCommands {

std::vector<DrawingCosts::Made> madeSince;

// On a busy machine they are still at work on what earlier frames asked for.
void WaitForTheWorkshop() {
  struct Last : Workshop::Task {
    void Work() override {}
  };
  auto last = std::make_shared<Last>();
  // The task does nothing itself: it is queued behind the earlier work, and the wait for its turn
  // has no time limit.
  Workshop::Threads().Add(last, Workshop::Urgency::Sometime);
  Workshop::Threads().WaitFor(*last, std::chrono::steady_clock::time_point::max());
}

void Begin(Line&) {
  Director::Start();
  // Has to come before the counting, or work left from earlier frames would be charged to the
  // script.
  WaitForTheWorkshop();
  DrawingCosts::Begin();
  madeSince.clear();
}

const std::vector<DrawingCosts::Made>& All() {
  if (!DrawingCosts::AreCounted()) throw Failure("nothing is counted before \"costs\"");
  std::ranges::move(DrawingCosts::TakeMade(), std::back_inserter(madeSince));
  return madeSince;
}

void ExpectMade(Line& line) {
  int most = line.TakeWhole("how many at most");
  const std::vector<DrawingCosts::Made>& made = All();
  // Exactly the number allowed still passes: with 3, the fourth fails. Past this line the list has
  // at least one entry, which back() needs.
  if (made.size() <= static_cast<size_t>(most)) return;
  throw Failure(Format("there were {0}, the last of them {1}", static_cast<int>(made.size()), made.back().name));
}

void Log(Line&) {
  std::printf("made       size       ms  of\n");
  for (const DrawingCosts::Made& made : All())
    std::printf("%-7s %4d x %4d %6.1f  %s%s\n", ToText(made.work).c_str(), made.width, made.height, made.milliseconds,
                made.name.c_str(), made.onMainThread ? "" : ", beside the game");
  // The loop above has called All, so madeSince is up to date here. The shift by 20 turns bytes
  // into whole megabytes, rounding down.
  std::printf("%zu in all; the textures hold %zu MB; %d draw calls in the last frame\n", madeSince.size(),
              Texture::Bytes() >> 20, Drawing::DrawCalls());
}

const bool known = Commands::Add(
    "What drawing costs",
    {{"costs", "", "from now on every frame is drawn, and what has to be made for it is counted anew", &Begin},
     {"expect made", "MOST", "at most so many pictures, letters and edges since then", &ExpectMade},
     {"log costs", "", "each of them with its size and time, the size of all textures, and the last frame's draw calls",
      &Log}});

}  // namespace CostCommands
