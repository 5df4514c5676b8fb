/*
 * Turns the list of module levels into a map by uid and back, and repairs the list after loading.
 * If even one module of the current tank is missing, the whole list is rebuilt.
 */
#include "game/modes/tankworld/garage/TankModePlayerData.h"

#include "game/modes/tankworld/garage/data/TankModeTankData.h"

namespace {
// "Tank-Ram-Engine" is "Engine": what follows the second dash, or else the first.
std::string ShortModuleName(std::string name) {
  // Without a dash, npos + 1 wraps to 0 and nothing is erased: "Ram-Engine" becomes "Engine" in
  // the first pass and stays so.
  for (int dashes = 0; dashes < 2; dashes++) name.erase(0, name.find('-') + 1);
  return name;
}
}  // namespace

void TankModePlayerData::OnLoaded() {
  if (!currentTank) return;
  auto modules = currentTank->AllModules();
  std::map<int, int> levels = CurrentPlatformUpgrade();
  if (std::ranges::all_of(modules, [&](auto module) { return levels.contains(module->uid); })) return;
  currentPlatformUpgrades.clear();
  for (auto module : modules) currentPlatformUpgrades.push_back({ShortModuleName(module->Name()), module->uid, 1});
}

std::map<int, int> TankModePlayerData::CurrentPlatformUpgrade() const {
  std::map<int, int> levels;
  // If a uid is listed twice, the later entry wins.
  for (const Pair& pair : currentPlatformUpgrades) levels[pair.moduleUid] = pair.upgrade;
  return levels;
}

void TankModePlayerData::SetCurrentPlatformUpgrade(const std::map<int, int>& levels) {
  currentPlatformUpgrades.clear();
  // The map carries no names, so they stay empty.
  for (auto [moduleUid, level] : levels) currentPlatformUpgrades.push_back({"", moduleUid, level});
}
