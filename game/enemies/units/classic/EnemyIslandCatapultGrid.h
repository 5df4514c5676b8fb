#pragma once
#include "game/enemies/framework/classic/EnemyBallistaBase.h"
#include "runtime/time/Tween.h"

class ParticleSystem;
namespace Logic::Character {
class CharacterAnimation;
}

namespace Logic::Weapon::CatapultGrid {

// Guards its side against the player's shots: it throws a net at each or, where his weapon's shots can't be netted,
// knocks them aside with lightning.
class EnemyIslandCatapultGrid : public Ballista::EnemyBallistaBase {
 public:
  Ref<SceneObject> helm;  // the thrower
  Ref<Character::CharacterAnimation> characterAnim;
  std::vector<Ref<SceneObject>> partsElectric;  // the lightning comes from the first
  Ref<ParticleSystem> electricParticles;        // they show its charge
  float levelerAnimationTime = 1.38f;           // the operator's pose at a level launcher
  int divisorToDecimal = 141;                   // degrees for all of his clip
  float levelerRotationHelm = 170;              // where the helm points unturned
  float speedHelmRotation = 0.3f;               // seconds
  float offsetShootMax = 7, offsetShootMin = -7;
  float rotationHelmMin = -45, rotationHelmMax = 30;
  float rechargedElectricTime = 2;
  FIELDS(EnemyIslandCatapultGrid, Ballista::EnemyBallistaBase, helm, characterAnim, partsElectric, electricParticles,
         levelerAnimationTime, divisorToDecimal, levelerRotationHelm, speedHelmRotation, offsetShootMax, offsetShootMin,
         rotationHelmMin, rotationHelmMax, rechargedElectricTime)

  void SpawnWeapon() override;
  void SetupLightningParts(bool isElectric);
  void Shoot() override;
  void FreeLoadedCatapult() override { Drop(projectile); }
  void WeaponDestroyed() override;

  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override { StopHumming(); }

 private:
  void LoadProjectileToCatapult();
  void SetHelmRotationToProjectile();

  void CheckDistanceToProjectile();
  bool IsThreat(const Projectile::BaseProjectile& shot) const;
  void CheckDistanceToAllyWeapons();
  void LightingEffect(Transform& posProjectile);
  void OnStartElectricReloading();
  void OnElectricReloaded();
  void StopHumming();

  Ref<Projectile::BaseProjectile> projectile;  // the net, hidden in the thrower
  float offsetShoot = 0, rotationZ = 0;
  bool isElectricWeapon = false;
  bool isElectricRecharged = false;  // is being recharged
  bool hasStruckLast = false;        // of the shots that came near
  Tween tweenRechargeDelay, helmTurn;
};

}  // namespace Logic::Weapon::CatapultGrid
