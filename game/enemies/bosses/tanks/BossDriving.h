#pragma once
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"

enum class AchievementType : int;

// What the bosses of the tank's road do alike.
namespace Logic::Weapon::BossDriving {

constexpr float startDelay = 0.2f;  // real seconds in which a new one settles on its wheels

inline void DriveTo(UnitGroundMoving& mover, float x, float speedMultiplier = 1) {
  mover.SetDestinationPosition(x);
  mover.StartWeaponMoving(x, speedMultiplier);
}

inline void CountKill(const WeaponGeneric& boss, AchievementType achievement) {
  boss.WeaponController()->Get<EnemyWeaponController>()->BossKillAchievementProgress(achievement, true);
}

}  // namespace Logic::Weapon::BossDriving
