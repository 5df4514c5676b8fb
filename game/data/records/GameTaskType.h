#pragma once
#include "runtime/object/Enum.h"

// What counts towards the player's tasks: the "task" of ON_TASK_PROGRESS.
ENUM(GameTaskType, None = 0, EnemyCampaignKill = 1, EnemyEndlessKill = 2, StickmanKill = 3, DoubleKill = 4,
     EndlessWaveComplete = 5, StarCollect = 6, PurchasedProjectileUse = 7, SkillUse = 8, WheelSpin = 9,
     GroundEnemyKill = 10, BonusBirdKill = 11, LevelComplete = 12, BossKill = 13, EndlessWaveReach = 14,
     TicketSpend = 15, NewLevelComplete = 16, ProjectileToProjectileHit = 17, BonusBarrelKill = 18,
     EnemyPartDestroy = 19, EnemyHatKnockDown = 20, FlyingEnemyKill = 21, IslandEnemyKill = 22, DailyCollect = 23,
     AchievementEarn = 24)
