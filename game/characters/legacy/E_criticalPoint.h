#pragma once
#include "game/characters/legacy/E_hp.h"

// A body part of a soldier of the older build: what touches it hits him.
class E_criticalPoint : public Component {
 public:
  Ref<E_hp> hp;
  FIELDS(E_criticalPoint, Component, hp)

  void TakeHit(Ref<Transform> blade, float arrow_z, int damage_type, float damage);
  void TakeDMG();
  void ActivateRagdoll();
  void TakeExplosionDamage();   // may tear it off
  void TakeExplosionDamage2();  // always does
  void TakeExplosionDamageToArms();
  void TearBodyPart();
  void TearBodyPart2();
  void BurnEnemy() { hp->BurnEnemy(); }
  void FreezeEnemy() { hp->InstantlyFreezeEnemy(); }

  void OnTriggerEnter(Collider& other) override;
};
