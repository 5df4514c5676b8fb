/*
 * Tells a link's outer box from its inner one by their height, counts its contacts with the
 * ground, and turns off continuous collision for projectiles that touch it.
 */
#include "game/modes/tank/player/drive/TankModeTankTrackPart.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/BoxCollider.h"

void TankModeTankTrackPart::FoundColliders() {
  for (const Ref<BoxCollider>& box : GetAll<BoxCollider>()) {
    // The highest box becomes the outer one and the lowest the inner one; a single box serves as
    // both.
    if (!externalCollider || box->Offset().y > externalCollider->Offset().y) externalCollider = box;
    if (!internalCollider || box->Offset().y < internalCollider->Offset().y) internalCollider = box;
  }
  part = Get<WeaponPart>();
}

// A shot that is swept against every link of a running track would tear it.
void TankModeTankTrackPart::OnContactEnter(const Contact& contact) {
  if (!contact.object) return;
  if (contact.object->HasTag(Tags::Ground)) groundContacts++;
  if (contact.object->HasTag(Tags::Projectile) && contact.body) contact.body->SetContinuous(false);
}

void TankModeTankTrackPart::OnContactExit(const Contact& contact) {
  // The count stops at zero, so an exit that comes after OnDisabled has cleared it can't make it
  // negative.
  if (groundContacts > 0 && (!contact.object || contact.object->HasTag(Tags::Ground))) groundContacts--;
}
