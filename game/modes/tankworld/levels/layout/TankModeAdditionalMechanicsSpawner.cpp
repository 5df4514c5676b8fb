/*
 * Draws the level's traps in a weighted random order and deals them evenly to newly made zones,
 * those on the ground first and then those in the air. The block offsets are worked out last, once
 * both kinds have been dealt.
 */
#include "game/modes/tankworld/levels/layout/TankModeAdditionalMechanicsSpawner.h"

#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/util/helper/Helper.h"

void TankModeAdditionalMechanicsSpawner::Generate() {
  FillZones();
  for (MechanicsZone& zone : zones) zone.CalculateOrders();
}

void TankModeAdditionalMechanicsSpawner::FillZones() {
  zones.clear();
  for (int i = 0; i < settings.amountZones; i++) zones.emplace_back(i);
  FillZoneByMechanicPlacement(Placement::Ground);
  FillZoneByMechanicPlacement(Placement::Air);
}

void TankModeAdditionalMechanicsSpawner::FillZoneByMechanicPlacement(Placement place) {
  if (zones.empty()) return;
  MechanicsZone::Mechanics queue = DrawMechanics(place);
  auto dealTo = [&queue](MechanicsZone& zone, bool left) {
    left ? zone.AddLeftSideMechanic(PopFirst(queue)) : zone.AddRightSideMechanic(PopFirst(queue));
  };

  // With 11 traps and 4 zones, each zone gets 2, one on its left and one on its right; the other 3
  // go to three different zones, on a random side. Fewer traps than zones remain at that point, so
  // the turns cannot run out.
  size_t perZone = queue.size() / zones.size();
  std::vector<MechanicsZone*> turns;
  for (MechanicsZone& zone : zones) {
    for (size_t i = 0; i < perZone; i++) dealTo(zone, i % 2 == 0);
    turns.push_back(&zone);
  }
  Shuffle(turns);
  while (!queue.empty()) dealTo(*PopFirst(turns), Random::Shared().Range(0, 100) < 50);
}

// All that the level asks for; the weights only say which tend to come first.
MechanicsZone::Mechanics TankModeAdditionalMechanicsSpawner::DrawMechanics(Placement place) const {
  auto left = Where(settings.mechanics, [place](const TankModeAdditionalMechanicsProbabilities& entry) {
    return entry.probability > 0 && entry.amount > 0 && entry.mechanicModel->placement == place;
  });
  MechanicsZone::Mechanics drawn;
  while (!left.empty()) {
    std::vector<int> weights;
    for (const auto& entry : left) weights.push_back(entry.probability);
    auto entry = left.begin() + Helper::GetRandomWeightedIndex(weights);
    drawn.emplace_back(entry->mechanicModel, entry->Upgrade());
    // The amounts go down in the filtered copy, so the settings stay whole for another run.
    if (--entry->amount == 0) left.erase(entry);
  }
  return drawn;
}
