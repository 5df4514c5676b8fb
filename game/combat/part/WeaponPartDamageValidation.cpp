#include "game/combat/part/WeaponPartDamageValidation.h"

#include <algorithm>

namespace Logic::Parts {

WeaponPartDamageValidation::ValidationItem& WeaponPartDamageValidation::Insert(int priority) {
  changes++;
  auto behind = std::find_if(damageValidation.begin(), damageValidation.end(),
                             [&](const ValidationItem& item) { return item.Priority < priority; });
  return *damageValidation.insert(behind, ValidationItem(priority));
}

void WeaponPartDamageValidation::Erase(std::vector<ValidationItem>::iterator item) {
  changes++;
  damageValidation.erase(item);
}

void WeaponPartDamageValidation::Invoke(WeaponPart& sender, Part::DamageValidationArgs& args) const {
  int before = changes;
  for (const ValidationItem& item : damageValidation) {
    item.Handler(sender, args);
    if (changes != before) throw std::logic_error("the validators of a part were changed during a hit");
  }
}

}  // namespace Logic::Parts
