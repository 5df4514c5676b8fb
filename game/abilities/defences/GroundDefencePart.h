#pragma once
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/combat/damage/IDamageSource.h"

class FrozenPart;
class PartFrozenDependency;

namespace Logic::Part {

// One collider of a ground defence. It turns contacts into wounds on both sides, and suffers frost and acid.
// Its object has the tag "GroundDefence".
class GroundDefencePart : public Component, public IDamageSource {
  FIELDS(GroundDefencePart, Component)

 public:
  Ref<Logic::Defence::GroundDefenceBase> defence;
  bool isFrozen = false;

  virtual void InitializePart(Logic::Defence::GroundDefenceBase& defenceBase);
  void Restore();
  void SetAsDamaging() { isDamagingPart = true; }
  Ref<Logic::Defence::GroundDefenceBase> GetDefenceBase() const { return defence; }
  Ref<::FrozenPart> FrozenPart() const { return forezenPartChild; }

  void DefenceHit(float force) { defence->DefenceHitted(force); }
  void CollideWith(Ref<Collider> collision);  // strikes back
  void SetFrozen(float duration);
  void Unfreeze();
  void SetAcid(float duration, float damage);  // damage a second

  void OnContactEnter(const Contact& contact) override;
  void OnContactStay(const Contact& contact) override;
  void OnContactExit(const Contact& contact) override;
  void OnDestroyed() override { cache.reset(); }

 protected:
  static constexpr float crushingDamage = 1e8f;

  virtual void CharacterPartReact(Collider& collider);
  virtual void CharacterPartReact(const Contact& contact);
  virtual void PartReact(const Contact& contact);
  virtual void OnPartExitCollision(Ref<WeaponPart> part) { defence->OnPartExitCollision(part); }
  virtual void HitCollidedPart(WeaponPart& part);

  bool IsWorking() const { return defence && defence->IsCanWork(); }
  // The robber's drilling cart breaks any defence; without it, he dies on one. True when he did.
  bool MeetDrillingRobber(WeaponPart& part);

  bool isDamagingPart = false;
  bool isMadeOfIce = false;  // it never thaws

 private:
  bool IsReadyToReact() const;
  void SparkTowards(const SceneObject& other);
  void Wound(WeaponPart& part, float damage);
  void WoundLimb(const SceneObject& limb, float damage);
  void MeetChargingRam(WeaponPart& part);
  Routine StayFrozen(float duration);
  void EndAcid();

  Ref<PartFrozenDependency> frozenDependency;
  Ref<::FrozenPart> forezenPartChild;
  Ref<SceneObject> acidEffect;
  bool isUnderAcid = false;
  RoutineHandle freezeRoutine, acidRoutine;
  std::optional<CachedValues> cache;
};

}  // namespace Logic::Part
