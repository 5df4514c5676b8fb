/*
 * Holds the index of the clothes on one region and tells listeners when it really changes.
 */
#include "game/modes/tankworld/garage/clothes/ClothesRegion.h"

#include "game/data/inventory/ClothesManager.h"

ClothesRegion::ClothesRegion(const std::string& prefix, CharacterBodyRegion region)
    : Component(prefix, ToText(region)) {
  SetState(UnsetValue);
  Load(UnsetValue);
}

void ClothesRegion::SetIndex(int value) {
  if (!IsIndexBelow(value, Logic::Global::ClothesManager::Instance().GetTotalClothesSetsCount())) value = UnsetValue;
  if (value == state) return;
  int old = state;
  // Must come before the event: FullSetRegion reads Index() of the regions while it handles it.
  ChangeState(value);
  IndexChanged(*this, old, value);
}
