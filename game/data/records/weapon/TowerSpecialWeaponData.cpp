#include "game/data/records/weapon/TowerSpecialWeaponData.h"
