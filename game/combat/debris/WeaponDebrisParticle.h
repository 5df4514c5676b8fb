#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/debris/DebrisParticle.h"
#include "game/combat/part/WeaponPart.h"

// One piece of a broken part. It hurts what it falls on.
class WeaponDebrisParticle : public DebrisParticle, public IDamageSource, public IDamageSourceTag {
 public:
  float partMass = 2;
  bool isOverrideMass = false;
  bool isAutoActivateDisabler = true;
  bool isPartsCanCollisionIgnore = false;
  FIELDS(WeaponDebrisParticle, DebrisParticle, partMass, isOverrideMass, isAutoActivateDisabler,
         isPartsCanCollisionIgnore)

  void InitParticle(int orderInLayer, WeaponPartMaterial partMaterial);
  void ActivateParticle(bool allInactive, bool rotationAllowed);
  void ForceDeactivate() override;
  void AttachedWoodDestroyParticle(Vector2 /*position*/) {}  // Least form: no splinters yet.
  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }
  WeaponPartMaterial PartMaterial() const { return partMaterial; }

 private:
  Routine MeetMore();
  Routine ClearSoon();

  WeaponPartMaterial partMaterial = WeaponPartMaterial::Wood;
  Logic::Additional::CustomTagging::CustomTag tags{{"Debris"}};
};
