#pragma once
#include <map>

#include "runtime/object/Component.h"

enum class GameSide : int;

namespace Logic::Projectile {
class BaseProjectile;
class SawSimpleProjectile;

// The cutting edge of a saw: a trigger that tells the saw what it touches, cuts that again and again, and flings loose
// debris aside. Its object has the tag "SawTeeth".
class SawProjectileTeeth : public Component {
 public:
  float damageTickRate = 0.1f;  // seconds between two cuts, at the spin with which the saw was shot
  FIELDS(SawProjectileTeeth, Component, damageTickRate)

  Ref<BaseProjectile> relatedProjectile;

  void InitializeTeeth(SawSimpleProjectile& saw, int timesToHitPart);
  void ResetTeeth();
  Ref<BaseProjectile> GetBaseProjectile(SceneObject& partToHit);  // none once that has had its share
  bool GetIsInContact(SceneObject& other) const;
  SawSimpleProjectile& Projectile() const;
  GameSide GetLaunchedSide() const;

  void OnTriggerEnter(Collider& other) override;
  void OnTriggerExit(Collider& other) override;
  void OnFrame() override;
  void OnPhysicsStep() override;

 private:
  void BeginCutting(Collider& other);
  void Cut(Collider& other) const;
  float DamageTickRateDeltaTime() const;
  bool TryRepelPart(Ref<Collider> other, float scalerOtherForce) const;

  std::map<int, int> collidedList;  // how often it has handed its saw to an object, by that one's id
  int maxTimesToHitPart = 1;
  bool teethTriggersDisabled = false;  // it minds nothing but the parts of weapons
  float damageTimer = 0;
  std::vector<Ref<SceneObject>> contactList;
  std::vector<Ref<Collider>> contactPointTriggers, collisionRepelBodies;
};

}  // namespace Logic::Projectile
