#pragma once
#include "game/combat/explosions/ExplosionExtension.h"

class CircleCollider;
class PointEffector;

namespace Logic::Projectile::Extensions {

// A field that draws in the other side's shots, and swallows them along with debris and the fallen.
class EnergeticBallExplosion : public ExplosionExtension {
 public:
  Ref<CircleCollider> energeticBallDestroyTrigger;
  Ref<PointEffector> pullEffector;
  FIELDS(EnergeticBallExplosion, ExplosionExtension, energeticBallDestroyTrigger, pullEffector)

  void Init(GameSide owner, const std::any& parameters) override;
  void Explode() override { StartRoutine(Work()); }

  void InitOnGotFromPool() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Routine Work();
  void SwitchField(bool on);

  bool isDetonated = false;
};

}  // namespace Logic::Projectile::Extensions
