/*
 * Builds a platform's garage entry and one for each of its modules, skipping empty references in
 * the record.
 */
#include "game/modes/tankworld/garage/saved/TankPlatform.h"

#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "runtime/text/Format.h"

namespace Logic::Global::GameMode::TankMode {
TankPlatform::TankPlatform(const std::string& prefix, const TankModeTankData& data)
    : GarageItem(prefix, data.Uid(), "_Upgrade", data.ShopData().MaxUpgrade()) {
  std::string modulePrefix = FormatFixed("TankPlatform{0}_Module", uid);
  for (Ref<TankModeTankModuleData> moduleData : data.modules) {
    if (!moduleData) continue;
    auto module = std::make_shared<TankModule>(modulePrefix, moduleData->uid, moduleData->MaxUpgrade());
    // Upgrade 0 is level 1. HasData() keeps this from resetting an upgrade that was saved before.
    if (moduleData->isRequired && !module->HasData()) module->SetUpgrade(0);
    modules.push_back(module);
  }
}
}  // namespace Logic::Global::GameMode::TankMode
