/*
 * Switches the bodies of a unit's parts to kinematic and back, passing over empty entries.
 */
#include "game/enemies/units/underground/Burrowing.h"

#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void SetAllPartsToKinematic(const WeaponGeneric& unit) {
  for (const Ref<WeaponPart>& part : unit.weaponParts) {
    Ref<Body> body = part ? part->GetRigidbody() : nullptr;
    if (!body) continue;
    body->SetKind(BodyKind::Kinematic);
    // Speed left over from before would otherwise carry the kinematic body along.
    body->Stop();
  }
}

void SetAllPartsToDynamic(const WeaponGeneric& unit) {
  for (const Ref<WeaponPart>& part : unit.weaponParts)
    if (part && !part->isAlwaysKinematic) part->ResetRigidbody();
}

}  // namespace Logic::Weapon
