/*
 * Holds the state of a pet and the hooks by which particular pets differ from the common one.
 * Public calls change its health and status, while protected virtuals cover recharging, thawing,
 * searching and slow motion, several with empty defaults. InitializeWeapon must come first, since
 * it sets the controller that the maximum health depends on. Overrides of OnEnabled and OnDisabled
 * have to call the base, or the end of the game and slow motion go unnoticed.
 */
#pragma once
#include <set>

#include "game/abilities/boosters/IAlive.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/damage/IHasCooldownMultipliers.h"
#include "game/core/sound/SoundName.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/level/props/ICollisionDetector.h"
#include "runtime/object/SceneObject.h"

enum class ContactSource : int;
class Animator;
class IInitializator;
class PetContactsDetector;
class PetPart;
class PetWeaponController;
enum class WeaponPartMaterial : int;
namespace Logic::Projectile {
class BaseProjectile;
}

// A pet that fights beside the tower: its health, what burns or freezes it, its cadence and its search for a target.
//   InitializeWeapon once, then for each life SpawnPet … OnPetDestroyed.
class PetWeaponGeneric : public Component,
                         public IDamageSource,
                         public ICollisionDetector,
                         public IHasCooldownMultipliers,
                         public IAlive {
 public:
  float maxHealth = 200;                  // before its upgrade
  // In seconds, before level and booster factors. Both entries are needed, as the recharge reads
  // them with at(), which throws when one is absent.
  std::vector<float> rechargeTime{1, 2};  // from, to
  std::vector<Ref<PetPart>> petParts;     // the first is its body
  std::vector<Ref<Animator>> animators;   // those that keep their pace in slow motion
  SoundName movingSound;
  float movingSoundVolume = 1;
  FIELDS(PetWeaponGeneric, Component, maxHealth, rechargeTime, petParts, animators, movingSound, movingSoundVolume)

  Event<Ref<PetWeaponGeneric>> BaseKilled;
  // Fire, acid and the black hole are ignored while their own flag is set; a second freeze
  // restarts the thaw instead.
  bool IsDestroyed = false, IsFrozen = false, IsOnFire = false, IsUnderAcid = false, IsUnderBlackHoleEffect = false;
  int SortingOrderLayer = 0;
  WeaponPartMaterial PartMaterial{};
  // Set at each death and kept through the next life.
  Vector3 LastDeathPosition;
  Ref<PetContactsDetector> ContactsDetector;

  // Its life
  virtual void InitializeWeapon(PetWeaponController& holder);
  virtual void SpawnPet(Vector2 position);
  virtual void OnPetDestroyed();
  virtual void CheckStuckedProjectiles();
  virtual bool IsWalking() const { return false; }
  // Measured where the destroyed pieces are at the moment of the call, so the result changes as
  // they move.
  Rect DeathArea() const;

  // Health
  float Health() const { return health; }
  // Worked out at each call from the selected pet and the upgrade, not stored at the spawn.
  float GetMaxHealth() const;
  void TakeDamage(float damage);
  bool IsKilled() const override { return IsDestroyed; }
  // Takes a share from 0 to 1, so 0.25 restores a quarter of the maximum. Values outside are
  // clamped.
  void Heal(float percentage) override;
  // Only asks; the hit has to be recorded with OnProjectileHit.
  bool HasProjectileAlreadyHit(Logic::Projectile::BaseProjectile& relatedProjectile, ContactSource source) const;
  void OnProjectileHit(Logic::Projectile::BaseProjectile& relatedProjectile, ContactSource source);

  // Status effects; damage is per second.
  virtual void SetOnFire(float duration, float damage);
  void SetUnderAcid(float duration, float damage);
  void SetBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition);
  // The base version uses the duration alone.
  virtual void SetFrozen(float duration, bool isPenetrating, bool isDivideHealth, bool isSetFrozenMask);
  void DisableWeaponEffects();

  // Told by its parts
  virtual void OnPetDetectGround() {}
  virtual void OnPetDetectProjectile() {}
  virtual void OnPetDetectTowerPart() {}
  void OnStayChildCollision2D(SceneObject& child, const Contact& contact) override;

  // For boosters
  ExtraValuesCollection* CooldownMultipliers() override { return &cooldownMultipliers; }
  virtual Ref<Transform> EffectsParent() const { return transform; }
  // Given by reference so that steps can be added. SpawnPet does not clear them, unlike the
  // cooldown multipliers.
  virtual std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() { return projectileInitializators; }

  static float GetIgnoreSlowmoScaler();
  int InstanceId() const { return object.Id(); }

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual void StartWeaponRecharge();
  // The base does not start the next recharge, so an override that wants to keep shooting has to
  // call StartWeaponRecharge again.
  virtual void OnWeaponRecharged() {}
  virtual void OnPetFrozen(float duration);
  // An override must still lower IsFrozen, or the recharge waits in WaitForThaw without end.
  virtual void OnPetUnfrozen() { IsFrozen = false; }
  virtual bool CanShoot() const;
  virtual Routine SearchTarget();
  // A target that has been switched off counts as lost.
  virtual bool IsTargetFound() const { return target && target->IsActive(); }
  virtual void GameEnded(bool /*isWin*/) { isGameEnded = true; }
  virtual void StartIgnoreSlowmo(float /*scaler*/) {}
  virtual void StopIgnoreSlowmo(float /*scaler*/) {}

  Routine WaitAtOwnPace(float seconds);
  Routine WaitForThaw();
  void InitProjectile(SceneObject& projectile);
  void StartMovingSound();
  void StopMovingSound();

  Ref<PetWeaponController> controller;
  Ref<SceneObject> target;
  bool isGameEnded = false;
  RoutineHandle rechargeRoutine;

 private:
  struct RememberedHit {
    double until = 0;  // in real time
    std::set<ContactSource> sources;
  };

  Routine Recharge();
  Routine ThawAfter(float duration);
  Routine SoundAtFullSpeed();
  void DisableFire();
  void DisableAcid();
  void OnSlowMotionStarted();
  void OnSlowMotionEnded();

  // Can drop below zero at the last hit, which is why Heal counts a destroyed pet from 0.
  float health = 0;
  float ignoreSlowmoScaler = 1;  // of the last slow motion
  ExtraValuesCollection cooldownMultipliers;
  std::vector<std::shared_ptr<IInitializator>> projectileInitializators;
  // By the id of the projectile's object.
  std::map<int, RememberedHit> hittedProjectiles;
  Ref<SceneObject> fireEffect, acidEffect;
  RoutineHandle fireEffectRoutine, acidEffectRoutine, blackHoleEffectRoutine, frozenRoutine, soundActivator;
  std::optional<Vector3> initialPosition;
};
