#pragma once
#include "game/core/util/ActivationStack.h"

// The game's pause: time stands still until the last who paused it lets go. Each pauses under the id of its object.
class PauseStack {
 public:
  static inline Event<bool> PauseChanged;  // is the game paused

  static bool IsGamePaused() { return stack.IsActive(); }
  static int StackState() { return stack.StackState(); }
  static bool Pause() { return stack.Activate(); }
  static bool Pause(int pauserId) { return stack.Activate(pauserId); }
  static bool TryUnpause() { return stack.TryDeactivate(); }
  static bool TryUnpause(int pauserId) { return stack.TryDeactivate(pauserId); }
  // At full speed, whoever still holds the pause.
  static void ForceRestoreAndUnpause();

  static bool IsPausingAllowed() { return stack.IsActivationAllowed(); }
  static bool DisAllowPausing(int disallowerId) { return stack.DisallowActivation(disallowerId); }
  static bool TryAllowPausing(int disallowerId) { return stack.TryAllowActivation(disallowerId); }

  static float SlowmoScaler() { return slowmoScale; }
  // What must not slow down in slow motion multiplies its frame time by this.
  static float SlowmoInverceScaler() { return slowmoInverceScaler; }
  static float GetSlowmoInverceScaler() { return slowmoInverceScaler; }

 private:
  static void OnStateChanged(bool isPaused);
  static void OnSlowMotionStarted();
  static void OnSlowMotionEnded();

  static ActivationStack stack;
  static const bool listening;
  static inline float pausedTimeScale = 1;
  static inline float slowmoScale = 1;
  static inline float slowmoInverceScaler = 1;
};
