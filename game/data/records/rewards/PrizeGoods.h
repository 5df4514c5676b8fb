#pragma once
#include "runtime/object/Fields.h"

class GroundDefenceData;
class ProjectileData;
class SkillData;
class Sprite;
class TowerData;
class TowerWeaponData;

// The goods that daily rewards and tasks both give. A prize names only that of its own type.
struct PrizeGoods {
  enum class Kind { None, Tower, Projectile, Defence, TowerWeapon, Skill };

  Ref<TowerData> towerData;
  Ref<ProjectileData> projectileData;
  Ref<GroundDefenceData> defenceType;
  Ref<TowerWeaponData> towerWeaponData;
  Ref<SkillData> skillData;

 protected:
  Ref<Sprite> IconOf(Kind kind) const;
  std::string DescriptionOf(Kind kind) const;  // in the player's language

 private:
  std::string DescriptionKeyOf(Kind kind) const;
};

// The levels of the player for which a prize may be drawn. 0 and 0 admit all.
template <bool includesMax>
struct PrizeBounds {
  int minBound = 0, maxBound = 0;
  RECORD(minBound, maxBound)

  bool IsInBound(int value) const;
};
