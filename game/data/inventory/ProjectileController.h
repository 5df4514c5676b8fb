#pragma once
#include "game/data/records/weapon/ProjectileData.h"
#include "runtime/object/Component.h"

namespace Logic::Global {

// The catalogue of projectiles: all records below "Projectile data".
class ProjectileController : public Component {
 public:
  static inline Ref<ProjectileController> instance;

  std::string projectileResourcePath = "Prefabs/Projectiles/";
  FIELDS(ProjectileController, Component, projectileResourcePath)

  std::vector<Ref<ProjectileData>> projectileList;  // each at the place of its type's number

  void OnCreated() override;

  Ref<ProjectileData> TypeToData(ProjectileType type) const;
  // A kind that is not in the catalogue is reported.
  Ref<SceneObject> GetPrefabByType(ProjectileType type) const;
  float GetRechargeByType(ProjectileType type) const;
};

}  // namespace Logic::Global
