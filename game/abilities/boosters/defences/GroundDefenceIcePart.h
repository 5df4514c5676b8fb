#pragma once
#include "game/abilities/boosters/defences/GroundDefenceIce.h"

namespace Logic::Part {

// The part of an ice fence: a touch freezes all around, of either side.
class GroundDefenceIcePart : public GroundDefencePart {
  FIELDS(GroundDefenceIcePart, GroundDefencePart)

 public:
  void InitializePart(Logic::Defence::GroundDefenceBase& defenceBase) override;

 protected:
  void CharacterPartReact(Collider& collider) override;
  void CharacterPartReact(const Contact& contact) override;
  void PartReact(const Contact& contact) override;
  virtual void ReactWithPartByRadius(WeaponPart& part);

  Ref<Logic::Defence::GroundDefenceIce> defenceIce;

 private:
  bool IsReadyFor(const Contact& contact) const;
  void BlastAt(const Contact& contact, Ref<WeaponPart> touched);
  void Blast(Vector2 point, Ref<WeaponPart> touched);
  void ShowBlast(Vector2 point, Ref<WeaponPart> touched) const;
  void DetectAndFrozenEnvironment(Vector2 point);

  double cooldownTime = 0;  // in real time
};

// Its blast also deals a blow to every part that it freezes.
class GroundDefenceDamagingIcePart : public GroundDefenceIcePart {
 public:
  float oncePartDamage = 100;
  FIELDS(GroundDefenceDamagingIcePart, GroundDefenceIcePart, oncePartDamage)

 protected:
  void ReactWithPartByRadius(WeaponPart& part) override;
};

}  // namespace Logic::Part
