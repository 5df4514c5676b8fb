#include "game/data/records/weapon/TowerWeaponData.h"

#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"

Ref<Sprite> TowerWeaponData::spriteForShop() const { return Content::Load<Sprite>(shopIcon); }
