/*
 * Moves a contact area over the field by its physics body. The base class places it and times its
 * end; this class sets isMoving around that, and OnPhysicsStep moves the body while it is set.
 */
#include "game/abilities/skills/areas/SkillContactReactions.h"
#include "game/level/LevelView.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"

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

void SkillContactReactionsWall::OnCreated() { body = Get<Body>(); }

void SkillContactReactionsWall::ActivateSkill() {
  SkillContactReactions::ActivateSkill();
  isMoving = true;
  // Only after the base has moved the object, so that the particles are let go at the starting
  // place.
  if (particles) particles->transform.SetParent(nullptr);
}

void SkillContactReactionsWall::OnPhysicsStep() {
  // The speed counts in breadths: 0.5 at a breadth of 20 and a frame of 0.02 moves it 0.2.
  if (isMoving) body->MoveTo(body->Position() + moveSpeed * (LevelView::Breadth() * Time::frame));
}

void SkillContactReactionsWall::DeactivateSkill() {
  SkillContactReactions::DeactivateSkill();
  isMoving = false;
}

}  // namespace Logic::Skills
