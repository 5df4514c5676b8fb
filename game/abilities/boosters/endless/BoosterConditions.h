#pragma once
#include "runtime/calendar/DateTime.h"
#include "runtime/object/Component.h"

namespace Logic::Boosters::ActiveBoosters {

// One limit of an endless booster. It must not be moved once it is activated.
class ABoosterCondition {
 public:
  std::function<void()> onConditionExpired, onConditionStep;

  virtual ~ABoosterCondition() = default;
  virtual float GetConditionActivePercent() const = 0;
  virtual std::string GetDescriptionString() const = 0;
  virtual void Append(int amount) = 0;
  virtual void Activate() {}
  virtual void Dispose() { onConditionExpired = onConditionStep = nullptr; }

 protected:
  void Expire();

  bool isExpired = false;
};

// Real time, which goes on while the game is closed.
class DurationBoosterCondition : public ABoosterCondition {
 public:
  RECORD(startTime, expireTime)

  float GetConditionActivePercent() const override;
  std::string GetDescriptionString() const override;
  void Append(int seconds) override;
  void Activate() override;
  void Dispose() override;

 private:
  DateTime Expiry() const;
  Routine Watch();
  void CheckClock();

  std::string startTime, expireTime;
  RoutineHandle timerRoutine;
};

// So many of something.
class ACountedBoosterCondition : public ABoosterCondition {
 public:
  RECORD(currentCount, targetCount)

  float GetConditionActivePercent() const override;
  std::string GetDescriptionString() const override;
  void Append(int amount) override { targetCount += amount; }
  void Count();

 private:
  int currentCount = 0, targetCount = 0;
};

// Kills in the castle's endless mode.
class EnemyKillBoosterCondition : public ACountedBoosterCondition {
 public:
  void Activate() override;
  void Dispose() override;

 private:
  void OnEnemyKilled();
};

class EndlessWaveBoosterCondition : public ACountedBoosterCondition {
 public:
  void Activate() override;
  void Dispose() override;

 private:
  void OnWaveCompleted(int) { Count(); }
};

// Runs in which the booster has acted.
class UseBoosterCondition : public ACountedBoosterCondition {};

}  // namespace Logic::Boosters::ActiveBoosters
