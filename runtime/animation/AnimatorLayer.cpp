/*
 * Moves one layer of a controller through its states. What Play asks for waits in wanted until the
 * next Update, which enters it and does nothing else. Otherwise Update advances now and looks for
 * a transition, or, while a blend runs, advances next as well until it takes the place of now.
 * Times are shares of a state's length, and the events passed are handed to the caller in due.
 */
#include "runtime/animation/AnimatorLayer.h"

#include <algorithm>
#include <cmath>

namespace {
// The events between two times of a clip, in the order in which they are passed.
void AddPassed(const AnimationClip& clip, const AnimatorLayer::Playing& playing,
               std::vector<AnimationClip::Event>& due) {
  bool backwards = playing.time < playing.before;
  double low = std::min(playing.time, playing.before), high = std::max(playing.time, playing.before);
  std::vector<std::pair<double, const AnimationClip::Event*>> passed;
  for (const AnimationClip::Event& event : clip.events) {
    double place = std::min(event.time / clip.length, 1.0f);
    // One round for each loop touched: for an event at 0.25 and a move from 0.9 to 2.3 these are
    // 0.25, 1.25 and 2.25, of which the test below keeps the last two.
    double from = clip.loops ? std::floor(low - place) : 0, to = clip.loops ? high - place : 0;
    for (double loop = from; loop <= to; loop++) {
      double at = place + loop;
      // The place moved from was counted by the update before, so it is left out, except at the
      // very start, which no update has reached yet.
      bool isStart = at == playing.before && playing.fresh;
      if (isStart || (backwards ? at >= low && at < high : at > low && at <= high))
        passed.emplace_back(backwards ? -at : at, &event);
    }
  }
  // Backwards the keys are negated, so rising order is the order of passing; stable keeps events
  // of one moment as the clip lists them.
  std::stable_sort(passed.begin(), passed.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
  for (const auto& [at, event] : passed) due.push_back(*event);
}

bool Holds(const AnimationController::Condition& condition, float value) {
  using Test = AnimationController::Test;
  switch (condition.is) {
    case Test::True: return value != 0;
    case Test::False: return value == 0;
    case Test::Above: return value > condition.value;
    case Test::Below: return value < condition.value;
    case Test::Equal: return value == condition.value;
    case Test::Different: return value != condition.value;
  }
  return false;
}
}  // namespace

AnimatorLayer::AnimatorLayer(const AnimationController& controller, size_t index)
    : weight(controller.layers[index].weight), controller(&controller), index(index) {
  if (!Plan().states.empty()) now.state = 0;
}

const AnimationController::State* AnimatorLayer::StateOf(const Playing& playing) const {
  return playing.state < 0 ? nullptr : &Plan().states[static_cast<size_t>(playing.state)];
}

AnimationClip* AnimatorLayer::ClipOf(const Playing& playing) const {
  const AnimationController::State* state = StateOf(playing);
  return state ? state->clip.Get() : nullptr;
}

void AnimatorLayer::Play(int state, std::optional<float> time) {
  // The latest wish counts before the state being blended into, and that before the one playing.
  // So asking for the target of a running blend, without a time, leaves the blend alone.
  const Playing& present = wanted ? *wanted : next.state >= 0 ? next : now;
  if (state < 0) state = present.state;
  if (!time && state == present.state) return;
  wanted = Playing{state, time.value_or(0), time.value_or(0)};
}

void AnimatorLayer::Update(double seconds, std::vector<float>& parameters, std::vector<AnimationClip::Event>& due) {
  if (wanted) {
    Enter(*wanted);
    wanted.reset();
    return;
  }
  Advance(now, seconds, parameters, due);
  if (next.state < 0) return Leave(parameters);

  Advance(next, seconds, parameters, due);
  // The size of the step counts, so a blend also goes on while the animator runs backwards.
  blend += static_cast<float>(std::fabs(seconds)) / blendSeconds;
  if (blend >= 1) Enter(next);
}

void AnimatorLayer::Enter(Playing entered) {
  now = entered;
  next = {};
  blend = 0;
}

void AnimatorLayer::Advance(Playing& playing, double seconds, const std::vector<float>& parameters,
                            std::vector<AnimationClip::Event>& due) const {
  const AnimationController::State* state = StateOf(playing);
  if (!state) return;
  AnimationClip* clip = state->clip.Get();
  // In lengths per second: a clip of 0.5 seconds at speed 1 moves on by 2, or 0.2 in a tenth of a
  // second.
  double speed = state->speed / (clip ? clip->length : 1);
  if (!state->speedBy.empty()) speed *= parameters[static_cast<size_t>(controller->FindParameter(state->speedBy))];
  if (playing.fresh && !state->startBy.empty())
    playing.time += parameters[static_cast<size_t>(controller->FindParameter(state->startBy))];
  playing.before = playing.time;
  playing.time += seconds * speed;
  if (!state->timeBy.empty()) playing.time = parameters[static_cast<size_t>(controller->FindParameter(state->timeBy))];
  // A time that stands still leaves fresh set, so events at the start are still called once it
  // moves.
  if (!clip || playing.time == playing.before) return;
  if (weight > 0) AddPassed(*clip, playing, due);
  playing.fresh = false;
}

void AnimatorLayer::Leave(std::vector<float>& parameters) {
  for (const AnimationController::Transition& transition : Plan().transitions) {
    if (!Fits(transition, parameters)) continue;
    // Layers share the parameters: a trigger spent here is gone for the later layers of the same
    // update.
    for (const AnimationController::Condition& condition : transition.when) {
      size_t parameter = static_cast<size_t>(controller->FindParameter(condition.parameter));
      if (controller->parameters[parameter].kind == AnimationController::Kind::Trigger) parameters[parameter] = 0;
    }
    Playing entered{Plan().Find(AnimationController::Hash(transition.to))};
    blendSeconds = transition.seconds;
    if (blendSeconds > 0)
      next = entered;
    else
      Enter(entered);
    return;
  }
}

bool AnimatorLayer::Fits(const AnimationController::Transition& transition,
                         const std::vector<float>& parameters) const {
  const AnimationController::State* state = State();
  // A transition from any state doesn't fit its own target, which it would else restart while its
  // conditions hold.
  if (!state || (transition.from.empty() ? transition.to == state->name : transition.from != state->name)) return false;
  if (transition.after >= 0) {
    AnimationClip* clip = state->clip.Get();
    // A loop must cross the share in this very update: with after 0.5, going from 1.4 to 1.6
    // passes, from 1.6 to 1.9 doesn't. Without a loop, having reached it is enough.
    bool passed = clip && clip->loops
                      ? std::floor(now.time - transition.after) > std::floor(now.before - transition.after)
                      : now.time >= transition.after;
    if (!passed) return false;
  }
  return std::all_of(
      transition.when.begin(), transition.when.end(), [&](const AnimationController::Condition& condition) {
        return Holds(condition, parameters[static_cast<size_t>(controller->FindParameter(condition.parameter))]);
      });
}
