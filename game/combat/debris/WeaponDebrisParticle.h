#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/part/WeaponPart.h"

class WeaponDebris;
namespace View { class ObjectDisabler; }

// One loose piece of a broken part. It flies, lies about for some seconds, and goes back to where it was made.
class WeaponDebrisParticle : public Component, public IDamageSource, public IDamageSourceTag {
 public:
  float partMass = 2;
  bool isOverrideMass = false;
  bool isAutoActivateDisabler = true;
  bool isPartsCanCollisionIgnore = false;
  FIELDS(WeaponDebrisParticle, Component, partMass, isOverrideMass, isAutoActivateDisabler, isPartsCanCollisionIgnore)

  void InitParticle(int orderInLayer, WeaponPartMaterial partMaterial);
  void ActivateParticle(bool allInactive, bool rotationAllowed);
  void ForceDeactivate();
  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }
  WeaponPartMaterial PartMaterial() const { return partMaterial; }

 private:
  Routine MeetMore();
  Routine ClearSoon();

  Ref<View::ObjectDisabler> relatedDisabler;
  Ref<Transform> initialParent;
  Vector3 initialPosition;
  Quaternion initialRotation;
  WeaponPartMaterial partMaterial = WeaponPartMaterial::Wood;
  bool isShown = false;
  Logic::Additional::CustomTagging::CustomTag tags{{"Debris"}};
};
