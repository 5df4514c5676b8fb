#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

enum class GameSide : int;

// Damage that goes on for a time, as those see it who impose it.
class IDotCompatible {
 public:
  struct StartArgs {
    float duration;
  };
  struct EndArgs {
    bool isCancelled;  // it was stopped before its time
  };
  struct TickArgs {
    float damage;
  };

  virtual ~IDotCompatible() = default;

  Event<TickArgs> DamageTick;
  Event<StartArgs> Starts, Updated;
  Event<EndArgs> Ends;
  float ImposeDamage = 0;  // at once, at each start and renewal
  float DamagePerSecond = 10;

  virtual GameSide Owner() const = 0;  // of whoever suffers it
  virtual float RemaningDuration() const = 0;
  virtual float ElapcedDuration() const = 0;
  virtual bool IsActive() const = 0;
  virtual bool CanStart(float duration) = 0;
  virtual bool TryStart(float duration) = 0;
  virtual void Stop() = 0;
};

class IElectriciable : public virtual IDotCompatible {};

// Whatever can suffer damage over time.
class IDotCompatibleProvider {
 public:
  virtual ~IDotCompatibleProvider() = default;
  virtual IDotCompatible& Implementation() = 0;
};
INTERFACE(IDotCompatibleProvider)

// Whatever can be electrified.
class IElectriciableProvider : public IDotCompatibleProvider {
 public:
  IElectriciable& Implementation() override = 0;
};
INTERFACE(IElectriciableProvider)
