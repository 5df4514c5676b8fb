#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

// Counts a lifetime, and ticks at a fixed period within it. It is held by a shared_ptr, and runs until its scene goes.
class TickTimer : public Object, public std::enable_shared_from_this<TickTimer> {
 public:
  struct TickArgs {
    int tickNumber;  // from 1
    float scaledTickRate;
  };
  using TimeScaler = std::function<float()>;

  TickTimer(float duration, float tickRate, TimeScaler timeScaler = {});
  static std::shared_ptr<TickTimer> StartNew(float duration, float tickRate, TimeScaler timeScaler = {},
                                             bool isLooped = false, std::function<void(TickArgs)> onTick = {},
                                             std::function<void()> onCompleted = {});

  Event<> FirstTick, Ends, Canceled;
  Event<> Stopped;  // after Ends or Canceled, when it runs no more
  Event<TickArgs> Tick;
  float Duration;
  float TickRate;  // seconds; at 0 it never ticks
  bool UseUnscaledTime = false;
  bool IsLooped = false;

  void Start();
  void Stop();
  bool IsAlive() const { return isAlive; }
  float RemainingDuration() const { return Duration - elapcedLifetime; }
  float ElapcedDuration() const { return elapcedLifetime; }

  const Type& GetType() const override;

 private:
  friend class TickEffectsHolder;
  void Update(float seconds);

  TimeScaler timeScaler;
  int tickNumber = 0;
  float tickTimer = 0, elapcedLifetime = 0;
  bool isAlive = false;
};
