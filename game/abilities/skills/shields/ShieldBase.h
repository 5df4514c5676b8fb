#pragma once
#include "game/abilities/skills/shields/ShieldType.h"
#include "game/combat/projectile/CustomTagsContainer.h"
#include "game/core/GameSide.h"
#include "game/core/values/RangedVector2.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/object/SceneObject.h"

class ShieldData;
class WeaponController;
namespace Logic::Global {
class LevelShieldControll;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Shield {

// Stands before a unit and destroys, reflects or freezes what is shot at it.
// Least form: its side, kind and health, as projectiles ask for them; it notices nothing itself.
class ShieldBase : public Component {
 public:
  // A projectile that carries a tag of this sort meets shields even while it is held.
  struct ReactWithShieldEvenIfProjectileIsStuck : Projectile::ITag {};

  std::vector<ProjectileType> canPenetrateProjectile;
  ShieldType shieldType = ShieldType::DestroyerFull;
  FIELDS(ShieldBase, Component, canPenetrateProjectile, shieldType)

  GameSide gameSide = GameSide::None;
  float currentHP = 0;
  Ref<Logic::Weapon::WeaponGeneric> protectingWeapon;
  Ref<Global::LevelShieldControll> shieldControll;

  virtual void InitShield(WeaponController&) {}
  virtual void InitShield(WeaponController& weapon, int /*shieldIndex*/, int /*shieldUpgrade*/) { InitShield(weapon); }
  virtual void InitShield(WeaponController& weapon, int shieldIndex, int shieldUpgrade, Ref<ShieldData>) {
    InitShield(weapon, shieldIndex, shieldUpgrade);
  }
  virtual void Activate(bool /*isPreview*/) {}
  virtual void InitShieldForShop(int /*shieldIndex*/, int /*shieldUpgrade*/, Ref<ShieldData>) {}
  virtual void ActivateForShop() { Activate(true); }
  virtual void WeaponDestroyed() {}

  virtual void Deactivate() { object.SetActive(false); }
  virtual void SetBlackHoleEffect(float /*duration*/, float /*damage*/, Ref<Transform> /*projectilePosition*/) {}
  virtual void ShieldReact() = 0;  // shows that it was hit
  virtual RangedVector2 ReflectedVelocityScaler() const { return {RangedFloat(1), RangedFloat(1)}; }
  virtual void ShieldHit(float damage) { currentHP -= damage; }
  virtual void ProjectileReact(SceneObject& collision) = 0;
  bool IsProjectileCanPenetrateShield(ProjectileType projectileType) const {
    return std::ranges::count(canPenetrateProjectile, projectileType) > 0;
  }
};

}  // namespace Logic::Shield
