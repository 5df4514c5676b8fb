#pragma once
#include "runtime/object/Component.h"

namespace Development {

// The sorting orders that are one enemy's own, so that the parts of two never interleave.
class WeaponsFixerIdentifier : public Component {
 public:
  static constexpr int enemyWeaponLayersStartIndex = -1000, enemyWeaponLayersStep = 45;

  int GlobalIdentifier = 0;
  FIELDS(WeaponsFixerIdentifier, Component, GlobalIdentifier)

  // The lowest and the highest.
  static std::pair<int, int> GetSortingOrdersLimits(int enemyId) {
    int highest = enemyWeaponLayersStartIndex - enemyWeaponLayersStep * enemyId;
    return {highest - enemyWeaponLayersStep, highest};
  }
  std::pair<int, int> SortingOrdersLimits() const { return GetSortingOrdersLimits(GlobalIdentifier); }
};

}  // namespace Development
