#pragma once
#include "runtime/object/Component.h"

namespace Logic::Skills {

// Keeps all harm from the tower, as long as it is active below the tower's shield position.
// Least form: only its name; its base is to be SkillBase.
class TowerShieldSkill : public Component {
  FIELDS(TowerShieldSkill, Component)
};

}  // namespace Logic::Skills
