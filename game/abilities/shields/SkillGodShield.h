#pragma once
#include "game/abilities/shields/TowerShieldSkill.h"

namespace Logic::Skills {

// A booster's shield, which nothing passes. It stands beside the tower's shield position, so it ends no other shield.
class SkillGodShield : public TowerShieldSkill {
  FIELDS(SkillGodShield, TowerShieldSkill)

 protected:
  bool CanBePenetrated() const override { return false; }
  void SetupPosition() override {
    Ref<Transform> point = skillManager->GetPlayerTowerShieldPosition();
    transform.SetLocalScale({});
    transform.SetParent(point->Parent(), false);
    transform.SetPosition(point->Position());
  }
};

}  // namespace Logic::Skills
