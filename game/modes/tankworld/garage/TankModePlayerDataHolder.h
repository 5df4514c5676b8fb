#pragma once
#include "game/core/util/Singleton.h"
#include "game/modes/tankworld/garage/TankModePlayerData.h"

// Where levels and previews ask for the player's tank. Each time they ask, it is taken from the garage anew.
class TankModePlayerDataHolder : public Singleton<TankModePlayerDataHolder> {
 public:
  struct PlayerDataHolder {
    Ref<TankModePlayerData> singleplayerData;
    RECORD(singleplayerData)
  };

  PlayerDataHolder data;
  FIELDS(TankModePlayerDataHolder, Singleton, data)

  static PlayerDataHolder& Instance();
  static bool FetchDataFromShop() { return true; }
  static void LoadDataFromShop(TankModePlayerData& data);
};
