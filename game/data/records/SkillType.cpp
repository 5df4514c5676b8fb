/*
 * Expands ENUM_NAMES for the skill types in one source file.
 */
#include "game/data/records/SkillType.h"

ENUM_NAMES(SkillType)
