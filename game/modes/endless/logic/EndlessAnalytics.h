#pragma once

enum class ABEndlessModeTestType : int;

// What is reported of the castle's endless mode.
class EndlessAnalytics {
 public:
  static void OldEndlessModeLost(bool atGameEnd);  // false: the player has left
  static void EndlessModeSelected(ABEndlessModeTestType type);
};
