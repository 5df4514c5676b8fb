/*
 * Moves timers forward once a frame and raises their events. Start hands a timer to one holder
 * component, which shares ownership of it, so a timer goes on even when whoever started it lets
 * go. Stop only marks the timer dead and raises its events; the holder drops it at the start of
 * its next frame.
 */
#include "game/combat/dot/TickTimer.h"

#include "runtime/Log.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Time.h"

// Drives all timers of a scene, in the order in which they were started.
class TickEffectsHolder : public Component {
  FIELDS(TickEffectsHolder, Component)

 public:
  static void Drive(const std::shared_ptr<TickTimer>& timer) {
    static Ref<TickEffectsHolder> holder;
    if (!holder) holder = SceneObject::Create("TickEffectsHolder").Add<TickEffectsHolder>();
    // One that is started again before it was dropped would run twice as fast.
    if (std::ranges::find(holder->effects, timer) == holder->effects.end()) holder->effects.push_back(timer);
  }

  void OnFrame() override {
    std::erase_if(effects, [](const auto& timer) { return !timer->IsAlive(); });
    // The count is taken beforehand, so a timer that a listener starts during this loop waits for
    // the next frame. The index stays good when that start makes the vector grow.
    for (size_t i = 0, count = effects.size(); i < count; i++) {
      TickTimer& timer = *effects[i];
      Guarded("TickTimer", [&] { timer.Update(timer.UseUnscaledTime ? Time::realFrame : Time::frame); });
    }
  }

 private:
  std::vector<std::shared_ptr<TickTimer>> effects;
};

TickTimer::TickTimer(float duration, float tickRate, TimeScaler timeScaler)
    : Duration(duration), TickRate(tickRate), timeScaler(std::move(timeScaler)) {}

const Type& TickTimer::GetType() const {
  static const Type plain;
  return plain;
}

std::shared_ptr<TickTimer> TickTimer::StartNew(float duration, float tickRate, TimeScaler timeScaler, bool isLooped,
                                               std::function<void(TickArgs)> onTick,
                                               std::function<void()> onCompleted) {
  auto timer = std::make_shared<TickTimer>(duration, tickRate, std::move(timeScaler));
  if (onTick) timer->Tick.Add(Ref<TickTimer>(*timer), std::move(onTick));
  if (onCompleted) timer->Ends.Add(Ref<TickTimer>(*timer), std::move(onCompleted));
  timer->IsLooped = isLooped;
  timer->Start();
  return timer;
}

void TickTimer::Start() {
  isAlive = true;
  TickEffectsHolder::Drive(shared_from_this());
}

void TickTimer::Stop() {
  if (!isAlive) return;
  std::shared_ptr<TickTimer> kept = shared_from_this();  // a listener may let go of it
  isAlive = false;
  Canceled();
  Stopped();
}

void TickTimer::Update(float seconds) {
  if (!isAlive) return;
  // Comes before any time is counted, and again on each round of a looped timer, whose lifetime
  // goes back to 0.
  if (elapcedLifetime <= 0) FirstTick();
  // Scales ticks and lifetime alike: at 0.5, a timer of 4 seconds lasts 8.
  if (timeScaler) seconds *= timeScaler();
  tickTimer += seconds;
  elapcedLifetime += seconds;
  // One tick a frame at most, and the rest is carried over: with a rate of 1, 0.9 plus a frame of
  // 0.3 ticks once and leaves 0.2.
  if (TickRate != 0 && tickTimer >= TickRate) {
    tickTimer -= TickRate;
    Tick({++tickNumber, TickRate});
  }
  // One that its last tick has stopped has ended already.
  if (!isAlive || elapcedLifetime < Duration) return;
  // Set before Ends, so that a listener can call Start from it: the timer is then alive below and
  // begins a new lifetime.
  isAlive = IsLooped;
  Ends();
  if (isAlive)
    elapcedLifetime = 0;
  else
    Stopped();
}
