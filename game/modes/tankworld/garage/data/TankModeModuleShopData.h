#pragma once
#include "game/core/text/TextKey.h"
#include "runtime/object/Fields.h"

class Sprite;

// How the shop shows and sells one of the tank's goods. Tables have an entry for each upgrade, counted from 0.
struct TankModeModuleShopData {
  // The icons as a list. Each is fetched when it is asked for, so none is held beyond its scene.
  class SpriteAtlasRouter {
   public:
    explicit SpriteAtlasRouter(const TankModeModuleShopData& data) : data(&data) {}
    int Count() const { return data->MaxUpgrade(); }
    Ref<Sprite> operator[](int upgrade) const;
    std::vector<Ref<Sprite>> GetAll() const;

   private:
    const TankModeModuleShopData* data;
  };

  bool isLoadedFromBundle = false;
  std::string shopIconsAtlas;              // a drawing
  std::vector<std::string> shopIconNames;  // its parts; as many as there are upgrades
  std::vector<TextKey> shopNameKeys, shopDescriptionKeys;
  std::vector<int> shopAttackValues, shopDefenceValues;
  int purchaseCost = 0;
  std::vector<int> upgradesCost;  // of the step from that upgrade to the next
  int opensOnLevel = 0;           // counted from 1
  RECORD(isLoadedFromBundle, shopIconsAtlas, shopIconNames, shopNameKeys, shopDescriptionKeys, shopAttackValues,
         shopDefenceValues, purchaseCost, upgradesCost, opensOnLevel)

  int MaxUpgrade() const { return static_cast<int>(shopIconNames.size()); }  // how many it has
  SpriteAtlasRouter ShopIcon() const { return SpriteAtlasRouter(*this); }
};

class ITankModeShopDataProvider {
 public:
  virtual ~ITankModeShopDataProvider() = default;
  virtual const TankModeModuleShopData& ShopData() const = 0;
};
