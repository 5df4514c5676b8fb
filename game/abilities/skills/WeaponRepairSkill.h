#pragma once
#include "game/abilities/skills/SkillBase.h"

class CapsuleCollider;

namespace Logic::Skills {

// Rebuilds the player's weapon, and mends every block of the tower by a share of its health.
class WeaponRepairSkill : public SkillBase {
 public:
  Ref<SceneObject> repairParticle;
  FIELDS(WeaponRepairSkill, SkillBase, repairParticle)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  // Takes debris and flying shots out of a capsule, so that what is rebuilt there finds room.
  static void ClearZone(Vector2 point, Vector2 size, bool lying, float angle);
  void TowerRepair();
  void WeaponRepair();

 private:
  Routine SkillWorking();

  Ref<CapsuleCollider> repairZone;
};

}  // namespace Logic::Skills
