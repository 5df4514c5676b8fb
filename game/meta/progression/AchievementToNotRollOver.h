#pragma once
#include "runtime/object/Component.h"

// Counts the levels that the tank finishes in a row without rolling over.
// Least form: it hears of finished levels; there is no such achievement yet.
class AchievementToNotRollOver : public Component {
  FIELDS(AchievementToNotRollOver, Component)

 public:
  static void LevelCompleted() {}
};
