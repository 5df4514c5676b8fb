/*
 * Declares a cannon variant that collects shots instead of firing its own, and makes a mortar load
 * of them. ICollisionDetector brings in the contacts, the cannon base the aiming and recharging. A
 * cycle goes through State in order and returns to None with OnProjectilePutInMortar, which the
 * class does not call itself.
 */
#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/level/props/ICollisionDetector.h"

class ParticleSystem;
class SpriteRenderer;
namespace Logic::Additional {
class VacuumZone;
}

namespace Logic::Weapon::UniversalWeapon {

// Swallows the player's shots, and presses them into a lump that its operator carries to a mortar.
class UniversalWeaponVacuumCleaner : public UniversalWeaponCannon, public ICollisionDetector {
 public:
  // None covers aiming as well as recharging. Vacuuming outlasts a freeze that has stopped the
  // suction.
  INNER_ENUM(State, None = 0, Vacuuming = 1, GeneratingProjectile = 2, LoadingProjectileToMortar = 3)

  Ref<Additional::VacuumZone> vacuumZone;
  Ref<SceneObject> vacuumCleanerInput;  // with a collider and its relay
  Ref<SpriteRenderer> visualCreatedRubbish;
  // Needs at least two entries, as both are read with at(), which throws on a shorter list.
  std::vector<Ref<Transform>> rubbishProjectilePositions;  // from where the lump slides, and to where
  std::vector<Ref<ParticleSystem>> vacuumParticles;
  Ref<ParticleSystem> compressionParticles;
  Ref<Collider> fullVacuumCleanerCollider, partialVacuumCleanerCollider;  // the latter leaves the intake open
  // The first must be above zero, since StartPressing divides by it; the launcher's turn takes
  // four fifths of it.
  float delayBeforeRubbishProjectileMoving = 2, durationRubbishProjectileMoving = 3;
  int maxAmountCollectedProjectiles = 5;
  FIELDS(UniversalWeaponVacuumCleaner, UniversalWeaponCannon, vacuumZone, vacuumCleanerInput, visualCreatedRubbish,
         rubbishProjectilePositions, vacuumParticles, compressionParticles, fullVacuumCleanerCollider,
         partialVacuumCleanerCollider, delayBeforeRubbishProjectileMoving, durationRubbishProjectileMoving,
         maxAmountCollectedProjectiles)

  void ActivateVacuumCleaner();
  void DeactivateVacuumCleaner();
  void OnProjectilePutInMortar();
  State VacuumState() const { return vacuumState; }

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  // Left empty, as the lump is a scene object and not a loaded projectile.
  void FreeLoadedWeapon() override {}
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnDetectChildCollision2D(SceneObject& child, const Contact& collision) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& collider) override;
  void OnFrame() override;

 private:
  bool MayWork() const;
  void SetSuction(bool on);
  void SetParticleStateEmission(bool state) const;
  void OnDetectProjectile(ProjectileRef projectile);
  void StartPressing();
  void SetCompressionWorking(bool state) const;
  Routine DelayToMovingRubbishProjectile();
  void StartMovingRubishProjectile();
  Routine OnCharacterTakeProjectileFromLauncher();

  int amountCollectedProjectiles = 0;
  // True while suction runs; it lets contacts in and holds back the aiming.
  bool isActive = false;
  Ref<Animator> launcherAnimator;
  Tween rubbishProjectileMovingTween, launcherRotatingTween, rubbishProjectileRotatingTween;
  // Kept so that a thaw can tell whether a press is under way.
  RoutineHandle pressing;
  State vacuumState = State::None;
};

}  // namespace Logic::Weapon::UniversalWeapon
