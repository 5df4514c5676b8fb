/*
 * Gives the parts of a special weapon their sprites from the sheet of that weapon, fetched once
 * for all of them, and hides a part whose place in the sheet is empty.
 */
#include "game/shop/previews/TowerSpecialWeaponShop.h"

#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void TowerSpecialWeaponPartShop::TakeSpriteFrom(const SpriteSheet& sprites) {
  Ref<Sprite> sprite = Get<SpriteRenderer>()->sprite = sprites[spriteIndex];
  object.SetActive(static_cast<bool>(sprite));
}

void TowerSpecialWeaponShop::ChangeSprites(int weaponIndex) {
  SpriteSheet sprites =
      Logic::Global::PlayerTowerManager::instance->specialTowerWeapons->GetAllCurrentWeaponSprites(weaponIndex);
  for (const Ref<TowerSpecialWeaponPartShop>& part : partList) part->TakeSpriteFrom(sprites);
}

void TowerSpecialWeaponFanShop::ChangeSprites(int weaponIndex) {
  constexpr int fanIndex = 1;
  TowerSpecialWeaponShop::ChangeSprites(weaponIndex);
  // Reads the upgrade of weapon 1 whatever weaponIndex was passed, so this class suits only that
  // weapon's prefab.
  animatorPropeller->Set("fan_upgrade",
                         Logic::Global::PlayerTowerManager::instance->specialTowerWeapons->GetWeaponUpgrade(fanIndex));
}
