#pragma once
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"
#include "game/modes/tank/subweapons/firing/IProjectileLoader.h"
#include "game/modes/tank/subweapons/machine/State.h"

enum class GameSide : int;

namespace AutomaticWeapons {

// Parks a projectile at the muzzle. One that it has loaded for a shot that never came serves for the next.
class SimpleProjectileLoader : public State, public IProjectileLoader {
 public:
  using ProjectileSettings = Logic::Weapon::UniversalWeapon::ProjectileSettings;

  SimpleProjectileLoader(GameSide weaponSide, ProjectileSettings settings, Ref<Transform> projectilePosition);

  Vector2 ProjectilePosition() const override { return projectilePosition->Position(); }
  Shot CachedResult() const override { return cachedResult; }
  Shot LoadProjectile() override;

 protected:
  void OnEntering() override;
  void OnExiting() override {}

 private:
  bool IsStillLoaded() const;
  Shot TakeFromPool() const;

  GameSide weaponSide;
  ProjectileSettings settings;
  Ref<Transform> projectilePosition;
  Ref<SceneObject> prefab;
  Shot cachedResult;
  int loadedUseId = 0;
};

}  // namespace AutomaticWeapons
