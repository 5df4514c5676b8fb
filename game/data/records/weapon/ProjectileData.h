#pragma once
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/content/Asset.h"

// One kind of projectile, as the shop and the launchers know it. What it does in flight stands in its template.
class ProjectileData : public Asset {
 public:
  ProjectileType prefabType = ProjectileType::Stone;
  std::string prefabPath;
  float prefabRecharge = 0;  // seconds between two shots
  std::string prefabNameKey;
  std::string _icon;
  int prefabBuyCost = 0;
  int prefabDamage = 0;  // the figure in the shop
  std::string prefabDescription;
  int itemOpenLevel = 0;
  Ref<SceneObject> prefabProjectileInGrid;
  FIELDS(ProjectileData, Asset, prefabType, prefabPath, prefabRecharge, prefabNameKey, _icon, prefabBuyCost,
         prefabDamage, prefabDescription, itemOpenLevel, prefabProjectileInGrid)

  // What is missing is reported.
  const std::string& GetProjectilePrefabPath() const;
  float GetProjectileRecharge() const;
};
