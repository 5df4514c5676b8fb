#pragma once
#include "game/combat/contacts/ContactsDetector.h"
#include "game/data/records/abilities/SkillData.h"
#include "game/level/controllers/ILevelSkillControl.h"

namespace Logic::Skills {

// What an active skill does, from its use to its end.
// Least form: only how long it lasts.
class SkillBase : public ContactsDetector {
 public:
  float skillDuration = 0;
  FIELDS(SkillBase, ContactsDetector, skillDuration)

  void SetupUpgradeTargets(const std::vector<SkillUpgradeItem>& targets) { itemTargets = targets; }
  virtual void InitializeSkill(Ref<Global::ILevelSkillControl>, int /*upgrade*/) {}
  virtual void ActivateSkill() {}
  virtual void DeactivateSkill() {}

 protected:
  std::vector<SkillUpgradeItem> itemTargets;
};

}  // namespace Logic::Skills
