#pragma once

class WeaponData;

// Parks one more enemy near the right edge of the view, and wakes it as a trigger would.
void SpawnInTankLevel(WeaponData& unit, int upgrade);
