/*
 * Looks up the icon and the text of a prize by its kind, and tests a player's level against a
 * prize's bounds. The caller's kind decides which one of the asset references is read, so that
 * reference must be set; the others may stay empty.
 */
#include "game/data/records/rewards/PrizeGoods.h"

#include "game/core/text/LocalizationManager.h"
#include "game/data/records/abilities/GroundDefenceData.h"
#include "game/data/records/abilities/SkillData.h"
#include "game/data/records/weapon/ProjectileData.h"
#include "game/data/records/weapon/TowerData.h"
#include "game/data/records/weapon/TowerWeaponData.h"
#include "game/monetisation/GameMessages.h"

Ref<Sprite> PrizeGoods::IconOf(Kind kind) const {
  switch (kind) {
    case Kind::Tower: return towerData->GetSpriteForShop(0);
    case Kind::Projectile: return projectileData->GetProjectileSprite();
    case Kind::Defence: return defenceType->PrefabSprites();
    case Kind::TowerWeapon: return towerWeaponData->spriteForShop();
    case Kind::Skill: return skillData->skillIcon();
    default: return nullptr;
  }
}

std::string PrizeGoods::DescriptionOf(Kind kind) const {
  // None skips the localization lookup, as it has no key to look up.
  return kind == Kind::None ? "" : LocalizationManager::GetTextByKey(DescriptionKeyOf(kind));
}

std::string PrizeGoods::DescriptionKeyOf(Kind kind) const {
  switch (kind) {
    // A tower shows its first shop description, and at() throws if it has none.
    case Kind::Tower: return towerData->shopDescriptionKeys.at(0);
    case Kind::Projectile: return projectileData->prefabDescription;
    case Kind::Defence: return defenceType->description;
    case Kind::TowerWeapon: return towerWeaponData->weaponDescriptionKey;
    case Kind::Skill: return skillData->descriptionKeys;
    default: return "";
  }
}

template <bool includesMax>
bool PrizeBounds<includesMax>::IsInBound(int value) const {
  // Must come first: otherwise 0 and 0 would admit only level 0, or nothing at all with an
  // exclusive maximum.
  if (minBound == 0 && maxBound == 0) return true;
  // Only reports. Bounds 10 and 5 then admit no level, and so do 5 and 0: a maximum of 0 is not
  // open-ended.
  if (minBound > maxBound) GameMessages::Warn("Min bound bigger than max!");
  return minBound <= value && (includesMax ? value <= maxBound : value < maxBound);
}

// The body of IsInBound stands here and not in the header, so both forms must be instantiated here
// for other sources to link.
template struct PrizeBounds<false>;
template struct PrizeBounds<true>;
