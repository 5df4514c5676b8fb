/*
 * Extends the common module record into one type for each kind of module, so that a kind can carry
 * tables of its own and be told apart by its type. The tables are plain lists in the asset, and
 * the accessors wrap them in an indexer that is read by level. Tracks and ram both offer ram
 * damage through one interface, so code that deals it need not know which of the two it has.
 */
#pragma once
#include "game/modes/tank/traps/TankModeDamageByTarget.h"
#include "game/modes/tankworld/garage/data/TankModeTankModuleData.h"
#include "runtime/time/Curve.h"

// A module whose parts hurt what they run into.
class ITankModeTankModuleRamDamageHandler {
 public:
  virtual ~ITankModeTankModuleRamDamageHandler() = default;
  virtual SafeValuePerLevelReadOnlyIndexer<TankModeDamageByTarget> RamTargetsDamage() const = 0;
};

// The seven kinds of module, each with what its level changes beyond health and mass.

class TankModeTankModuleData_Engine : public TankModeTankModuleData {
 public:
  std::vector<Curve> accelerationPerLevel;  // the share of the top speed, by the seconds that the pedal is down
  std::vector<float> maxForcePerLevel;
  FIELDS(TankModeTankModuleData_Engine, TankModeTankModuleData, accelerationPerLevel, maxForcePerLevel)

  PerLevel<Curve> Acceleration() const { return PerLevel<Curve>(accelerationPerLevel, Curve::Line(0, 1)); }
  // A new indexer is made on each call, with 50000 handed over beside the table.
  PerLevel<float> MaxForce() const { return PerLevel<float>(maxForcePerLevel, 50000); }
};

class TankModeTankModuleData_Wheels : public TankModeTankModuleData {
 public:
  std::vector<float> maxSpeedPerLevel;  // degrees a second
  FIELDS(TankModeTankModuleData_Wheels, TankModeTankModuleData, maxSpeedPerLevel)

  PerLevel<float> MaxSpeed() const { return PerLevel<float>(maxSpeedPerLevel, 1600); }
};

class TankModeTankModuleData_Tracks : public TankModeTankModuleData, public ITankModeTankModuleRamDamageHandler {
 public:
  std::vector<float> frictionPerLevel;
  // The table by level is one step further in, in the container's RamTargetsDamage.
  TankModeDamageByTargetContainer ramDamageTargets;
  FIELDS(TankModeTankModuleData_Tracks, TankModeTankModuleData, frictionPerLevel, ramDamageTargets)

  PerLevel<float> Friction() const { return PerLevel<float>(frictionPerLevel, 1); }
  PerLevel<TankModeDamageByTarget> RamTargetsDamage() const override {
    // Unlike the number tables, this one is wrapped with no second value.
    return PerLevel<TankModeDamageByTarget>(ramDamageTargets.RamTargetsDamage);
  }
};

class TankModeTankModuleData_Suspension : public TankModeTankModuleData {
 public:
  std::vector<float> stabilizationPerLevel;
  FIELDS(TankModeTankModuleData_Suspension, TankModeTankModuleData, stabilizationPerLevel)

  PerLevel<float> Stabilization() const { return PerLevel<float>(stabilizationPerLevel, 1); }
};

class TankModeTankModuleData_Ram : public TankModeTankModuleData, public ITankModeTankModuleRamDamageHandler {
 public:
  TankModeDamageByTargetContainer ramDamageTargets;
  FIELDS(TankModeTankModuleData_Ram, TankModeTankModuleData, ramDamageTargets)

  PerLevel<TankModeDamageByTarget> RamTargetsDamage() const override {
    return PerLevel<TankModeDamageByTarget>(ramDamageTargets.RamTargetsDamage);
  }
};

// Adds no table: health, mass and shop data come from the base, and only the type sets it apart.
class TankModeTankModuleData_Hull : public TankModeTankModuleData {
  FIELDS(TankModeTankModuleData_Hull, TankModeTankModuleData)
};

class TankModeTankModuleData_Armour : public TankModeTankModuleData {
  FIELDS(TankModeTankModuleData_Armour, TankModeTankModuleData)
};
