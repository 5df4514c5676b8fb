#pragma once
#include "game/modes/tank/enemies/TankModeTargetZones.h"

struct WeaponSettings;
namespace Logic::Weapon {
class WeaponGeneric;
}

// Draws the place for each shot of one weapon: a band by the level's weights, a side, and a point in it.
class TankModeUnitWeaponTargetSearcher {
 public:
  TankModeUnitWeaponTargetSearcher(Ref<Logic::Weapon::WeaponGeneric> weaponGeneric, std::string weaponName)
      : weaponName(std::move(weaponName)), weaponGeneric(weaponGeneric) {}
  virtual ~TankModeUnitWeaponTargetSearcher() = default;

  virtual Vector2 GetTargetPosition();
  virtual ZoneType GetShootZoneType();

 protected:
  static TankModeTargetZones& Zones();

  std::string weaponName;
  Ref<Logic::Weapon::WeaponGeneric> weaponGeneric;
};

// A boss has its weights and sides from the level's table. A weapon that this lacks aims at red.
class TankModeBossUnitWeaponTargetSearcher : public TankModeUnitWeaponTargetSearcher {
 public:
  using TankModeUnitWeaponTargetSearcher::TankModeUnitWeaponTargetSearcher;

  Vector2 GetTargetPosition() override;
  ZoneType GetShootZoneType() override;

 private:
  const WeaponSettings* OwnSettings() const;
  float ChanceOfLeft(ZoneType zone) const;
};
