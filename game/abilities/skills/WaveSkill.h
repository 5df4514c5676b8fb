#pragma once
#include "runtime/object/Component.h"

namespace Logic::Skills {

// A ring that grows over the field and hurts what it reaches.
// Least form: only its name; its base is to be SkillBase.
class WaveSkill : public Component {
  FIELDS(WaveSkill, Component)
};

}  // namespace Logic::Skills
