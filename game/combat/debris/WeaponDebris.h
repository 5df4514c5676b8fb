#pragma once
#include "game/combat/part/WeaponPart.h"

class WeaponDebrisParticle;

// The pieces that take the place of a part when it breaks. They are made with the part, and used again and again.
class WeaponDebris : public Component {
 public:
  std::vector<Ref<WeaponDebrisParticle>> particleList;  // all below it, unless content names them
  bool isRotationAllowed = true;
  FIELDS(WeaponDebris, Component, particleList, isRotationAllowed)

  void InitPart(int orderInLayer, WeaponPartMaterial partMaterial, WeaponPart& parentPart);
  void ActivateDebris(Ref<Transform> partTransform, bool allInactive);
  void ForceDeactivate();

 private:
  Ref<WeaponPart> parentPart;
};
