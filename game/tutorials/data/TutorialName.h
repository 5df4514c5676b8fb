#pragma once
#include "runtime/object/Enum.h"

namespace GameTutorial::Data {
// A completed one is saved under its name.
ENUM(TutorialName, None = 0, BattlePassRewardTab = 1, BattlePassShopTab = 2, BattlePassStair = 3, BattlePassTaskTab = 4,
     MainMenuCampaign = 5, TankMap = 6, TankPlayMode = 7, TankShop = 8, TankShopFollow = 9, TankPlayModeLost = 10,
     MPSkillCharged = 11)
}  // namespace GameTutorial::Data

using GameTutorial::Data::TutorialName;
