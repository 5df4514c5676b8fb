#pragma once
#include "runtime/object/Enum.h"

ENUM_AHEAD(SkillType)

// Stands in an empty slot. It is that enumeration's None.
inline constexpr SkillType noSkill{999};
