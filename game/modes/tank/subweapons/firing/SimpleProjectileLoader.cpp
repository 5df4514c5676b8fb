/*
 * Takes a projectile from the pool, places it at the muzzle and keeps it for the shooter to fetch.
 * On entering, a shot that still counts as loaded is kept, and otherwise a new one is loaded. The
 * reference is checked together with a use id, because pooled objects come round again.
 */
#include "game/modes/tank/subweapons/firing/SimpleProjectileLoader.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/util/Logger.h"
#include "game/data/inventory/ProjectileController.h"

namespace AutomaticWeapons {

SimpleProjectileLoader::SimpleProjectileLoader(GameSide weaponSide, ProjectileSettings settings,
                                               Ref<Transform> projectilePosition)
    : weaponSide(weaponSide),
      settings(settings),
      projectilePosition(projectilePosition),
      prefab(Logic::Global::ProjectileController::Instance().GetPrefabByType(settings.type)) {}

void SimpleProjectileLoader::OnEntering() {
  if (!IsStillLoaded()) cachedResult = LoadProjectile();
  InternalExit();
}

bool SimpleProjectileLoader::IsStillLoaded() const {
  // An object that the pool has handed out again is not in the pool either; its changed use id
  // tells it apart.
  return cachedResult && !cachedResult->IsInPool() && cachedResult->UseId() == loadedUseId;
}

IProjectileLoader::Shot SimpleProjectileLoader::LoadProjectile() {
  if (!prefab) {
    Dev::Logger::LogError("Projectile prefab for " + ToText(settings.type) + " not found");
    return nullptr;
  }
  Shot shot = TakeFromPool();
  shot->SpawnProjectileAtCatapult(weaponSide, projectilePosition, settings.scaleFactor);
  shot->SetAsAdditional();
  if (weaponSide == GameSide::Player1) shot->Tags().Add("AutomaticWeapon");
  // One that is not preloaded stays inactive until ProjectileSingleShooter switches it on.
  shot->object.SetActive(settings.isPreload);
  for (const auto& change : settings.overrideData)
    shot->Get<Logic::Projectile::ProjectileDamagesData>()->OverrideData(change);
  // Belongs to the shot returned here, so the caller has to keep that one as cachedResult.
  loadedUseId = shot->UseId();
  return shot;
}

IProjectileLoader::Shot SimpleProjectileLoader::TakeFromPool() const {
  using Logic::Projectile::BaseProjectile;
  return ObjectPools::WithInit(prefab)
      .WithParent(projectilePosition)
      .WithPosition(projectilePosition->Position())
      .WithPreInitialization([](const Pooling::PreInitializationArgs& args) {
        // An instance that comes back from the pool has had this done already.
        if (args.isNewInstance) args.instance->Get<BaseProjectile>()->InitProjectileInPool(nullptr);
      })
      .GetOrCreate()
      ->Get<BaseProjectile>();
}

}  // namespace AutomaticWeapons
