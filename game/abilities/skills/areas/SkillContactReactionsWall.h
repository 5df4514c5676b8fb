#pragma once
#include "game/abilities/skills/areas/SkillContactReactions.h"

class Body;

namespace Logic::Skills {

// An area that sweeps over the field, such as a wall of fire. Its particles stay where it began.
class SkillContactReactionsWall : public SkillContactReactions {
 public:
  Vector2 moveSpeed{10, 0};
  FIELDS(SkillContactReactionsWall, SkillContactReactions, moveSpeed)

  void ActivateSkill() override;
  void DeactivateSkill() override;

  void OnCreated() override;
  void OnPhysicsStep() override;

 private:
  Ref<Body> body;
  bool isMoving = false;
};

}  // namespace Logic::Skills
