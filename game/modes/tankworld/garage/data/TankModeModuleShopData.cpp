/*
 * Fetches the shop icon of an upgrade, either from a sheet in the asset bundle or as a single icon
 * under the atlas's path.
 */
#include "game/modes/tankworld/garage/data/TankModeModuleShopData.h"

#include "game/data/records/AssetBundleType.h"
#include "game/data/records/RecordArt.h"
#include "runtime/graphics/Sprite.h"

Ref<Sprite> TankModeModuleShopData::SpriteAtlasRouter::operator[](int upgrade) const {
  RecordArt art{data->isLoadedFromBundle, AssetBundleType::TANKMODE_PLAYER};
  // An upgrade outside the list throws std::out_of_range; GetAll stays inside, since Count() is
  // the size of this same list.
  const std::string& name = data->shopIconNames.at(upgrade);
  return art.isInBundle ? art.Sheet("", data->shopIconsAtlas).GetSprite(name)
                        : art.Icon(data->shopIconsAtlas + "/", name);
}

std::vector<Ref<Sprite>> TankModeModuleShopData::SpriteAtlasRouter::GetAll() const {
  std::vector<Ref<Sprite>> icons;
  for (int upgrade = 0; upgrade < Count(); upgrade++) icons.push_back((*this)[upgrade]);
  return icons;
}
