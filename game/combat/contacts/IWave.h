#pragma once
#include "runtime/object/Type.h"

namespace Logic::Skills {
class WaveSkill;
}

// How a detector finds a wave, which is a kind of detector itself.
class IWave {
 public:
  virtual ~IWave() = default;
  virtual Logic::Skills::WaveSkill& Skill() = 0;
};
INTERFACE(IWave)
