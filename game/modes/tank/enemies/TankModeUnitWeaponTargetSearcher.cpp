/*
 * Turns a level's weights into a point to shoot at: a band is drawn first, then a side, and the
 * zones of the current tank give the area in which a random point is taken. Ordinary units draw by
 * the level's complexity, bosses by the settings found under their weapon's name. The zones are
 * looked up anew for each target, so one may be asked for only while there is a current tank.
 */
#include "game/modes/tank/enemies/TankModeUnitWeaponTargetSearcher.h"

#include "game/core/extensions/FloatExtensions.h"
#include "game/core/util/Logger.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/modes/tank/enemies/LevelTuning.h"
#include "game/modes/tank/enemies/TankModeAllWeaponsSettingsModel.h"
#include "game/modes/tank/player/TankModeTankFacade.h"

TankModeTargetZones& TankModeUnitWeaponTargetSearcher::Zones() {
  return *TankModeLevelLogic::Instance->CurrentPlayerTank->ShootZonesForEnemies();
}

ZoneType TankModeUnitWeaponTargetSearcher::GetShootZoneType() {
  return static_cast<ZoneType>(LevelTuning::DrawRow(LevelTuning::Complexity()->shootZoneProbabilities));
}

Vector2 TankModeUnitWeaponTargetSearcher::GetTargetPosition() {
  ZoneType zone = GetShootZoneType();
  bool isFront = DoExperiment(0.5f);
  bool drives = dynamic_cast<Logic::Weapon::GroundWeaponGeneric*>(weaponGeneric.Get());
  // The front is the side that is not left. Only a ground weapon that aims there gets the
  // groundUnits scale; other cases use 1.
  return Zones().GetZone(zone, !isFront, isFront && drives ? Zones().FrontZoneScalers().groundUnits : 1).RandomPoint();
}

ZoneType TankModeBossUnitWeaponTargetSearcher::GetShootZoneType() {
  if (const WeaponSettings* own = OwnSettings())
    return static_cast<ZoneType>(LevelTuning::DrawRow(own->shootZoneProbabilities));
  Dev::Logger::LogError("Boss settings not found" + (LevelTuning::BossTable() ? " for " + weaponName : ""));
  return ZoneType::Red;
}

Vector2 TankModeBossUnitWeaponTargetSearcher::GetTargetPosition() {
  ZoneType zone = GetShootZoneType();
  return Zones().GetZone(zone, DoExperiment(ChanceOfLeft(zone)), 1).RandomPoint();
}

const WeaponSettings* TankModeBossUnitWeaponTargetSearcher::OwnSettings() const {
  return LevelTuning::OfBossWeapon(weaponName);
}

float TankModeBossUnitWeaponTargetSearcher::ChanceOfLeft(ZoneType zone) const {
  using enum TankModeTargetZones::ZoneSide;
  const WeaponSettings* own = OwnSettings();
  // A band may be missing from the weapon's weights, as when red was the fallback. It then has no
  // side to look up, so the chance is even.
  if (!own || !std::ranges::count(own->shootZoneProbabilities, zone, &ShootZoneProbabilities::zoneType)) return 0.5f;
  TankModeTargetZones::ZoneSide sides = own->ZoneExtensions()[zone];
  return sides == Both ? 0.5f : sides == Left ? 1 : 0;
}
