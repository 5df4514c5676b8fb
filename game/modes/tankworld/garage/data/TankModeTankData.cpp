/*
 * Opens a platform's whole and broken sprite sheets, both under the same bundle flag, and gathers
 * its modules into one list.
 */
#include "game/modes/tankworld/garage/data/TankModeTankData.h"

#include "game/data/records/RecordArt.h"
#include "game/modes/tankworld/garage/data/TankModuleKinds.h"

SpriteSheet TankModeTankData::SpriteAtlas() const {
  return RecordArt{isLoadedInBundle, AssetBundleType}.Sheet("", atlasPath);
}

SpriteSheet TankModeTankData::BrokenSpriteAtlas() const {
  return RecordArt{isLoadedInBundle, AssetBundleType}.Sheet("", brokenAtlasPath);
}

std::vector<Ref<TankModeTankModuleData>> TankModeTankData::AllModules() const {
  std::vector<Ref<TankModeTankModuleData>> all{mainModule};
  all.insert(all.end(), modules.begin(), modules.end());
  // Empty references are dropped from the copy, not the record: a main module and two others, one
  // of them empty, give two.
  std::erase_if(all, [](Ref<TankModeTankModuleData> module) { return !module; });
  return all;
}
