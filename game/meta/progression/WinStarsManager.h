#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/rewards/TankModeWinStarsData.h"
#include "game/data/records/rewards/WinStarsData.h"

// Knows how many shots in a hundred must hit for two and for three stars.
class WinStarsManager : public Singleton<WinStarsManager> {
  FIELDS(WinStarsManager, Singleton)

 public:
  // Its row in the table; the first for a weapon that has none.
  int GetIndexWeapon(const std::string& catapultName) const;
  // In the current level, which may have figures or a weapon of its own.
  int GetPercentageByCurrentWeapon(const std::string& catapultName, int numberStar) const;
  int StarsFor(int accuracy) const;  // the stars of its win, 1 to 3
  // Null for a weapon without a row.
  const TankPlayerWeapon* GetPercentageByTankModeWeapon(int weaponUID) const;

 protected:
  void Initialize() override;

 private:
  Ref<WinStarsData> winStarsData;
  Ref<TankModeWinStarsData> tankModeWinStarsData;
};
