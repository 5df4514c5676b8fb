#include "game/data/inventory/ProjectileController.h"

#include "game/monetisation/GameMessages.h"
#include "runtime/content/Content.h"

namespace Logic::Global {

void ProjectileController::Initialize() {
  projectileList.resize(ValuesOf<ProjectileType>().size());
  for (Ref<ProjectileData> data : Content::LoadAll<ProjectileData>("Projectile data"))
    projectileList.at(static_cast<size_t>(data->prefabType)) = data;
}

Ref<ProjectileData> ProjectileController::Wanted(ProjectileType type) const {
  Ref<ProjectileData> data = TypeToData(type);
  if (!data) GameMessages::Warn("Cannot load projectile type " + ToText(type));
  return data;
}

Ref<SceneObject> ProjectileController::GetPrefabByType(ProjectileType type) const {
  Ref<ProjectileData> data = Wanted(type);
  if (!data) return nullptr;
  std::string path = projectileResourcePath + data->GetProjectilePrefabPath();
  Ref<SceneObject> prefab = Content::LoadTemplate(path);
  if (!prefab) GameMessages::Warn("No prefab at path " + path);
  return prefab;
}

float ProjectileController::GetRechargeByType(ProjectileType type) const {
  Ref<ProjectileData> data = Wanted(type);
  return data ? data->GetProjectileRecharge() : -1;
}

}  // namespace Logic::Global
