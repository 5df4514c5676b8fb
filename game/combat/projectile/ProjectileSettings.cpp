/*
 * Sets the default type here, where the enum's own header is included.
 */
#include "game/combat/projectile/ProjectileSettings.h"

#include "game/data/records/weapon/ProjectileType.h"

Logic::Weapon::UniversalWeapon::ProjectileSettings::ProjectileSettings() : type(ProjectileType::Steel) {}
