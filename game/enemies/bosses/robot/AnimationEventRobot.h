#pragma once
#include "game/enemies/bosses/robot/RobotBoss.h"

// Beside an animator of the robot: tells it that a step has ended.
class AnimationEventRobot : public Component {
 public:
  Ref<RobotBoss> robotBossEnemy;
  FIELDS(AnimationEventRobot, Component, robotBossEnemy)

  void RobotStay() {
    if (robotBossEnemy) robotBossEnemy->EndStep();
  }
  OPERATIONS(Component, RobotStay)
};
