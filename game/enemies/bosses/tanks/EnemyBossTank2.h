#pragma once
#include "game/enemies/bosses/tanks/DestroyedUnitExplosion.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon {
namespace UniversalWeapon {
class UniversalWeaponMachinegun;
}

// A boss that roams the right half of the view. A broken part bares its gatling, a broken exhaust pipe silences its
// guns for a while, and without guns it drives at the player, if its tracks are whole.
class EnemyBossTank2 : public GroundWeaponGeneric {
 public:
  INNER_ENUM(Stage, Start = 0, Finish = 1, Ram = 2)

  Ref<WeaponPart> partForChangeStage;
  Ref<UniversalWeapon::UniversalWeaponMachinegun> gatling;
  std::vector<Ref<WeaponPart>> trackParts;
  Ref<WeaponPart> exhaustPipePart;
  float timeToResetExhaustPipe = 10;
  Ref<WeaponPart> tankTowerCheckPart;  // to spare it is an achievement
  DestroyedUnitExplosion destroyEffect;
  Stage stage = Stage::Start;
  FIELDS(EnemyBossTank2, GroundWeaponGeneric, partForChangeStage, gatling, trackParts, exhaustPipePart,
         timeToResetExhaustPipe, tankTowerCheckPart, destroyEffect, stage)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnArrivedToDestination() override { StartMovingToRandomPoint(); }
  void StartWeaponMoving(float /*movePosition*/, float /*speedMultiplier*/) override { StartMovingToRandomPoint(); }
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;

 private:
  void WatchParts();
  void StartMovingToRandomPoint();
  void TryEnableGatling();
  void EnableRam();
  void SetModulesEnabled(bool on);
  void EndShutDown();

  void OnStagePartDestroyed(Ref<WeaponPart>) { TryEnableGatling(); }
  void OnTrackPartDestroyed(Ref<WeaponPart>);
  void OnWeaponDestroyed(UniversalWeaponBase&);
  void OnExhaustPipeDestroyed(Ref<WeaponPart>);

  RoutineHandle shutDown;
};

}  // namespace Logic::Weapon
