/*
 * Dresses a weapon on show: clothes go to its skin, and its parts take the sprites of the current
 * upgrade. HangPreview is a free helper that puts a preview object on an anchor.
 */
#include "game/shop/previews/ShopLoaderSpriteCatapults.h"

#include "game/characters/clothes/CharacterSkin.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/modes/tank/player/looks/TankModeTankWeaponReskinner.h"
#include "game/shop/WeaponPartShop.h"
#include "runtime/Log.h"

void ShopLoaderSpriteCatapults::ResetClothes(bool afterEquip, CharacterBodyRegion region) {
  // After equipping, only the changed region is loaded; otherwise the whole skin is, and the
  // region is ignored.
  afterEquip ? skin->LoadRegionSkin(region) : skin->LoadSkin();
}

void ShopLoaderSpriteCatapults::PreviewPlayerArmor(CharacterBodyRegion region, int setIndex) {
  skin->PreviewPlayerArmor(region, setIndex);
}

void ShopLoaderSpriteCatapults::RecheckUpgrade(int catapult) {
  try {
    // A weapon with a reskinner leaves its looks to it, and the index is not used.
    if (auto reskinner = Get<TankModeTankWeaponReskinner>()) return reskinner->Reskin();
    auto [weapon, upgrade] = WeaponDataLoader::instance->WeaponDataByIndex(catapult);
    // Atlases are read one entry further than the upgrade: upgrade 0 takes entry 1. Their sprites
    // are found by the part's number as a name, others by the number itself.
    SpriteSheet sprites = weapon->useSpriteAtlases
                              ? SpriteSheet(weapon->FullPartsAtlas()[upgrade + 1])
                              : WeaponDataLoader::instance->GetAllSpritesForWeapon(weapon, upgrade);
    for (const Ref<WeaponPartShop>& part : waeponPart)
      part->SetPlayerSprite(weapon->useSpriteAtlases ? sprites.GetSprite(std::to_string(part->indexSprite))
                                                     : sprites[part->indexSprite]);
  } catch (const std::exception& exception) {
    // Parts not reached before the failure keep their old sprites.
    Log::Exception(exception, Name());
  }
}

void ShopLoaderSpriteCatapults::ClearPlayerWeaponSprites() {
  for (const Ref<WeaponPartShop>& part : waeponPart) part->SetPlayerSprite(nullptr);
}

void HangPreview(SceneObject& preview, Ref<Transform> anchor) {
  preview.transform.SetParent(anchor, false);
  // Local values relate to the parent, so they are set after it. The object is activated last,
  // when it is already in place.
  preview.transform.SetLocalPosition({});
  preview.transform.SetLocalScale({1, 1, 1});
  preview.transform.SetLocalRotation({});
  preview.SetActive(true);
}
