#include "game/combat/part/WeaponPartDamageValidation.h"

#include <algorithm>

namespace Logic::Parts {

void WeaponPartDamageValidation::AddValidator(int ownerId, DamageValidationHandler handler, int priority) {
  auto behind = std::find_if(damageValidation.begin(), damageValidation.end(),
                             [&](const ValidationItem& item) { return item.priority < priority; });
  damageValidation.insert(behind, {ownerId, priority, std::move(handler)});
}

void WeaponPartDamageValidation::RemoveValidator(int ownerId) {
  auto found = std::find_if(damageValidation.begin(), damageValidation.end(),
                            [&](const ValidationItem& item) { return item.ownerId == ownerId; });
  if (found != damageValidation.end()) damageValidation.erase(found);
}

void WeaponPartDamageValidation::Invoke(WeaponPart& sender, Part::DamageValidationArgs& args) const {
  // A validator may remove itself.
  const std::vector<ValidationItem> now = damageValidation;
  for (const ValidationItem& item : now) item.handler(sender, args);
}

}  // namespace Logic::Parts
