/*
 * Keeps the full set and the single regions in step through their IndexChanged events. A new set
 * dresses the regions, and a changed region makes the set be worked out anew. One flag covers both
 * directions, so the changes made by one handler don't start the other.
 */
#include "game/modes/tankworld/garage/clothes/FullSetRegion.h"

#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/CharacterBodyRegion.h"

namespace {
bool IsSetOfClothes(int setIndex) { return IsIndexOf(Logic::Global::ClothesManager::Instance().clothesSets, setIndex); }

// What a region holds while this set is worn whole.
int IndexInWholeSet(int setIndex, CharacterBodyRegion region) {
  bool covers =
      IsSetOfClothes(setIndex) && Logic::Global::ClothesManager::Instance().clothesSets[setIndex]->HasPart(region);
  // A region that the set has no part for must be bare: a set without gloves is whole only with
  // the gloves unset.
  return covers ? setIndex : ClothesRegion::UnsetValue;
}
}  // namespace

FullSetRegion::FullSetRegion(const std::string& prefix, Regions singleRegions)
    : ClothesRegion(prefix, CharacterBodyRegion::FullSet), regions(std::move(singleRegions)) {
  IndexChanged.Add(this, &FullSetRegion::OnSetChanged);
  for (auto& [region, worn] : regions) worn->IndexChanged.Add(this, &FullSetRegion::OnRegionChanged);
}

FullSetRegion::~FullSetRegion() {
  // The regions are shared and may outlive this object, so they must not keep a handler that
  // points to it.
  for (auto& [region, worn] : regions) worn->IndexChanged.Remove(this, &FullSetRegion::OnRegionChanged);
}

void FullSetRegion::OnSetChanged(ClothesRegion&, int, int newValue) {
  if (std::exchange(isCoupling, true)) return;
  // All comes off before the new set goes on. From set 2 to a set 4 without gloves, the head goes
  // 2, unset, 4, and the gloves stay unset.
  for (auto& [region, worn] : regions) worn->SetIndex(UnsetValue);
  for (auto& [region, worn] : regions) worn->SetIndex(IndexInWholeSet(newValue, region));
  isCoupling = false;
}

void FullSetRegion::OnRegionChanged(ClothesRegion&, int, int) {
  // When one glove comes off a whole set, the set becomes unset, and the flag keeps OnSetChanged
  // from undressing the other regions too.
  if (std::exchange(isCoupling, true)) return;
  SetIndex(SetThatIsWornWhole());
  isCoupling = false;
}

int FullSetRegion::SetThatIsWornWhole() const {
  // One dressed region is enough to name the candidate, since in a whole set the dressed regions
  // all hold the same index.
  auto first = std::ranges::find_if(regions, [](const auto& entry) { return IsSetOfClothes(entry.second->Index()); });
  if (first == regions.end()) return UnsetValue;
  int setIndex = first->second->Index();
  for (const auto& [region, worn] : regions)
    if (worn->Index() != IndexInWholeSet(setIndex, region)) return UnsetValue;
  return setIndex;
}
