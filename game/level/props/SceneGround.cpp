#include "game/level/props/SceneGround.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/level/bonuses/SantaPresent.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {

// Shots know a present by having none, a shot that falls out of a magnet's tank is still without its own, and a
// defence loses its own when the goat lifts it. Some of its bodies never had one.
bool SceneGround::LacksTag(const SceneObject& thing) {
  if (!thing.HasTag(Tags::Untagged) || thing.Get<SantaPresent>() || thing.GetAbove<Defence::GroundDefenceBase>())
    return false;
  Ref<Projectile::BaseProjectile> shot = thing.Get<Projectile::BaseProjectile>();
  return !shot || !shot->IsInMagneticField;
}

void SceneGround::OnContactEnter(const Contact& contact) {
  SceneObject& thing = *contact.object;
  if (LacksTag(thing)) GameMessages::Warn("Object " + thing.Name() + " has no tag!");
  if (thing.HasTag(Tags::Clothes)) View::ObjectDisabler::Of(thing)->EnableClearing(-1);
}

// A trigger needs no tag: blasts and fields reach into the ground without one.
void SceneGround::OnTriggerEnter(Collider& other) {
  if (!other.object.HasTag(Tags::Projectile)) return;
  Ref<Projectile::BaseProjectile> projectile = other.Get<Projectile::BaseProjectile>();
  if (!projectile || projectile->IsIgnoreGroundDisabler) return;
  Ref<View::ObjectDisabler> disabler = projectile->relatedDisabler;
  if (!disabler || disabler->ClearStarted()) return;
  disabler->EnableClearing(-1);
  projectile->GetBody()->SetDrag(0.5f);
}

}  // namespace Logic::Additional
