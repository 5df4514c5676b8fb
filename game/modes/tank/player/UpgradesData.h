#pragma once
#include <map>

// The levels at which a tank is built. 1 is the first; a module that is not owned has 0.
struct UpgradesData {
  int weaponUpgrade = 1;
  std::map<int, int> tankModulesUpgrade;  // by the uids of the modules
};
