#include "game/data/records/weapon/ProjectileData.h"

#include "game/monetisation/GameMessages.h"

const std::string& ProjectileData::GetProjectilePrefabPath() const {
  if (prefabPath.empty()) GameMessages::Warn("Wrong projectile path at " + ToText(prefabType));
  return prefabPath;
}

float ProjectileData::GetProjectileRecharge() const {
  if (prefabRecharge > 0) return prefabRecharge;
  GameMessages::Warn("Wrong projectile recharge at " + ToText(prefabType));
  return 1;
}
