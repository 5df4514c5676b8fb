#pragma once
#include "runtime/object/Enum.h"

// The names stand in saved keys, so they stay as they are spelled.
ENUM(BoosterId, Missing = 0, BonusLevelProjectilesCount = 1, CatapultHealth = 2, SimplifyEnemies = 3,
     SingleGodShield = 4, SkillsCooldown_1 = 11, HelathUpStickman_2 = 12, HelathUpCatapult_3 = 13, HelathUpTower_4 = 14,
     HelathUpAll_5 = 15, ExtraLife_6 = 16, ExtraDamage_7 = 17, HealStickmanContinuous_8 = 18,
     HealAlliesContinuous_9 = 19, RevivePet_10 = 20, ReviveConsumableWeapon_11 = 21, ReviveGrounDefence_12 = 22,
     AcidPool_13 = 23, FireWall_14 = 24, HealStickman_15 = 25, HealTower_16 = 26, HealCatapult_17 = 27, HealAll_18 = 28,
     GodShield_19 = 29, ReducedEnemiesDamage_20 = 30, ReducedEnemiesHealth_21 = 31, SuicideShiel_22 = 32,
     LightningStrike_23 = 33, LightningChain_24 = 34, RollingStone_25 = 35, RandomSieveShield_26 = 36,
     MovingShield_27 = 37, SpecialWeaponCooldown_28 = 38, PlayerSupportersShootRate_29 = 39,
     PlayerSupportersExtraDamage_30 = 40)
