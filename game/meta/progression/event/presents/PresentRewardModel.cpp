/*
 * Draws the random parts of a reward on first request and keeps them until ResetTempData, so
 * repeated calls agree. GetIcon can cause such a draw too, since the icon of a projectile depends
 * on its kind.
 */
#include "game/meta/progression/event/presents/PresentRewardModel.h"

#include "game/economy/rewards/PrizeRecords.h"
#include "runtime/Log.h"
#include "runtime/math/Random.h"
#include "runtime/text/Format.h"

namespace Logic::Global::GameEvents {
int PresentRewardModel::Amount() {
  if (amount != notDrawn) return amount;
  // A range of {3, 6} gives 3, 4 or 5, and a list with fewer than two entries gives 1.
  amount = amountRange.size() < 2 ? 1 : Random::Shared().Range(amountRange[0], amountRange[1]);
  if (amount >= 0) return amount;
  Log::Error(FormatFixed("[Event] Error amount range {0},{1} for {2}", amountRange[0], amountRange[1], rewardType));
  // A negative amount cannot be kept, as -1 would read as not drawn yet.
  return amount = 1;
}

ProjectileType PresentRewardModel::GetProjectileType() {
  if (projectileType != ProjectileType::None || isCustomProjectyleType) return projectileType;
  Ref<WeaponData> weapon =
      Prizes::WeaponList().DataByIndex(Prizes::WeaponList().GetLastBoughtMostPowerfulWeaponIndex());
  if (!weapon) return projectileType;
  std::vector<ProjectileType> kinds = weapon->GetAvailableTypes();
  // The weapon's default projectile is no prize. If no other kind remains, the result stays None
  // and the next call tries again.
  std::erase(kinds, weapon->defaultProjectile);
  if (!kinds.empty()) projectileType = kinds[Random::Shared().Range(0, static_cast<int>(kinds.size()))];
  return projectileType;
}

Ref<Sprite> PresentRewardModel::GetIcon() {
  switch (rewardType) {
    case RewardType::Skills: {
      Ref<SkillData> skill = Prizes::SkillStock().TypeToData(skillType);
      return skill ? skill->skillIcon() : nullptr;
    }
    case RewardType::TowerWeapon: {
      Ref<TowerWeaponData> weapon = Prizes::TowerStock().WeaponTypeToData(towerWeaponType);
      return weapon ? weapon->spriteForShop() : nullptr;
    }
    case RewardType::GroundDefence: {
      Ref<GroundDefenceData> defence = Prizes::DefenceStock().TypeToData(groundDefenceType);
      return defence ? defence->GetDefenceSprite() : nullptr;
    }
    case RewardType::Projectiles:
      return GetProjectileType() == ProjectileType::None ? sprite
                                                         : Prizes::ProjectileStock().GetSpriteByType(projectileType);
    default: return sprite;
  }
}

void PresentRewardModel::ResetTempData() {
  // A custom kind was set in the asset, not drawn, so it must survive the reset.
  if (!isCustomProjectyleType) projectileType = ProjectileType::None;
  amount = notDrawn;
}
}  // namespace Logic::Global::GameEvents
