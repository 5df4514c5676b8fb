#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/enemies/framework/IGhostEnemy.h"
#include "game/enemies/units/classic/Enemy_Island_Cannon.h"

class Material;
class SpriteRenderer;

// A cannon that drops a missile at the push of a button, and then hides as a hologram, as long as its generator works.
class EnemyIslandGhost : public Logic::Weapon::Ballista::Enemy_Island_Cannon,
                         public IGhostEnemy,
                         public IAnubisRetributionProtection {
 public:
  std::vector<Ref<Collider>> platformColliders;
  Ref<WeaponPart> generator;
  float delayAfterShoot = 0.5f;
  float ghostModeDuration = 5;
  bool shootWithoutRotation = true;
  FIELDS(EnemyIslandGhost, Logic::Weapon::Ballista::Enemy_Island_Cannon, platformColliders, generator, delayAfterShoot,
         ghostModeDuration, shootWithoutRotation)

  void InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void Shoot() override;
  void WeaponDestroyed() override;

  bool IsInGhostState() const override { return isInGhostState; }
  bool IsProtectsFtomAnubisRetributionSkill() const override { return isInGhostState; }

  void OnFrame() override;

 private:
  void RestoreGunnersClips();
  Routine FireAndHide();
  void ShedEffects();
  void BecomeHologram();
  void BecomeVisible();
  void SetUntouchable(bool untouchable);

  // What the hologram has changed
  std::vector<Ref<Body>> rigidbodies;
  std::vector<Ref<SpriteRenderer>> spritesRenderer;
  Ref<Material> ghostMaterial, initialMaterial;
  bool isGhostModeEnable = false;  // from the push of the button until it has recharged
  bool isInGhostState = false, isCharacterVictoryAnimPlay = false;
};
