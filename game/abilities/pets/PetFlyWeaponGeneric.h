#pragma once
#include "game/abilities/pets/PetWeaponGeneric.h"

class ParticleSystem;
enum class ProjectileType : int;
namespace Logic::Pathfind {
class PetsFlyOnGridController;
}

// A pet on wings. It roams the sky before the tower while it recharges, and hovers to act. Frozen, it falls and
// shatters.
class PetFlyWeaponGeneric : public PetWeaponGeneric {
 public:
  Vector2 unitSize{1, 1};  // in cells of the grid
  float flyingSpeed = 12;
  int maxDistanceToNextPointInPoints = 3;
  Ref<ParticleSystem> flyParticles;
  FIELDS(PetFlyWeaponGeneric, PetWeaponGeneric, unitSize, flyingSpeed, maxDistanceToNextPointInPoints, flyParticles)

  void InitializeWeapon(PetWeaponController& holder) override;
  void SpawnPet(Vector2 position) override;
  void OnPetDestroyed() override;
  void OnPetDetectGround() override { Shatter(); }
  void OnPetDetectProjectile() override { Shatter(); }
  void OnPetDetectTowerPart() override { Shatter(); }
  void StartFlying();
  void StopFlying();

 protected:
  void OnPetFrozen(float duration) override;
  void GameEnded(bool isWin) override;
  void StartIgnoreSlowmo(float scaler) override { SetPace(scaler); }
  void StopIgnoreSlowmo(float) override { SetPace(1); }

  void PauseFlight();
  void ResumeFlight();
  Routine WaitForFight();  // to go on, after a continue
  Routine WaitUntilItCanShoot();
  Routine AcquireTarget();
  ProjectileType OwnProjectileType(const std::string& complaint) const;
  static void ClaimEffect(const SceneObject& effect);  // for the player's side

  Ref<Logic::Pathfind::PetsFlyOnGridController> flyOnGridController;

 private:
  void Shatter();
  void SetPace(float scaler);

  bool hasFallen = false;  // it does not fly again in this life
};
