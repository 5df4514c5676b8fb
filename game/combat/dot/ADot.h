#pragma once
#include "game/combat/dot/IDotCompatible.h"
#include "game/combat/dot/TickTimer.h"
#include "game/core/GameSide.h"

// What a start does while the last one still runs. The time that has passed counts in every case.
ENUM(DotMultipleActivationType, Ignore = 0, MaxDuration = 1, NewDuration = 2, AddDuration = 3)

// Damage that comes in ticks for a time. Whoever suffers it owns it, and says what a tick does to him.
class ADot : public Object, public virtual IDotCompatible {
 public:
  struct ValidationArgs {
    float callerDration;
    float targetDuration;
    bool canStart;
  };
  using TickHandler = std::function<void(TickArgs)>;
  using SideProvider = std::function<GameSide()>;

  ADot(TickHandler onDamageTick, SideProvider ownerSideProvider, DotMultipleActivationType activationType);

  Event<ValidationArgs&> Validate;
  float TickRate = 1;
  TickTimer::TimeScaler TimeScaler;

  GameSide Owner() const override { return ownerSideProvider ? ownerSideProvider() : GameSide::None; }
  float RemaningDuration() const override { return timer ? timer->RemainingDuration() : 0; }
  float ElapcedDuration() const override { return timer ? timer->ElapcedDuration() : 0; }
  bool IsActive() const override { return timer && timer->IsAlive(); }
  bool CanStart(float duration) override { return Validated(duration).canStart; }
  bool TryStart(float duration) override;
  void Stop() override;
  virtual void Dispose() = 0;

  const Type& GetType() const override;

 private:
  ValidationArgs Validated(float duration) const;
  void StartTimer(float duration);
  void OnTick(TickTimer::TickArgs tick) { DamageTick({DamagePerSecond * tick.scaledTickRate}); }
  void OnRunOut() { Ends({false}); }
  void OnCanceled() { Ends({true}); }

  DotMultipleActivationType activationType;
  SideProvider ownerSideProvider;
  std::shared_ptr<TickTimer> timer;
};
