#pragma once
#include <map>

#include "runtime/content/Asset.h"

class TankModeTankData;
class TankModeWeaponData;

// The tank that is to be built, in one piece. Levels here are the saved upgrade + 1, and 0 for what is not owned.
class TankModePlayerData : public Asset {
 public:
  struct Pair {
    std::string moduleName;
    int moduleUid = 0;
    int upgrade = 0;
    RECORD(moduleName, moduleUid, upgrade)
  };

  Ref<TankModeWeaponData> currentWeapon;
  int currentWeaponUpgrade = 0;
  Ref<TankModeTankData> currentTank;
  std::vector<Pair> currentPlatformUpgrades;  // the platform's own module among them
  FIELDS(TankModePlayerData, Asset, currentWeapon, currentWeaponUpgrade, currentTank, currentPlatformUpgrades)

  // A file that leaves a module out gets all of them at level 1.
  void OnLoaded() override;

  Ref<TankModeTankData> CurrentPlatform() const { return currentTank; }
  void SetCurrentPlatform(Ref<TankModeTankData> platform) { currentTank = platform; }
  std::map<int, int> CurrentPlatformUpgrade() const;  // levels by the uids of modules
  void SetCurrentPlatformUpgrade(const std::map<int, int>& levels);
};
