#pragma once
#include "runtime/object/Component.h"

ENUM(TutorialName, None = 0, TankPlayMode = 7)

// Runs the tutorials.
// Least form: no tutorial is ever active, so none holds the enemy's fire.
class TutorialSystemManager : public Component {
  FIELDS(TutorialSystemManager, Component)

 public:
  static bool StartTutorial(TutorialName, bool /*forceShow*/) { return false; }
  static bool IsEnemyShootingDisabled() { return false; }
};
