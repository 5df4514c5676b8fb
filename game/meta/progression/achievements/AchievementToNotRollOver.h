#pragma once
#include "runtime/object/SceneObject.h"

class AchievementData;

// Counts the levels that the tank finishes in a row without rolling over.
class AchievementToNotRollOver : public Component {
 public:
  Ref<AchievementData> targetAchievement;
  FIELDS(AchievementToNotRollOver, Component, targetAchievement)

  // Both do nothing in a scene that has none.
  static void LevelCompleted();
  static void TankWasRolledOver();

  void OnCreated() override { instance = this; }

 private:
  static Ref<AchievementData> OpenAchievement();

  static inline Ref<AchievementToNotRollOver> instance;
};
