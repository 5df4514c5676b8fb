/*
 * Frees the charge from the unit and breaks the listed parts on contact with a tower part or a
 * weapon part of Player1. Initialize puts the charge back under the parent noted in OnCreated, so
 * OnCreated has to come first.
 */
#include "game/level/objects/ExplosiveExploder.h"

#include "game/combat/part/WeaponPart.h"
#include "game/level/objects/Explosive.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {

void ExplosiveExploder::OnCreated() { initialParent = explosive->transform.Parent(); }

void ExplosiveExploder::Initialize() { explosive->transform.SetParent(initialParent); }

void ExplosiveExploder::OnContactEnter(const Contact& contact) {
  if (!IsEnabled || !contact.object) return;
  Ref<WeaponPart> met = contact.object->Get<WeaponPart>();
  if (!contact.object->Get<Towers::TowerPart>() && !(met && met->GetWeaponSide() == GameSide::Player1)) return;
  explosive->transform.SetParent(nullptr);
  for (const Ref<WeaponPart>& part : partsToDestroy) part->PartDestroyed(false);
}

// A freed charge is no longer a child of the unit, so it has to be destroyed by itself.
void ExplosiveExploder::OnDestroyed() {
  if (explosive) Destroy(Ref<SceneObject>(explosive->object));
}

}  // namespace Logic::Additional
