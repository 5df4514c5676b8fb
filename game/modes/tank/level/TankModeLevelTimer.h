#pragma once
#include "game/core/scenes/PauseStack.h"
#include "runtime/object/Component.h"
#include "runtime/time/Time.h"

// The time that a level has taken. It runs while it is enabled, and slow motion does not stretch it.
class TankModeLevelTimer : public Component {
  float elapsedTime = 0;
  FIELDS(TankModeLevelTimer, Component, elapsedTime)

 public:
  float ElapsedTime() const { return elapsedTime; }
  bool IsRunning() const { return Enabled(); }

  void StartTimer() {
    if (!IsRunning()) ResetTimer();
    ContinueTimer();
  }
  void ResetTimer() { elapsedTime = 0; }
  void ContinueTimer() { SetEnabled(true); }
  void StopTimer() { SetEnabled(false); }

  void OnFrame() override { elapsedTime += Time::frame * PauseStack::SlowmoInverceScaler(); }
};
