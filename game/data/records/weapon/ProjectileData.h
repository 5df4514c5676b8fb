#pragma once
#include "runtime/content/Asset.h"

ENUM_AHEAD(ProjectileType)
class Sprite;

// One kind of projectile, as the shop and the launchers know it. What it does in flight stands in its template.
class ProjectileData : public Asset {
 public:
  ProjectileType prefabType{};
  std::string prefabPath;
  float prefabRecharge = 0;  // seconds between two shots
  std::string prefabNameKey;
  std::string icon;
  int prefabBuyCost = 0;
  int prefabDamage = 0;  // the figure in the shop
  std::string prefabDescription;
  int itemOpenLevel = 0;
  Ref<SceneObject> prefabProjectileInGrid;
  FIELDS(ProjectileData, Asset, prefabType, prefabPath, prefabRecharge, prefabNameKey, icon, prefabBuyCost,
         prefabDamage, prefabDescription, itemOpenLevel, prefabProjectileInGrid)

  // What is missing is reported.
  const std::string& GetProjectilePrefabPath() const;
  float GetProjectileRecharge() const;
  int GetProjectileCost() const;  // of a pack
  int GetPrefabInshopDamage() const;
  Ref<SceneObject> GetPrefabInGrid() const;

  Ref<Sprite> GetProjectileSprite() const;
  Ref<Sprite> prefabSprites() const { return GetProjectileSprite(); }
  ProjectileType GetProjectileType() const { return prefabType; }
  bool CheckProjectileType(ProjectileType type) const { return type == prefabType; }
  const std::string& GetProjectileDescription() const { return prefabDescription; }
  const std::string& GetProjectileNameKey() const { return prefabNameKey; }
};
