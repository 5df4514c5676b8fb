/*
 * Turns a unit's object tree into a hologram for a time and back again. Haunt fades the tree part
 * by part, raises the ghost flag on the weapon, waits, and hands over to End, which makes the tree
 * solid, lowers the flag and stops the sound that Haunt started.
 */
#include "game/combat/effects/Ghost.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Ghost {

void Fade(SceneObject& object) {
  if (Ref<WeaponPart> part = object.Get<WeaponPart>(); part && part->IsFrozen()) part->DisableWeaponEffects();
  if (Ref<SpriteRenderer> picture = object.Get<SpriteRenderer>())
    picture->material = Content::Load<Material>("Materials/Hologram");
  // With its colliders off nothing could hold the body up, so both axes are locked to keep it from
  // falling.
  if (Ref<Body> body = object.Get<Body>()) body->SetLocks({.x = true, .y = true});
  for (const Ref<Collider>& collider : object.GetAll<Collider>()) collider->SetEnabled(false);
}

namespace {
// Fade saves nothing of the former state, so this sets fixed values: no material override, no
// locks, line and colliders on.
void Solidify(SceneObject& object) {
  if (Ref<SpriteRenderer> picture = object.Get<SpriteRenderer>()) picture->material = nullptr;
  if (Ref<LineRenderer> line = object.Get<LineRenderer>()) line->SetEnabled(true);
  if (Ref<Body> body = object.Get<Body>()) body->SetLocks({});
  for (const Ref<Collider>& collider : object.GetAll<Collider>()) collider->SetEnabled(true);
}
}  // namespace

Routine Haunt(Ref<SceneObject> root, float duration) {
  Ref<Logic::Weapon::WeaponGeneric> unit = root->Get<Logic::Weapon::WeaponGeneric>();
  for (const Ref<Transform>& each : root->GetAllBelow<Transform>()) {
    // Projectiles and shields in the tree keep their look, their colliders and their movement.
    if (each->Get<Logic::Projectile::BaseProjectile>() || each->Get<Logic::Shield::ShieldBase>()) continue;
    Fade(each->object);
    if (Ref<LineRenderer> line = each->Get<LineRenderer>()) line->SetEnabled(false);
  }
  if (unit) {
    unit->isGhostEffectActive = true;
    for (const Ref<WeaponPart>& part : unit->weaponParts) part->DisableWeaponEffects();
  }
  SoundsManager::PlaySound("EnemyGhost_InvisibleActivated");

  co_await Seconds(duration);

  End(root);
}

void End(Ref<SceneObject> root) {
  // The unit may be gone after the wait. The sound is stopped even then.
  if (root) {
    for (const Ref<Transform>& each : root->GetAllBelow<Transform>()) Solidify(each->object);
    if (auto unit = root->Get<Logic::Weapon::WeaponGeneric>()) unit->isGhostEffectActive = false;
  }
  SoundsManager::StopSound("EnemyGhost_InvisibleActivated");
}

}  // namespace Ghost
