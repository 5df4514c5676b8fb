#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/modules/UniversalWeaponBase.h"

class Body;
class Collider;
class Material;
class SpriteRenderer;

namespace Logic::Weapon::UniversalWeapon {

// No weapon: it turns its whole unit into a hologram that nothing touches. Only the unit ends that.
class UniversalGhostMode : public UniversalWeaponBase {
 public:
  bool isAutoActivateGhostMode = false;  // it never recharges: its unit switches it on too
  std::vector<Ref<Collider>> platformColliders;
  PlaySoundSettings invisibilityActivatedSound{"EnemyGhost_InvisibleActivated"};
  FIELDS(UniversalGhostMode, UniversalWeaponBase, isAutoActivateGhostMode, platformColliders,
         invisibilityActivatedSound)

  void EnableGhostMode();
  void DisableGhostMode();
  OPERATIONS(UniversalWeaponBase, EnableGhostMode, DisableGhostMode)
  bool IsActivated() const { return isActivated; }

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StartWeaponShooting(bool isFastShoot) override;
  void StartWeaponRecharge(bool isFastSpawnShoot) override;
  void FreeLoadedWeapon() override {}
  void OnFrame() override;

 private:
  Routine Recharge(float seconds);
  void ShakeOffEffects() const;
  void SetGhostly(bool isGhost);

  Ref<Material> ghostMaterial, initialMaterial;
  std::vector<Ref<SpriteRenderer>> spritesRenderer;
  std::vector<Ref<Body>> rigidbodies;
  bool isActivated = false;
};

}  // namespace Logic::Weapon::UniversalWeapon
