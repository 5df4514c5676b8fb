/*
 * Freezes what a detonation reaches and gives its ice one mask. ResetVariables must run before
 * each use, then OnProjectileDetonated makes the burst, and the handlers come after it, because
 * TakeMask looks for the mask on that burst. Weapon parts, tower parts and ground defences compete
 * for the mask; the other targets freeze without it.
 */
#include "game/combat/reactions/FrozenEffectContactsReaction.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/frost/Frost.h"
#include "game/combat/frost/MaskController.h"
#include "game/combat/part/PartReactions.h"
#include "game/data/tuning/GameConsts.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"

void FrozenEffectContactsReaction::ResetVariables() {
  LastingEffectContactsReaction::ResetVariables();
  IsDivideHealthRuntime = isDivideHealth;
  isMaskAttached = false;
  effectReference = nullptr;  // the burst of the last flight may serve another by now
}

void FrozenEffectContactsReaction::OnProjectileDetonated() {
  // In the area of a skill there is no projectile, and so no burst is made.
  if (!sourceProjectile) return;
  effectReference = Frost::Burst(transform.Position(), Owner());
  // Multiplies the burst's own scale instead of replacing it, so its proportions are kept.
  effectReference->transform.SetLocalScale(effectReference->transform.LocalScale() * Frost::Growth(transform));
}

void FrozenEffectContactsReaction::OnDetectWeaponPart(WeaponPart& touched) {
  Ref<WeaponController> controller = touched.WeaponBase() ? touched.WeaponBase()->WeaponController() : nullptr;
  // A unit caught in a bubble is passed over, and so is every part when no projectile is behind
  // the frost.
  if (!sourceProjectile || (controller && controller->isImprisonedInBubble)) return;
  Ref<WeaponPart> part = Frost::Routed(touched);
  // The side is checked on the routed part, which may not be the one touched. If FreezeAsWhole has
  // dealt with the unit, nothing is left to do for the single part.
  if (!part || part->GetWeaponSide() == Owner() || Frost::FreezeAsWhole(*part)) return;

  bool isPenetrating = sourceProjectile->ContactsDetector->damagesData->HasShieldPenetratingDamageRuntime;
  part->SetFrozen(DurationTimeRuntime, isPenetrating, IsDivideHealthRuntime, true);
  // Taken only after the tests above, so a part that is spared does not use up the mask.
  Ref<MaskController> mask = TakeMask();
  if (!mask) return;
  Frost::MaskUnit(*mask, *part, MaskSize());
  if (controller && !controller->IsWeaponStatic && PartReactions::IsKindOf(*part->WeaponBase(), {"EnemyGroundScarab"}))
    effectReference->transform.SetParent(part->transform);
}

void FrozenEffectContactsReaction::OnDetectProjectile(Logic::Projectile::BaseProjectile& projectile) {
  // Sides are not compared here, unlike for weapon parts.
  if (!PartReactions::IsKindOf(projectile, {"MagneticSunProjectile"})) projectile.SetFrozen(DurationTimeRuntime);
}

void FrozenEffectContactsReaction::OnDetectCharacterPart(Logic::Character::CharacterPart& part) {
  part.SetFrozen(DurationTimeRuntime, true);
}

void FrozenEffectContactsReaction::OnDetectTowerPart(Logic::Towers::TowerPart& part) {
  part.SetFrozen(DurationTimeRuntime);
  if (Ref<MaskController> mask = TakeMask()) mask->SetMask(part.tower, MaskSize());
}

void FrozenEffectContactsReaction::OnDetectTowerWeapon(Logic::Towers::TowerWeaponPart& part) {
  part.SetFrozen(DurationTimeRuntime);
}

void FrozenEffectContactsReaction::OnDetectGroundDefence(Logic::Part::GroundDefencePart& part) {
  // Ground defences freeze for a fixed time, whatever SetDuration has set for this use.
  part.SetFrozen(GameConsts::frozenDuration);
  if (Ref<MaskController> mask = TakeMask()) mask->SetMask(4);
}

void FrozenEffectContactsReaction::OnDetectPlayerPet(PetWeaponGeneric& pet) {
  pet.SetFrozen(DurationTimeRuntime, false, true, true);
}

Ref<MaskController> FrozenEffectContactsReaction::TakeMask() {
  Ref<MaskController> mask = isMaskAttached ? nullptr : Frost::MaskOf(effectReference);
  // Marked only when a mask was really found; from then on the later targets get null.
  if (mask) isMaskAttached = true;
  return mask;
}

float FrozenEffectContactsReaction::MaskSize() const {
  // A splash radius of 4 gives a size of 3. It reads through sourceProjectile unchecked, so a
  // projectile must be there.
  return sourceProjectile->ContactsDetector->damagesData->SplashRadiusRuntime - 1;
}
