/*
 * Describes one main weapon on top of the common weapon record, with its uid, its shop data and
 * the two scene templates for play and for the shop.
 */
#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/core/values/IndexerWrapper.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeModuleShopData.h"

// A main weapon of the tank.
class TankModeWeaponData : public WeaponData, public IHasUIDGetter, public ITankModeShopDataProvider {
 public:
  std::string weaponName;
  int uid = 0;
  bool isRequired = false;  // a new player has it
  // Paths, not loaded objects: the art is fetched when Template() or ShopTemplate() is called.
  ResourcesPath<SceneObject> templatePath, shopTemplatePath;
  TankModeModuleShopData shopData;
  bool includeToAchievement = false;
  FIELDS(TankModeWeaponData, WeaponData, weaponName, uid, isRequired, templatePath, shopTemplatePath, shopData,
         includeToAchievement)

  int Uid() const override { return uid; }
  const TankModeModuleShopData& ShopData() const override { return shopData; }
  Ref<SceneObject> Template() const { return templatePath.LoadFromResources(); }
  Ref<SceneObject> ShopTemplate() const { return shopTemplatePath.LoadFromResources(); }
  // The same object seen as its base, so a change made through it changes this record.
  Ref<WeaponData> OriginData() { return this; }
};
