/*
 * Passes each dressing order to all the body regions and adds up the hit points they return. Only
 * EquipClothes, which puts on a whole set, records that set and raises Equipped; the orders by
 * upgrade do neither. Previews also go to every region, and each region decides whether it is
 * meant.
 */
#include "game/characters/clothes/CharacterClothes.h"

#include "game/characters/clothes/CharacterClothRegion.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Character {

void CharacterClothes::OnCreated() {
  // Inactive regions count too, since a hidden piece may be shown later.
  if (regions.empty()) regions = GetAllBelow<CharacterClothRegion>(Inactive::Include);
}

template <class Equip>
float CharacterClothes::DressAll(Equip equip) {
  float hitPoints = 0;
  for (const Ref<CharacterClothRegion>& region : regions) hitPoints += equip(*region);
  return hitPoints;
}

float CharacterClothes::EquipPlayerClothes() {
  return DressAll([](auto& region) { return region.EquipPlayerClothes(); });
}

float CharacterClothes::EquipEnemyArcherClothes(int upgrade) {
  return DressAll([=](auto& region) { return region.EquipEnemyArcher(upgrade); });
}

float CharacterClothes::EquipEnemySpearmanClothes(int upgrade) {
  return DressAll([=](auto& region) { return region.EquipEnemySpearman(upgrade); });
}

float CharacterClothes::EquipEnemyClothes(const std::string& name, int upgrade) {
  if (name != "Enemy_Giant") return 0;
  return DressAll([=](auto& region) { return region.EquipEnemyGiant(upgrade); });
}

Ref<ClothesSetData> CharacterClothes::GetClothesSet(int upgrade) const {
  if (clothesSet.empty()) return nullptr;
  // With three sets, upgrade 5 gives index 2 and upgrade -1 gives index 0. The list must not be
  // empty here, or the upper bound would fall below the lower.
  return clothesSet[std::clamp(upgrade, 0, static_cast<int>(clothesSet.size()) - 1)];
}

void CharacterClothes::EquipClothes(Ref<ClothesSetData> setData, float& healthIncrement) {
  healthIncrement = DressAll([=](auto& region) {
    float hitPoints = 0;
    region.EquipSet(setData, hitPoints);
    return hitPoints;
  });
  // Stored before the event, so a listener that asks for EquippedSet gets the new set.
  equippedSet = setData;
  Equipped({setData, healthIncrement});
}

void CharacterClothes::PreviewPlayerClothes(CharacterBodyRegion region, Ref<ClothesSetData> data) {
  for (const Ref<CharacterClothRegion>& one : regions) one->PreviewPlayerSprites(region, data);
}

void CharacterClothes::CancelPreviewPlayerClothes() {
  for (const Ref<CharacterClothRegion>& region : regions) region->CancelClothPreview();
}

}  // namespace Logic::Character
