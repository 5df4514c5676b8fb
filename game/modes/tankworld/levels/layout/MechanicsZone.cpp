/*
 * Numbers the mechanics on both sides of a zone outwards from a shared centre, 0, and joins them
 * into one list from left to right.
 */
#include "game/modes/tankworld/levels/layout/MechanicsZone.h"

#include "game/core/extensions/CollectionExtensions.h"

void MechanicsZone::CalculateOrders() {
  bool isCentreTaken = false;
  SelectOrder(leftMechanics, isCentreTaken);
  SelectOrder(rightMechanics, isCentreTaken);
  // Left orders turn negative only now, as SelectOrder works with numbers from 0 up. Left 0, 2, 3
  // sorts to -3, -2, 0, and right 1, 3 follows it.
  for (TankModeAdditionalMechanicInstance& instance : leftMechanics) instance.Order = -instance.Order;
  for (Mechanics* side : {&leftMechanics, &rightMechanics})
    std::ranges::stable_sort(*side, {}, &TankModeAdditionalMechanicInstance::Order);
  mechanics = leftMechanics;
  mechanics.insert(mechanics.end(), rightMechanics.begin(), rightMechanics.end());
}

// Those before an instance reach at most one beyond its place, so the farthest candidate is always free.
void MechanicsZone::SelectOrder(Mechanics& side, bool& isCentreTaken) {
  for (int place = 0; place < std::ssize(side); place++) {
    std::vector<int> candidates{place, place + 1, place + 2};
    // The left side goes first, so once it has had 0 among its candidates, the first place on the
    // right has only 1 and 2.
    if (isCentreTaken) std::erase(candidates, 0);
    Shuffle(candidates);
    for (int order : candidates) {
      if (order == 0) isCentreTaken = true;
      if (!GetMechanicByOrder(side, order)) side[place].Order = order;
    }
  }
}

const TankModeAdditionalMechanicInstance* MechanicsZone::GetMechanicByOrder(const Mechanics& side, int order) {
  auto found = std::ranges::find(side, order, &TankModeAdditionalMechanicInstance::Order);
  return found == side.end() ? nullptr : &*found;
}
