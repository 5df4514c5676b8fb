/*
 * Picks the equipment a bonus level brings by slot number or body region. Each method only selects
 * among fields set in the content, and inputs outside the known cases get a fallback value instead
 * of an error.
 */
#include "game/data/records/level/BonusLevelData.h"

#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/weapon/ProjectileType.h"

ProjectileType BonusLevelData::GetProjectileTypeBySlotIndex(int slotIndex) const {
  switch (slotIndex) {
    case 0: return defaultSlotProjectile;
    case 1: return firstSlotProjectile;
    case 2: return secondSlotProjectile;
    // Any index outside 0 to 2 reads as stones.
    default: return ProjectileType::Stone;
  }
}

int BonusLevelData::GetProjectileCountBySlotIndex(int slotIndex) const {
  // Slot 0 gives 0 here whatever defaultSlotCount holds, and so does an index beyond 2.
  return slotIndex == 1 ? firstSlotCount : slotIndex == 2 ? secondSlotCount : 0;
}

Ref<ClothesSetData> BonusLevelData::GetClothesSetByRegion(CharacterBodyRegion region) const {
  switch (region) {
    case CharacterBodyRegion::Body: return bodySet;
    case CharacterBodyRegion::Head: return helmetSet;
    case CharacterBodyRegion::Arms: return shouldersSet;
    case CharacterBodyRegion::Legs: return bootsSet;
    case CharacterBodyRegion::Gloves: return glovesSet;
    // Callers must be ready for null, both for a region not listed here and for a set left empty.
    default: return nullptr;
  }
}
