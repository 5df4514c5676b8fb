#pragma once
#include "game/data/progress/Component.h"

// Runs the tutorials.
// Least form: no tutorial is ever active, so none holds the enemy's fire.
class TutorialSystemManager : public Component {
  FIELDS(TutorialSystemManager, Component)

 public:
  static bool IsEnemyShootingDisabled() { return false; }
};
