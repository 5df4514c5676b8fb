#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/core/values/IndexerWrapper.h"
#include "game/modes/tankworld/garage/data/TankModeModuleShopData.h"

// A small gun for a slot of the tank, which aims and fires by itself.
class TankModeSubWeaponData : public Asset, public IHasUIDGetter, public ITankModeShopDataProvider {
 public:
  int uid = 0;
  TankModeModuleShopData shopData;
  ResourcesPath<SceneObject> weaponTemplate, shopTemplate;
  std::string spritesAtlas, destroyedSpritesAtlas;
  FIELDS(TankModeSubWeaponData, Asset, uid, shopData, weaponTemplate, shopTemplate, spritesAtlas, destroyedSpritesAtlas)

  int Uid() const override { return uid; }
  const TankModeModuleShopData& ShopData() const override { return shopData; }
};
