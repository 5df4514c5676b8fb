/*
 * Loads a tower weapon's shop picture by path when asked for.
 */
#include "game/data/records/weapon/TowerWeaponData.h"

#include "game/core/caching/ResourcesPath.h"
#include "runtime/graphics/Sprite.h"

Ref<Sprite> TowerWeaponData::spriteForShop() const { return ResourcesPath<Sprite>::LoadFromResources(shopIcon); }
