/*
 * Keeps the validators of a part sorted by falling priority and sends each hit through all of
 * them, each working on the same args. Insert and Erase both raise a counter, by which Invoke
 * notices that the list has changed under it.
 */
#include "game/combat/part/WeaponPartDamageValidation.h"

#include <algorithm>

#include "runtime/text/Format.h"

namespace Logic::Parts {

WeaponPartDamageValidation::ValidationItem& WeaponPartDamageValidation::Insert(ValidationItem item) {
  changes++;
  // Stops at the first lower priority, so equals keep the order in which they came: a 5 put into
  // 10, 5, 0 lands between 5 and 0.
  auto behind = std::find_if(damageValidation.begin(), damageValidation.end(),
                             [&](const ValidationItem& other) { return other.Priority < item.Priority; });
  return *damageValidation.insert(behind, std::move(item));
}

void WeaponPartDamageValidation::Erase(std::vector<ValidationItem>::iterator item) {
  changes++;
  damageValidation.erase(item);
}

std::string WeaponPartDamageValidation::ValidationItem::ToText() const {
  return Format("Priority {0} of method {1}", Priority, *ownerOfHandler);
}

void WeaponPartDamageValidation::Invoke(WeaponPart& sender, Part::DamageValidationArgs& args) const {
  int before = changes;
  for (const ValidationItem& item : damageValidation) {
    item.Handler(sender, args);
    // Compared before the loop takes its next step, since an insert or erase may have invalidated
    // its iterators.
    if (changes != before) throw std::logic_error("the validators of a part were changed during a hit");
  }
}

}  // namespace Logic::Parts
