#pragma once
#include "game/enemies/framework/classic/EnemyBallistaBase.h"

namespace Logic::Weapon::Ballista {

// The steps that the hand-aimed guns and ballistas of the islands share: one projectile waits on the launcher, which
// is turned to the aim.
class IslandLauncher : public EnemyBallistaBase {
  FIELDS(IslandLauncher, EnemyBallistaBase)

 public:
  virtual void LoadProjectileToCatapult();
  void GetProjectileData(float& mass, float& scale) override;
  void FreeLoadedCatapult() override { Drop(projectile); }

  void SpawnWeapon() override;

 protected:
  // Loads, aims or turns, whichever is due. True when nothing is left but to shoot.
  bool PrepareShot(float turn = 0.75f, bool needInvert = false);
  virtual bool CheckSpoonRotation() const { return IsLauncherAtAim(); }
  void SetCharacterAnimationTime();
  void HideInBarrel();
  void TuckBehind(Ref<WeaponPart> front);
  std::function<void()> Untucking() const;  // gives the loaded one its own depth again
  void Fire(float powerFactor = 1);
  void FireFromBarrel();
  // A heavy harpoon tumbles up out of the wreck. False for units whose projectiles don't.
  bool TossHarpoon(float speed, float torque);

  Ref<Character::CharacterBase> FirstOperator() const { return weaponCharacters.front(); }

  Ref<Projectile::BaseProjectile> projectile;
  bool delayStarted = false;  // for this projectile
  Ref<SpriteRenderer> spriteProjectile;
  std::string defaultSortingLayerName;
  int defaultSortingOrder = 0;
};

}  // namespace Logic::Weapon::Ballista
