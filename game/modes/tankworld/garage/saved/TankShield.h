/*
 * Sets a shield up as a GarageItem under the "_Upgrade" suffix and builds a new shop actions
 * object around it at every call of ShopActions.
 */
#pragma once
#include "game/modes/tankworld/garage/actions/TankShieldShopActions.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"

namespace GameModes::TankMode::Scripts::Player::Data::Model {
// A shield in the garage.
class TankShield : public GarageItem {
 public:
  TankShield(const std::string& prefix, int shieldUid, int maxUpgrade)
      : GarageItem(prefix, shieldUid, "_Upgrade", maxUpgrade) {}

  auto ShopActions() { return Logic::Global::GameMode::TankMode::Data::TankShieldShopActions(*this); }
};
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model
