/*
 * Dresses the weapon's parts at creation, and again on each Reskin, with whole sprites from a
 * provider that is built for that call.
 */
#include "game/modes/tank/player/looks/TankModeTankWeaponReskinner.h"

#include "game/modes/tank/player/looks/PlayerWeaponSpriteProvider.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/WeaponPartShop.h"

void TankModeTankWeaponReskinner::OnCreated() {
  if (weaponParts.empty()) FindParts();
  Reskin();
}

void TankModeTankWeaponReskinner::FindParts() { weaponParts = GetAllBelow<WeaponPartShop>(Inactive::Include); }

int TankModeTankWeaponReskinner::Upgrade() const {
  // The stored upgrade counts from 0 and the atlases are picked from 1, so a stored 2 shows level
  // 3.
  return Logic::Global::GameMode::TankMode::TankModeManager::TankModel().Weapons()[data->uid]->Upgrade() + 1;
}

void TankModeTankWeaponReskinner::Reskin(int upgrade) {
  PlayerWeaponSpriteProvider sprites(*data, upgrade);
  for (const Ref<WeaponPartShop>& part : weaponParts) part->SetPlayerSprite(sprites.GetFullPartSpriteFor(*part));
}
