#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "runtime/object/SceneObject.h"

class ParticleSystem;
class WeaponPart;

// A whirlwind: it grinds the enemy's parts, kills his crews and puts out his shields. Bosses are spared.
class Tornado : public Component, public IDamageSource {
 public:
  std::vector<Ref<SceneObject>> debrisEffects;  // the wreckage that it carries: picked up low, and high
  float damage = 100;                           // to a part, in each physics step
  FIELDS(Tornado, Component, debrisEffects, damage)

  void SetParams(float newDamage) { damage = newDamage; }
  void TornadoCollision(Collider& collider);
  void CheckAndSelectDebrisEffect(Vector2 position);
  void SetStateDebrisEffect(int index, bool state);  // one that is shown stays
  void DisableDebrisEffect();

  void OnCreated() override;
  void OnTriggerEnter(Collider& other) override { TornadoCollision(other); }
  void OnTriggerStay(Collider& other) override { TornadoCollision(other); }

 private:
  void Grind(WeaponPart& part);

  Ref<Collider> colliderEffect;
};
