#pragma once
#include "game/abilities/boosters/defences/GroundDefenceBase.h"
#include "game/combat/damage/IDamageSource.h"

class CircleCollider;
class PointEffector;

namespace Logic::Defence {

// A mine: whatever wears it down sets it off. Its root carries the circle of the blast, and the effector.
class GroundDefenceExplosive : public GroundDefenceBase, public IDamageSource {
  FIELDS(GroundDefenceExplosive, GroundDefenceBase)

 public:
  void SpawnDefence(int index) override;
  void Restore() override;
  void DefenceDestroyed() override;

 private:
  void Detonate();
  Routine Blast();
  Routine WoundAllAround();
  void Wound(const Collider& victim);
  void SwitchPush(bool on);

  bool isExploded = false;
  Ref<CircleCollider> explosionCollider;
  Ref<PointEffector> explosionEffector;
};

}  // namespace Logic::Defence
