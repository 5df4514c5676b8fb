#pragma once
#include "runtime/object/SceneObject.h"

enum class WeaponPartMaterial : int;
class WeaponDebrisParticle;

// Beside a WeaponDebris: how its breaking is seen and heard. The pieces leap apart, in the chips and the dust of their
// material (Prefabs/Effects/Break).
class BreakEffect : public Component {
 public:
  float leap = 9;           // units a second
  Ref<SceneObject> effect;  // in place of its material's
  FIELDS(BreakEffect, Component, leap, effect)

  // Reads the chips of every material, behind the cover of a level's start.
  static void Prepare();
  void Play(WeaponPartMaterial material, const std::vector<Ref<WeaponDebrisParticle>>& pieces) const;
};
