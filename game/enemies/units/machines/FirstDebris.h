#pragma once
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "runtime/physics/Body.h"

// The body of the first piece that a broken part has left, if any.
inline Ref<Body> FirstDebrisOf(const WeaponPart& part) {
  if (!part.destroyedPart || part.destroyedPart->particleList.empty()) return nullptr;
  Ref<WeaponDebrisParticle> piece = part.destroyedPart->particleList.front();
  return piece ? piece->Get<Body>() : nullptr;
}
