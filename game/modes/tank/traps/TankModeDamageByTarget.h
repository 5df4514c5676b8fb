/*
 * Holds the damage tables for ramming as plain records: a container of targets, each with a list
 * by ram level, each level with a hit part and a stay part. List turns one level into the contact
 * sources that damage is worked from.
 */
#pragma once
#include "game/core/values/SafeValuePerLevelReadOnlyIndexer.h"
#include "game/modes/tank/traps/TankModeDamageByContactSource.h"
#include "runtime/object/Enum.h"
#include "runtime/object/Fields.h"

// Named as the tags of what is touched.
ENUM(DamageTarget, None = 0, CharacterPart = 1, CatapultPart = 2, TankModeObstaclePart = 3, TankTrap = 4)

struct TankModeOneLevelHitDamage {
  bool ConvertSpeedInDamage = false;
  float BaseValue = 0, SelfDamageScaler = 0, TargetDamageScaler = 0;
  RECORD(ConvertSpeedInDamage, BaseValue, SelfDamageScaler, TargetDamageScaler)
};

struct TankModeOneLevelStayDamage {
  float BaseValue = 0, SelfDamageScaler = 0, TargetDamageScaler = 0;
  RECORD(BaseValue, SelfDamageScaler, TargetDamageScaler)
};

struct TankModeDamageTypePerSource {
  TankModeOneLevelHitDamage hitDamage;
  TankModeOneLevelStayDamage stayDamage;
  RECORD(hitDamage, stayDamage)

  std::vector<TankModeDamageByContactSource> List() const {
    // Both entries leave the handler null, so one that converts speed needs SetHandler on the
    // returned copy before Value can ask the ram. Staying contact is never converted: its flag is
    // fixed to false.
    return {
        {ContactSource::HitCollision, hitDamage.BaseValue, hitDamage.ConvertSpeedInDamage, hitDamage.SelfDamageScaler,
         hitDamage.TargetDamageScaler},
        {ContactSource::Stay, stayDamage.BaseValue, false, stayDamage.SelfDamageScaler, stayDamage.TargetDamageScaler}};
  }
};

// What ramming does to one kind of target, at each level of the ram.
struct TankModeDamageByTarget {
  DamageTarget target = DamageTarget::None;
  std::vector<TankModeDamageTypePerSource> damagePerLevel;
  RECORD(target, damagePerLevel)

  auto Damage() const { return SafeValuePerLevelReadOnlyIndexer(damagePerLevel); }
};

struct TankModeDamageByTargetContainer {
  std::vector<TankModeDamageByTarget> RamTargetsDamage;
  RECORD(RamTargetsDamage)
};
