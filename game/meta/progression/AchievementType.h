#pragma once
#include "runtime/object/Enum.h"

// What an achievement counts. Progress is saved under these numbers.
ENUM(AchievementType, EnemyKill = 0, DoubleKill = 1, TrippleKill = 2, MoneySpent = 3, WeaponUnlock = 4,
     DestroyShieldUnlock = 5, ReflectShieldUnlock = 6, BirdKill = 7, BirdKillReward = 8, AddWatch = 9, ReflectKill = 10,
     PlayerKilled = 11, ContinuePress = 12, GameVisit = 13, Boss1FloorKill = 14, Boss2FloorKill = 15,
     Boss3FloorKill = 16, Boss4FloorKill = 17, Boss5FloorKill = 18, BossRectangleKill = 19, BossTankKill = 20,
     BossHelicopterKill = 21, FireProjectileLaunch = 22, BombProjectileLaunch = 23, AcidProjectileLaunch = 24,
     ProjectileMidairKill = 25, BossRobotKill = 26, MPGatherBonusBox = 27, MPSpendGold = 28, MPKillEnemy = 29,
     MPVictory = 30, MPUseAllUnitsType = 31, BossCityKill = 32, BossTrainKill = 33, BossSawKill = 34,
     BossPortalKill = 35, BossWormKill = 36, BossRipperKill = 37, BossLuxuaryKill = 38, BossSantaKill = 39,
     BonusLevelsCompleteSummer = 40, BonusLevelsCompleteAutumn = 41, BonusLevelsCompleteWinter = 42,
     BonusLevelsCompleteSpring = 43, BossCastleKill = 44, BossDiggerKill = 45, BossGigaFanKill = 46,
     BossPyramidKill = 47, BossBigBallistaKill = 48, BossHindenburgKill = 49, BossSawTowerKill = 50,
     BossTrojanHorseKill = 51, BonusLevelsCompleteDesert = 52, BossLightCruiserKill = 53, BossSandFortressKill = 54,
     TM_Tank2Kill = 55, TM_ShermanKill = 56, TM_Tank3Kill = 57, TM_MobileFortressKill = 58, TM_GroundTrapKill = 59,
     TM_GroundMineKill = 60, TM_PerfectLevelComplete = 61, TM_UpdateAllWeapons = 62, TM_UpdateAllPlatforms = 63,
     TM_UpdateAllShields = 64, TM_GroundTrapKillWithSkill = 65, TM_BombardmentSkillKill = 66, TM_RamKill = 67,
     TM_IslandBarrelKill = 68, TM_EnemyBallistaHeadKill = 69, TM_CharacterDebrisKill = 70,
     TM_Tank2WithoutTowerKill = 71, TM_Tank3RamKill = 72, TM_BarrelObstacleDestroy = 73,
     TM_KillWithAutomaticWeapon = 74, TM_NotRollOverWithTank = 75, TM_ConstructionDestroyed = 76)

// Whether it counts over the whole game, or within one level.
ENUM(AchievementRegion, AllGame = 0, OneRound = 1)
