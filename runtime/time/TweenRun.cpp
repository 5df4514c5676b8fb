/*
 * Moves values over time. Start puts a run into a slot and gives back a handle of slot and round,
 * which Find turns into the run again as long as it lives. Loop calls UpdateAll for frames and for
 * physics steps. There a run that is no part measures the time passed on its clock and goes
 * through GoTo to Show, which calls its function or moves the parts of a sequence. Kill only marks
 * a run: UpdateAll frees it at its end, so pointers hold while functions run.
 */
#include "runtime/time/TweenRun.h"

#include <algorithm>

#include "runtime/Log.h"
#include "runtime/time/Loop.h"

namespace {
// Rounding must not cost a frame.
constexpr double tiny = 1e-5;

// The round goes up when the slot is freed, so an old handle can't reach the next run: one with
// round 1 finds nothing once the slot is at 2.
struct Slot {
  std::unique_ptr<TweenRun> run;
  uint32_t round = 1;
};
std::vector<Slot> slots;
std::vector<uint32_t> freeSlots;
std::vector<TweenRun*> running;
double steppedTime = 0;

double Now(Clock clock) { return clock == Clock::Game ? Time::game : clock == Clock::Real ? Time::real : steppedTime; }

const bool hookedFrames = Loop::Hook(Loop::Phase::Tweens, [] { TweenRun::UpdateAll(false); });
// After the solver: the next OnPhysicsStep reads where they went.
const bool hookedSteps = Loop::Hook(Loop::Phase::StepTweens, [] {
  steppedTime += Time::step;
  TweenRun::UpdateAll(true);
});
}  // namespace

Tween TweenRun::Start(Ref<Object> target, float seconds, std::function<void(float)> show) {
  if (freeSlots.empty()) {
    freeSlots.push_back(static_cast<uint32_t>(slots.size()));
    slots.emplace_back();
  }
  uint32_t slot = freeSlots.back();
  freeSlots.pop_back();
  slots[slot].run = std::make_unique<TweenRun>();
  TweenRun& run = *slots[slot].run;
  run.slot = slot;
  run.target = target;
  run.duration = std::max(seconds, 0.0f);
  run.show = std::move(show);
  run.SetClock(Clock::Game);
  running.push_back(&run);
  Tween tween;
  tween.slot = slot;
  tween.round = slots[slot].round;
  return tween;
}

TweenRun* TweenRun::Find(uint32_t slot, uint32_t round) {
  if (slot >= slots.size() || slots[slot].round != round) return nullptr;
  TweenRun* run = slots[slot].run.get();
  return run && !run->dead ? run : nullptr;
}

void TweenRun::UpdateAll(bool inSteps) {
  // Those started by the others have their first turn in the next update.
  size_t count = running.size();
  // By index, for a function may start a tween, and the vector may then move its content.
  for (size_t i = 0; i < count; i++) {
    TweenRun& run = *running[i];
    if (!run.dead && !run.isPart && (run.clock == Clock::Physics) == inSteps) run.Update();
  }

  auto free = [](auto& self, TweenRun& run) -> void {
    for (const Part& part : run.parts) self(self, *part.run);
    uint32_t slot = run.slot;
    slots[slot].round++;
    freeSlots.push_back(slot);
    std::unique_ptr<TweenRun> gone = std::move(slots[slot].run);
  };
  std::vector<TweenRun*> over;
  // A part leaves this list but keeps its slot, even when dead, until its sequence is freed: the
  // sequence still points to it.
  std::erase_if(running, [&](TweenRun* run) {
    if (run->dead && !run->isPart) over.push_back(run);
    return run->dead || run->isPart;
  });
  for (TweenRun* run : over) free(free, *run);
}

void TweenRun::Update() {
  double now = Now(clock);
  double passed = now - lastUpdate;
  // Taken while paused too, so that Play doesn't make up for the pause.
  lastUpdate = now;
  if (Orphaned()) return Kill();
  if (paused || complete || passed <= 0) return;
  if (scaleNow) {
    auto ask = scaleNow;  // it may replace itself
    if (!Guarded("tween", [&] { scale = ask(); }) || scale <= 0) return Kill();
  }
  if (scale > 0) GoTo(time + passed * scale);
}

void TweenRun::GoTo(double next) {
  time = next;
  double within = time - delay;
  if (within < -tiny) return;
  if (!started) {
    started = true;
    Tell(onStart);
    Tell(onPlay);
    if (Over()) return;
  }
  // With a duration of 0.5 and 3 loops, 1.2 after the delay is loop 2 at share 0.4, and 1.5 ends
  // in loop 2 at share 1. A duration of 0 ends at once, unless it is endless: then each update
  // shows share 1.
  bool ends = loops != Tween::Endless && within + tiny >= duration * loops;
  int loop = ends ? std::max(loops, 1) - 1 : duration > 0 ? static_cast<int>(within / duration) : 0;
  double share = ends || duration <= 0 ? 1 : within / duration - loop;
  if (!Guarded("tween", [&] { Show(loop, std::max(share, 0.0)); })) return Kill();
  if (Over()) return;
  Tell(onUpdate);
  if (Over() || !ends) return;

  // Set before onEnd is told: a Restart in there clears it, and the run lives on. Parts stay too,
  // for the next round of their sequence.
  complete = true;
  Tell(onEnd);
  // Its own end may have started it anew.
  if (complete && !kept && !isPart) Kill();
}

void TweenRun::Show(int loop, double share) {
  if (!parts.empty()) {
    // A jump over several rounds plays each to its end: from loopsDone 0 to loop 2 the parts are
    // finished and rewound twice before the share is shown.
    for (; loopsDone < loop && !dead; loopsDone++) {
      ShowParts(duration);
      Rewind();
    }
    return ShowParts(share * duration);
  }
  if (!show) return;
  // In loop 1 of BackAndForth a share of 0.25 becomes 0.75; in loop 2 of AddingUp an eased 0.4
  // becomes 2.4.
  float at = static_cast<float>(repeat == Tween::BackAndForth && loop % 2 == 1 ? 1 - share : share);
  float eased = curve ? curve->At(at) : Eased(ease, at);
  show(repeat == Tween::AddingUp ? eased + static_cast<float>(loop) : eased);
}

void TweenRun::ShowParts(double until) {
  // By index: a part's functions may add others.
  for (size_t i = 0; i < parts.size() && !dead; i++) {
    auto [start, run] = parts[i];
    if (run->Over() || until + tiny < start) continue;
    if (run->Orphaned())
      run->Kill();
    else
      run->GoTo(until - start);
  }
}

// What it changed goes back to where it was, the last change first.
void TweenRun::Rewind() {
  for (auto part = parts.rbegin(); part != parts.rend(); ++part)
    if (!part->run->dead && !part->run->Orphaned()) part->run->Restart();
  if (parts.empty() && started && show) Show(0, 0);
}

void TweenRun::Restart() {
  if (started && !Guarded("tween", [&] { Rewind(); })) return Kill();
  time = 0;
  loopsDone = 0;
  lastUpdate = Now(clock);
  started = complete = paused = false;
}

void TweenRun::SetClock(Clock to) {
  clock = to;
  // The clocks count apart; without this the next update would take their difference for passed
  // time.
  lastUpdate = Now(clock);
}

void TweenRun::Play() {
  if (!paused) return;
  paused = false;
  if (started) Tell(onPlay);
}

void TweenRun::Pause() {
  if (paused || complete) return;
  paused = true;
  Tell(onPause);
}

void TweenRun::Kill() {
  // Its memory goes after the update, for one of its functions may be running.
  dead = true;
  for (const Part& part : parts) part.run->Kill();
}

void TweenRun::Complete() {
  if (complete || completing) return;  // by one of its own functions
  completing = true;
  // An endless one ends with its present round: a duration of 2 with 5 passed makes 3 loops, so it
  // goes to 6 after the delay.
  if (loops == Tween::Endless) loops = duration > 0 ? static_cast<int>(std::max(time - delay, 0.0) / duration) + 1 : 1;
  GoTo(Length());
  completing = false;
}

float TweenRun::Elapsed() const {
  if (complete) return 1;
  double whole = duration * std::max(loops, 1);
  double within = std::max(time - delay, 0.0);
  if (whole <= 0) return 0;
  return static_cast<float>(loops == Tween::Endless ? within / whole - std::floor(within / whole)
                                                    : std::min(within / whole, 1.0));
}

void TweenRun::Add(Tween added, double start) {
  TweenRun* part = Of(added);
  if (!part || part == this || part->isPart) return;
  part->isPart = true;
  part->loops = std::max(part->loops, 1);  // nothing could follow an endless one
  start = std::max(start, 0.0);
  auto place = std::upper_bound(parts.begin(), parts.end(), start,
                                [](double wanted, const Part& other) { return wanted < other.start; });
  parts.insert(place, {start, part});
  lastStart = start;
  // The part's length is read only here; changing it later doesn't move what follows.
  nextStart = std::max(nextStart, start + part->Length());
  duration = std::max(duration, nextStart);
}

void TweenRun::Wait(float seconds) {
  nextStart += seconds;
  duration = std::max(duration, nextStart);
}

bool TweenRun::Orphaned() const {
  // An Id without an object means destroyed; no Id means never bound.
  auto gone = [](const Ref<Object>& bond) { return bond.Id() != 0 && !bond; };
  if (gone(target) || gone(owner)) return true;
  if (owner) return false;
  // A sequence of nobody's goes with the last thing that it changes: its functions were most likely made by that.
  bool lostPart = false;
  // Unbound parts don't count: with one destroyed and one unbound the sequence is lost, with one
  // destroyed and one living it isn't.
  for (const Part& part : parts) {
    if (part.run->Orphaned())
      lostPart = true;
    else if (part.run->IsBound())
      return false;
  }
  return lostPart;
}

bool TweenRun::IsBound() const {
  return target.Id() != 0 || owner.Id() != 0 ||
         std::any_of(parts.begin(), parts.end(), [](const Part& part) { return part.run->IsBound(); });
}

void TweenRun::Tell(const Call& call) const {
  if (!call) return;
  Call running = call;  // it may replace itself
  // Unlike an error in show, one in here doesn't kill the run.
  Guarded("tween", running);
}
