#include "game/abilities/skills/areas/SkillContactReactionsWall.h"

#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"

namespace Logic::Skills {

void SkillContactReactionsWall::OnCreated() { body = Get<Body>(); }

void SkillContactReactionsWall::ActivateSkill() {
  SkillContactReactions::ActivateSkill();
  isMoving = true;
  if (particles) particles->transform.SetParent(nullptr);
}

void SkillContactReactionsWall::OnPhysicsStep() {
  if (isMoving) body->MoveTo(body->Position() + moveSpeed * Time::frame);
}

void SkillContactReactionsWall::DeactivateSkill() {
  SkillContactReactions::DeactivateSkill();
  isMoving = false;
}

}  // namespace Logic::Skills
