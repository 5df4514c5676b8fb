/*
 * Turns physics contacts into two lasting flags, one for the tower and one for the player's
 * weapon. Triggers, solid contacts and those found on enabling all pass through Touch, which only
 * raises flags; they stay up until ResetDetector.
 */
#include "game/enemies/bosses/CollisionDetect.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/Tags.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

void CollisionDetect::OnTriggerEnter(Collider& other) { Touch(other.object); }

void CollisionDetect::OnContactEnter(const Contact& contact) {
  if (contact.object) Touch(*contact.object);
}

// What it touches already will not begin to touch it once more.
void CollisionDetect::OnEnabled() {
  for (const Ref<Collider>& own : GetAll<Collider>())
    for (const Contact& contact : own->Contacts()) OnContactEnter(contact);
}

void CollisionDetect::Touch(const SceneObject& other) {
  // Contacts may be reported to a disabled component too, and would raise flags that OnDisabled
  // has just cleared.
  if (!Enabled()) return;
  if (other.HasTag(Tags::TowerPart) || other.HasTag(Tags::TowerShieldSkill)) {
    isTowerCollisionDetect = true;
  } else if (other.HasTag(Tags::CatapultPart)) {
    Ref<WeaponPart> part = other.Get<WeaponPart>();
    if (part && part->GetWeaponSide() == GameSide::Player1) isPlayerCollisionDetect = true;
  }
}
