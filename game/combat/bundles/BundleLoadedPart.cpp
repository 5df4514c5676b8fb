/*
 * Chooses the sprite of a unit's extra piece. SetPartSprite remembers the weapon and branches by
 * side: for the player the active scene decides which weapon and upgrade count, for an enemy its
 * own name and upgrade do. Both ways end in Show, which keeps the old sprite if none was found.
 */
#include "game/combat/bundles/BundleLoadedPart.h"

#include "game/combat/part/skin/LegacyDefaultProviders.h"
#include "game/core/GameSide.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

Ref<SpriteRenderer> BundleLoadedPart::PartRenderer() const { return Get<SpriteRenderer>(); }

void BundleLoadedPart::OnCreated() {
  // Replaces the -2 by the real index while the authored sprite is still there to look it up from.
  // The sprite lookups later rely on that index.
  if (partIndex == SpriteSheet::OwnSprite && PartRenderer()) partIndex = SpriteSheet::IndexOf(PartRenderer()->sprite);
}

void BundleLoadedPart::SetPartSprite(Logic::Weapon::WeaponGeneric& weapon) {
  if (!PartRenderer() || partIndex == -1) return;
  // Stored before the branch, because SetEnemySprite reads the weapon from here.
  relatedWeapon = weapon;
  if (IsPlayerSide(weapon.GameSide()))
    CheckScene();
  else
    SetEnemySprite();
}

// The scene says which of his weapons the player has before him.
void BundleLoadedPart::CheckScene() {
  if (IsActiveScene(SceneIndex::MainScene) || IsActiveScene(SceneIndex::TankMode)) return SetPlayerSprite(0, 0);
  bool isLevel = IsActiveScene(SceneIndex::LevelScene);
  // A level that lends a weapon goes before the player's own choice. Its upgrade counts from 1 and
  // the sprites from 0, so upgrade 3 asks for 2.
  if (Ref<BonusLevelData> lender = isLevel ? Logic::Part::LentWeaponLevel() : nullptr)
    return SetPlayerSprite(WeaponDataLoader::instance->DataToIndex(lender->spawnedWeapon), lender->weaponUpgrade - 1);
  // In any other scene the sprite stays as it is.
  if (!isLevel && !IsActiveScene(SceneIndex::SingleScene)) return;
  const auto& progress = *Logic::Global::DataManager::instance;
  SetPlayerSprite(progress.GetSelectedCatapult(), progress.GetCurrentWeaponUpgrade());
}

void BundleLoadedPart::SetPlayerSprite(int weaponIndex, int weaponUpgrade) {
  // A provider decides alone: the index and upgrade passed in are then not used.
  Show(SpriteProvider ? SpriteProvider->GetFullPartSpriteFor(*this)
                      : WeaponDataLoader::instance->GetPlayerCatapultSprite(weaponIndex, partIndex, weaponUpgrade));
}

// The loader has the same sprites as the level's own list, and also those of units that the level does not name.
void BundleLoadedPart::SetEnemySprite() {
  if (auto* enemy = dynamic_cast<IEnemyWeapon*>(relatedWeapon.Get()))
    Show(
        WeaponDataLoader::instance->GetEnemyCatapultSprite(enemy->CatapultName(), enemy->CatapultUpgrade(), partIndex));
}

void BundleLoadedPart::Show(Ref<Sprite> sprite) {
  if (sprite) PartRenderer()->sprite = sprite;
}

void BundleLoadedPart::ClearPartSprite() {
  // A piece with index -1 is spared, since SetPartSprite would not give it a sprite again.
  if (PartRenderer() && partIndex != -1) PartRenderer()->sprite = nullptr;
}
