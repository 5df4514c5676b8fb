/*
 * A part's hits, breaks and, if wanted, frost go to the unit's controller. The part changes only
 * when the unit calls GiveDamage or BasePartDestroyed in answer.
 */
#include "game/combat/part/GroupWeaponPart.h"

#include "game/combat/part/IGroupPartController.h"
#include "game/core/util/Logger.h"
#include "game/enemies/framework/WeaponGeneric.h"

void GroupWeaponPart::InitPart(Logic::Weapon::WeaponGeneric& basis) {
  // A unit without the interface is logged and leaves this null. Hits and breaks are then dropped
  // without effect.
  groupPartController = dynamic_cast<IGroupPartController*>(&basis);
  if (!groupPartController) Dev::Logger::LogError("[Group part] Controller not found for " + basis.Name());
  SimpleWeaponPart::InitPart(basis);
}

void GroupWeaponPart::PartHit(IDamageSource*, float hitForce, bool, bool) {
  if (groupPartController) groupPartController->OnPartHit(*this, hitForce);
}

void GroupWeaponPart::PartDestroyed(bool) {
  if (groupPartController) groupPartController->OnPartDestroyed(*this);
}

void GroupWeaponPart::SetFrozen(float duration, bool isPenetrating, bool isDivideHealth, bool isSetFrozenMask) {
  // Unless the part catches frost, it freezes by itself like a simple part.
  if (!isCatchSetFrozen) return SimpleWeaponPart::SetFrozen(duration, isPenetrating, isDivideHealth, isSetFrozenMask);
  if (groupPartController) groupPartController->OnPartFrozen(*this, duration);
}
