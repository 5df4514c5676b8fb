#pragma once

// Least form: says that it is not at work.
class TankModeSteelTrackSkill {
 public:
  static inline bool SkillActive = false;
};
