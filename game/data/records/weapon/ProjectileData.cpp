/*
 * Reads a projectile's shop and launcher figures, and warns with its type when one is missing.
 * Some getters then substitute a usable value while others return the field as it is, so callers
 * must still expect an empty path, a null prefab or a damage of 0.
 */
#include "game/data/records/weapon/ProjectileData.h"

#include "game/core/caching/ResourcesPath.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/graphics/Sprite.h"

const std::string& ProjectileData::GetProjectilePrefabPath() const {
  if (prefabPath.empty()) GameMessages::Warn("Wrong projectile path at " + ToText(prefabType));
  return prefabPath;
}

float ProjectileData::GetProjectileRecharge() const {
  if (prefabRecharge > 0) return prefabRecharge;
  GameMessages::Warn("Wrong projectile recharge at " + ToText(prefabType));
  // A recharge of 0 or below becomes one second, so the caller always gets a positive wait.
  return 1;
}

int ProjectileData::GetProjectileCost() const {
  if (prefabBuyCost > 0) return prefabBuyCost;
  GameMessages::Warn("Wrong projectile cost at " + ToText(prefabType));
  // A cost of -5 also comes out as 0.
  return 0;
}

int ProjectileData::GetPrefabInshopDamage() const {
  if (prefabDamage <= 0) GameMessages::Warn("Wrong projectile damage at " + ToText(prefabType));
  return prefabDamage;
}

Ref<SceneObject> ProjectileData::GetPrefabInGrid() const {
  if (!prefabProjectileInGrid) GameMessages::Warn("Wrong projectile in grid prefab at " + ToText(prefabType));
  return prefabProjectileInGrid;
}

Ref<Sprite> ProjectileData::GetProjectileSprite() const { return ResourcesPath<Sprite>::LoadFromResources(icon); }
