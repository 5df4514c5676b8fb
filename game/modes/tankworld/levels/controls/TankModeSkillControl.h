#pragma once
#include "runtime/object/Component.h"

class TankModeLevelLogic;

// Least form: it has no skills yet.
class TankModeSkillControl : public Component {
  FIELDS(TankModeSkillControl, Component)

 public:
  void PrepareSkills(Ref<TankModeLevelLogic>) {}
};
