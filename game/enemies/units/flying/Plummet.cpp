/*
 * Freezes each part and makes its body dynamic, because a kinematic one would not fall.
 */
#include "game/enemies/units/flying/Plummet.h"

#include "game/combat/frost/FrozenPart.h"
#include "game/data/tuning/GameConsts.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void PlummetFrozen(const std::vector<Ref<WeaponPart>>& parts) {
  for (const Ref<WeaponPart>& part : parts) {
    part->SetFrozen(GameConsts::frozenDuration, false, true, true);
    part->GetRigidbody()->SetKind(BodyKind::Dynamic);
    // A part may have no frozen piece to show, hence the check.
    if (part->FrozenPart()) part->FrozenPart()->SetMaskInteraction(MaskInteraction::None);
  }
}

}  // namespace Logic::Weapon
