/*
 * Lists the skills with explicit values, those of tank mode sharing one range with the others;
 * None is 999, the number that noSkill holds.
 */
#pragma once
#include "runtime/object/Enum.h"

SHARED_ENUM(SkillType, WeaponRepair = 0, ProtectionShield = 1, TimeSlower = 2, StoneRain = 3, LightningStrike = 4,
            AcidMist = 5, FreezingWave = 6, FireWave = 7, Bombardment = 8, Portal = 9, Tornado = 10, FireRain = 11,
            SunRay = 12, Bubbles = 13, Fury = 14, AnubisRetribution = 15, TankModeStoneRainSkill = 16,
            TankModeBombardment = 17, TankModeAirPulse = 18, TankModeSmallRepair = 19, TankModeSteelTrack = 20,
            None = 999)
