#include "game/level/props/SceneGround.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {
namespace {

void ReportIfUntagged(const SceneObject& thing) {
  if (thing.HasTag(Tags::Untagged)) GameMessages::Warn("Object " + thing.Name() + " has no tag!");
}

}  // namespace

void SceneGround::OnContactEnter(const Contact& contact) {
  SceneObject& thing = *contact.object;
  ReportIfUntagged(thing);
  if (thing.HasTag(Tags::Clothes)) View::ObjectDisabler::Of(thing)->EnableClearing(-1);
}

void SceneGround::OnTriggerEnter(Collider& other) {
  ReportIfUntagged(other.object);
  if (!other.object.HasTag(Tags::Projectile)) return;
  Ref<Projectile::BaseProjectile> projectile = other.Get<Projectile::BaseProjectile>();
  if (!projectile || projectile->IsIgnoreGroundDisabler) return;
  Ref<View::ObjectDisabler> disabler = projectile->relatedDisabler;
  if (!disabler || disabler->IsClearing()) return;
  disabler->EnableClearing(-1);
  projectile->GetBody()->SetDrag(0.5f);
}

}  // namespace Logic::Additional
