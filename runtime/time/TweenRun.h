#pragma once
#include <memory>

#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

// A tween at work. Tween refers to it, and to nothing once it is over.
class TweenRun {
 public:
  using Call = std::function<void()>;
  struct Part {
    double start;
    TweenRun* run;
  };
  // What belongs to a path only.
  struct Travel {
    std::optional<float> turned;
    std::function<void(int)> onPoint;
  };

  static Tween Start(Ref<Object> target, float seconds, std::function<void(float)> show);
  static TweenRun* Find(uint32_t slot, uint32_t round);
  static TweenRun* Of(Tween tween) { return tween.Run(); }
  // Those that run in frames, or those that run in physics steps, in the order in which they were started.
  static void UpdateAll(bool inSteps);

  void SetClock(Clock to);
  void Play();
  void Pause();
  void Restart();
  void Kill();
  void Complete();
  float Elapsed() const;

  void Add(Tween part, double start);
  void Wait(float seconds);
  double Length() const { return delay + duration * std::max(loops, 1); }

  Ref<Object> target, owner;
  std::function<void(float)> show;
  std::shared_ptr<Travel> travel;
  double duration = 0, delay = 0;
  int loops = 1;
  Tween::Repeat repeat = Tween::FromStart;
  Ease ease = Ease::OutQuad;
  std::unique_ptr<Curve> curve;
  float scale = 1;
  std::function<float()> scaleNow;
  bool kept = false;
  Call onStart, onUpdate, onEnd, onPlay, onPause;

  bool paused = false;
  bool complete = false;

  // Of a sequence: sorted by their starts; where the last one began, and where the next one will.
  std::vector<Part> parts;
  double lastStart = 0, nextStart = 0;

 private:
  void Update();
  void GoTo(double next);
  void Show(int loop, double share);
  void ShowParts(double until);
  void Rewind();
  bool Orphaned() const;
  bool IsBound() const;  // to something that may be destroyed
  bool Over() const { return dead || complete; }
  void Tell(const Call& call) const;

  Clock clock = Clock::Game;
  double lastUpdate = 0;
  double time = 0;    // since the start, delay included
  int loopsDone = 0;  // of a sequence
  bool started = false;
  bool completing = false;
  bool dead = false;
  bool isPart = false;
  uint32_t slot = 0;
};
