/*
 * Keeps the limbs kinematic while the soldier lives and hands them to the physics when he dies.
 * OnCreated has to come before the rest, since it fetches the hp that Dead marks and Announce
 * reads.
 */
#include "game/characters/legacy/E_dead.h"

#include "game/characters/legacy/E_hp.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

void E_dead::OnCreated() {
  hp = Get<E_hp>();
  for (const Ref<Body>& limb : rgd_bodies)
    if (limb) limb->SetKind(BodyKind::Kinematic);
}

void E_dead::Dead() {
  hp->isDead = true;
  body_rgd->SetKind(BodyKind::Dynamic);
  for (const Ref<Body>& limb : rgd_bodies)
    if (limb) limb->SetKind(BodyKind::Dynamic);
}

void E_dead::FrozenDead() {
  Dead();
  for (const Ref<HingeJoint>& joint : hinge_joins) {
    joint->SetEnabled(false);
    joint->object.SetLayer(Layers::Number("PartLayer 1"));
  }
  // This object may itself be among the limbs, and cannot become its own parent.
  for (const Ref<Body>& limb : rgd_bodies)
    if (limb && &limb->object != &object) limb->transform.SetParent(transform);
}

void E_dead::DestroyEnemy() {
  Announce();
  Destroy(Ref<SceneObject>(object));
}

void E_dead::DestroyAfterTime() {
  Announce();
  Destroy(object, 4);
}

// Listeners of OnEnemyDead hear nothing of a swordsman's end.
void E_dead::Announce() const {
  if (hp->enemy_type != E_hp::types_of_enemies::swordsman) OnEnemyDead();
}
