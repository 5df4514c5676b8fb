#pragma once
#include "game/combat/contacts/ContactsDetector.h"

namespace Logic::Skills {

// What an active skill does, from its use to its end.
// Least form: only how long it lasts.
class SkillBase : public ContactsDetector {
 public:
  float skillDuration = 0;
  FIELDS(SkillBase, ContactsDetector, skillDuration)
};

}  // namespace Logic::Skills
