/*
 * Destroys the whole sub-weapon when one of its weapon parts reports a break, listening to the
 * parts only while enabled.
 */
#include "game/modes/tank/subweapons/observers/SubweaponEntity.h"

#include "game/combat/part/WeaponPart.h"

namespace AutomaticWeapons {

std::vector<Ref<WeaponPart>> SubweaponEntity::WeaponParts() const {
  std::vector<Ref<WeaponPart>> parts;
  // Pieces of other kinds are passed over, so their loss does not count.
  for (const auto& piece : fullPartsGroup->Parts())
    if (auto* part = dynamic_cast<WeaponPart*>(piece.Get())) parts.push_back(part);
  return parts;
}

void SubweaponEntity::OnEnabled() {
  for (const Ref<WeaponPart>& part : WeaponParts()) part->BrokenBase.Add(this, &SubweaponEntity::OnPartBroken);
}

void SubweaponEntity::OnDisabled() {
  // WeaponParts needs the group, which may be missing by now.
  if (!fullPartsGroup) return;
  for (const Ref<WeaponPart>& part : WeaponParts()) part->BrokenBase.Remove(this, &SubweaponEntity::OnPartBroken);
}

void SubweaponEntity::OnPartBroken(Ref<WeaponPart>) {
  DestroyEntity();
  Destroyed();
}

}  // namespace AutomaticWeapons
