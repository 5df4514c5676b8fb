#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/weapon/ProjectileData.h"

namespace Logic::Global {

// The catalogue of projectiles: all records below "Projectile data".
class ProjectileController : public Singleton<ProjectileController> {
 public:
  std::string projectileResourcePath = "Prefabs/Projectiles/";
  FIELDS(ProjectileController, Singleton, projectileResourcePath)

  std::vector<Ref<ProjectileData>> projectileList;  // each at the place of its type's number

  Ref<ProjectileData> TypeToData(ProjectileType type) const { return projectileList.at(static_cast<size_t>(type)); }
  // A kind that is not in the catalogue is reported.
  Ref<SceneObject> GetPrefabByType(ProjectileType type) const;
  float GetRechargeByType(ProjectileType type) const;

 protected:
  void Initialize() override;

 private:
  Ref<ProjectileData> Wanted(ProjectileType type) const;
};

}  // namespace Logic::Global
