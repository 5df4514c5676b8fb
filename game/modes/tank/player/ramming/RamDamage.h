#pragma once
#include <map>

#include "game/modes/tank/traps/TankModeDamageByTarget.h"

// What ramming does to one kind of target, by the kind of contact. One that is not listed does nothing.
class DamageHitTypeIndexer {
 public:
  DamageHitTypeIndexer() = default;
  explicit DamageHitTypeIndexer(const std::vector<TankModeDamageByContactSource>& entries) {
    for (const TankModeDamageByContactSource& entry : entries) hitCollection.emplace(entry.type, entry);
  }

  const TankModeDamageByContactSource& operator[](ContactSource source) const {
    auto found = hitCollection.find(source);
    return found == hitCollection.end() ? fallbackValue : found->second;
  }
  auto& List() { return hitCollection; }

 private:
  TankModeDamageByContactSource fallbackValue{ContactSource::HitCollision, 0, false, 1, 1};
  std::map<ContactSource, TankModeDamageByContactSource> hitCollection;
};

struct RamDamage {
  DamageTarget Target = DamageTarget::None;
  DamageHitTypeIndexer DamagesBySource;
};

// The same for all kinds of target. One that is not listed has the target None.
class RamDamageIndexer {
 public:
  explicit RamDamageIndexer(const std::vector<RamDamage>& entries) {
    for (const RamDamage& entry : entries)
      if (!damageCollection.emplace(entry.Target, entry).second)
        throw std::invalid_argument("A table of ram damage names a target twice");
  }

  const RamDamage& operator[](DamageTarget target) const {
    auto found = damageCollection.find(target);
    return found == damageCollection.end() ? fallbackValue : found->second;
  }
  auto& List() { return damageCollection; }

 private:
  RamDamage fallbackValue;
  std::map<DamageTarget, RamDamage> damageCollection;
};
