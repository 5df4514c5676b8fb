#pragma once
#include "game/core/text/TextKey.h"
#include "runtime/content/Asset.h"
#include "runtime/content/AssetName.h"

ENUM_AHEAD(ProjectileType)
class Sprite;

// One kind of projectile, as the shop and the launchers know it. What it does in flight stands in its template.
class ProjectileData : public Asset {
 public:
  ProjectileType prefabType{};
  TemplateIn<"Projectiles/"> prefabPath;
  float prefabRecharge = 0;  // seconds between two shots
  TextKey prefabNameKey;
  SpritePath icon;
  int prefabBuyCost = 0;
  int prefabDamage = 0;  // the figure in the shop
  TextKey prefabDescription;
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
