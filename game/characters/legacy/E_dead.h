#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

class Body;
class E_hp;
class HingeJoint;

// The fall of a soldier of the older build, who dies of any hit.
class E_dead : public Component {
 public:
  static inline Event<> OnEnemyDead;

  std::vector<Ref<Body>> rgd_bodies;
  Ref<Body> body_rgd;
  std::vector<Ref<HingeJoint>> hinge_joins;
  FIELDS(E_dead, Component, rgd_bodies, body_rgd, hinge_joins)

  bool is_headshoted = false;

  void Dead();
  void DeadFromExplosion() { Dead(); }
  void FireDead() { Dead(); }
  void PoisonDead() { Dead(); }
  void FrozenDead();  // in one piece
  void SetHeadshoted() { is_headshoted = true; }
  void DestroyEnemy();
  void DestroyAfterTime();

  void OnCreated() override;

 private:
  void Announce() const;

  Ref<E_hp> hp;
};
