#pragma once
#include "game/combat/controller/WeaponController.h"
#include "game/modes/tank/enemies/TankModeTargetZones.h"
#include "game/modes/tankworld/models/leveldata/Probabilities.h"
#include "runtime/content/Asset.h"

// On which sides of the tank a band is aimed at.
struct ZoneExtension {
  ZoneType zone = ZoneType::Red;
  TankModeTargetZones::ZoneSide sides = TankModeTargetZones::ZoneSide::Both;
  RECORD(zone, sides)
};

struct ZoneExtensionIndexer {
  const std::vector<ZoneExtension>& extensions;

  TankModeTargetZones::ZoneSide operator[](ZoneType zone) const {
    auto found = std::ranges::find(extensions, zone, &ZoneExtension::zone);
    return found == extensions.end() ? TankModeTargetZones::ZoneSide::Both : found->sides;
  }
};

struct WeaponSettings {
  std::string weaponName;
  Vector2 minMaxRechargeTime{1, 4};
  std::vector<ShootZoneProbabilities> shootZoneProbabilities{{ZoneType::Red}, {ZoneType::Yellow}, {ZoneType::Green}};
  std::vector<ZoneExtension> zoneRegions{};
  RECORD(weaponName, minMaxRechargeTime, shootZoneProbabilities, zoneRegions)

  ZoneExtensionIndexer ZoneExtensions() const { return {zoneRegions}; }
};

// How each weapon of one boss shoots, by the universalWeaponName of its module.
class TankModeAllWeaponsSettingsModel : public Asset {
 public:
  Ref<WeaponController> unitForWeaponTuning;
  std::vector<WeaponSettings> settings;
  FIELDS(TankModeAllWeaponsSettingsModel, Asset, unitForWeaponTuning, settings)

  // Of two entries with one name the later holds.
  const std::map<std::string, WeaponSettings>& Settings();

 private:
  std::optional<std::map<std::string, WeaponSettings>> cachedSettings;
};
