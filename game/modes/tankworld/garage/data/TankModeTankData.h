#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/SpriteSheet.h"
#include "game/modes/tankworld/garage/data/TankModeTankModuleData.h"

// A place for a sub-weapon. What stands there is saved under its uid, whichever platform lists it.
class TankModeTankSubWeaponSlotData : public Asset, public IHasUIDGetter {
 public:
  int uid = 0;
  FIELDS(TankModeTankSubWeaponSlotData, Asset, uid)

  int Uid() const override { return uid; }
};

// One platform: a tank without its weapons.
class TankModeTankData : public Asset, public IHasUIDGetter, public ITankModeShopDataProvider {
 public:
  static constexpr ::AssetBundleType AssetBundleType = ::AssetBundleType::TANKMODE_PLAYER;

  std::string tankName;
  ResourcesPath<SceneObject> templatePath, shopTemplatePath;
  bool isLoadedInBundle = false;
  std::string atlasPath, brokenAtlasPath;
  Ref<TankModeTankModuleData> mainModule;  // stands for the platform itself, and is not among the others
  std::vector<Ref<TankModeTankModuleData>> modules;
  std::vector<Ref<TankModeTankSubWeaponSlotData>> subWeaponSlots;
  bool includeToAchievement = false;
  FIELDS(TankModeTankData, Asset, tankName, templatePath, shopTemplatePath, isLoadedInBundle, atlasPath,
         brokenAtlasPath, mainModule, modules, subWeaponSlots, includeToAchievement)

  int Uid() const override { return mainModule->uid; }
  const TankModeModuleShopData& ShopData() const override { return mainModule->shopData; }
  bool IsDefault() const { return mainModule->isRequired; }

  Ref<SceneObject> Template() const { return templatePath.LoadFromResources(); }
  Ref<SceneObject> ShopTemplate() const { return shopTemplatePath.LoadFromResources(); }
  SpriteSheet SpriteAtlas() const;
  SpriteSheet BrokenSpriteAtlas() const;

  std::vector<Ref<TankModeTankModuleData>> AllModules() const;  // the main one first
  Ref<TankModeTankModuleData> GetModuleDataByUID(int uid) const { return ByUid(modules)[uid]; }
};
