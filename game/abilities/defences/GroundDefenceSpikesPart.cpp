/*
 * Tells the spike trap when an enemy steps into its zone. Contacts are sorted by tag into vehicle
 * pieces and limbs; destroyed, killed or bubble-held units do not set the trap off, and a boss
 * damages the defence instead. Contacts count only after InitializePart has found the trap.
 */
#include "game/abilities/defences/GroundDefenceSpikesPart.h"

#include "game/abilities/defences/GroundDefenceSpikes.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/Tags.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Part {

namespace {
bool FloatsInBubble(Ref<Weapon::WeaponGeneric> unit) {
  // An empty unit counts as not floating, so a stickman without a vehicle still springs the trap.
  return unit && unit->WeaponController() && unit->WeaponController()->isImprisonedInBubble;
}
}  // namespace

void GroundDefenceSpikesPart::InitializePart(Logic::Defence::GroundDefenceBase& defenceBase) {
  GroundDefencePart::InitializePart(defenceBase);
  defenceSpikes = dynamic_cast<Logic::Defence::GroundDefenceSpikes*>(&defenceBase);
}

void GroundDefenceSpikesPart::OnTriggerEnter(Collider& other) {
  if (!defenceSpikes || !IsWorking()) return;
  if (auto part = other.Get<WeaponPart>(); part && other.object.HasTag(::Tags::CatapultPart)) {
    Ref<Weapon::WeaponGeneric> unit = part->WeaponBase();
    if (unit && !unit->IsDestroyed() && !FloatsInBubble(unit))
      part->CheckIsBoss() ? DefenceHit(crushingDamage) : defenceSpikes->ActivateTrap();
    // Called for a tagged piece even when its unit is destroyed, floating or a boss.
    MeetDrillingRobber(*part);
  } else if (auto limb = other.Get<Character::CharacterPart>(); limb && other.object.HasTag(::Tags::CharacterPart)) {
    auto stickman = limb->CharacterController();
    if (stickman && !stickman->IsKilled() && !FloatsInBubble(stickman->ParentWeapon())) defenceSpikes->ActivateTrap();
  }
}

}  // namespace Logic::Part
