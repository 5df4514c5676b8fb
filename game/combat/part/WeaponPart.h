#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/damage/IFreezable.h"
#include "game/combat/damage/IHasHealth.h"
#include "game/combat/dot/IDotCompatible.h"
#include "game/combat/part/IUniversalPart.h"
#include "game/combat/part/WeaponPartDamageValidation.h"
#include "game/combat/part/WeaponPartMaterial.h"
#include "game/combat/part/skin/IPart.h"
#include "game/combat/part/skin/IWeaponPartHealthScalerProvider.h"
#include "game/combat/part/skin/IWeaponPartSpriteProvider.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/data/records/SpriteSheet.h"
#include "runtime/object/SceneObject.h"

enum class GameSide : int;
class Animator;
class Electriciable;
class FrozenPart;
class PartFrozenDependency;
class WeaponDebris;
enum class BodyKind : int;
namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

// A piece of a unit that can be shot to bits: its health, what becomes of a hit, and what burns, eats or freezes it.
// When a critical one breaks, its unit is lost. A kind says which side it fights for and what breaking means for its
// unit.
//   InitPart once, then for each life ResetPart … PartDestroyed.
class WeaponPart : public Component,
                   public IHasHealth,
                   public IUniversalPart,
                   public IFreezablePart,
                   public IElectriciableProvider,
                   public Logic::Part::IHasSpriteProvider,
                   public Logic::Part::IHasHealthScalerProvider,
                   public Logic::Part::ITankModeWeaponPart {
 public:
  static constexpr int maxHitSoundCalled = 2, maxDestroySoundCalled = 1;

  int spriteIndexInAtlas = SpriteSheet::OwnSprite;  // -1: no upgrade changes its look, nor an enemy's its health
  Ref<WeaponDebris> destroyedPart;                  // what it leaves when it breaks
  float componentHealth = 100;                      // before its unit's upgrade
  bool isCriticalPart = false;
  WeaponPartMaterial partMaterial = WeaponPartMaterial::Wood;
  bool isPartFrozenAnimator = false;      // frost stops its animator
  bool isPartCanStopMovingEnemy = false;  // frost holds it, and its unit with it
  bool isPartCanFreezRotating = false;    // frost keeps it from turning
  bool isPartCanFrozen = true;
  bool isPartRotating = false;
  bool isIgnoreTowerShield = false;
  bool canReenableJoint = true;
  float fireDamageMultiplier = 1;
  bool isAlwaysKinematic = false;
  bool isInvulnerability = false;
  bool useConnectedAnchorAsLocalPosition = false;  // its place is kept as seen from the body that it is jointed to
  bool restoreParentWhenRepaired = true;
  std::vector<Ref<Logic::Character::CharacterBase>> charactersStandingOn;  // they fall with it
  std::vector<Ref<WeaponPart>> shieldParts;                                // it is safe as long as all of these stand
  FIELDS(WeaponPart, Component, spriteIndexInAtlas, destroyedPart, componentHealth, isCriticalPart, partMaterial,
         isPartFrozenAnimator, isPartCanStopMovingEnemy, isPartCanFreezRotating, isPartCanFrozen, isPartRotating,
         isIgnoreTowerShield, canReenableJoint, fireDamageMultiplier, isAlwaysKinematic, isInvulnerability,
         useConnectedAnchorAsLocalPosition, restoreParentWhenRepaired, charactersStandingOn, shieldParts)

  // For authors: takes the debris of its name that lies in the scene, and hides it where the part is.
  void FillWeaponParts();
  OPERATIONS(Component, FillWeaponParts)

  Event<Ref<WeaponPart>> Initialized, Resetted, Repaired, BrokenBase;

  // What a kind decides
  virtual GameSide GetWeaponSide() const = 0;
  virtual void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) = 0;
  virtual void DebrisReact(SceneObject& debris, float hitForce) = 0;
  virtual void PreviewUpgrade(int /*upgrade*/) {}
  virtual void RevertPreviewUpgrade() {}

  // Its life
  virtual void InitPart(Logic::Weapon::WeaponGeneric& basis);
  virtual void ResetPart(bool resetPosition);
  virtual void PartDestroyed(bool allInactive);  // allInactive: its debris hurts nothing
  void ActivateDestroyedPart(bool allInactive);
  void DeactivateDestroyedPart(bool resetPosition);
  virtual void CheckStuckedProjectiles();
  void ReturnToPoolProjectile();
  void SetAsLauncher() { PartIsLauncher = true; }
  bool IsDestroyed() const override { return isDestroyed; }
  void SetIsDestroyed(bool destroyed) override { isDestroyed = destroyed; }
  bool PartIsLauncher = false;

  // Damage. All of it comes through PartHit; the source may be missing.
  virtual void PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile);
  bool IsAnyShieldPartDestroyed() const;  // also when it has none
  bool IsShieldPartExists() const { return !shieldParts.empty(); }
  Logic::Parts::WeaponPartDamageValidation DamageValidation;
  ExtraValuesCollection TakenDamageScaler;

  // Health
  float GetHealth() const override { return currentComponentHelth; }
  float CurrentComponentHealth() const { return currentComponentHelth; }
  virtual void SetHealth(float value);  // no more than it can have
  virtual void SetCurrentHealth(float health) { currentComponentHelth = health; }
  virtual float GetMaxHealth() const { return componentHealth; }
  virtual float GetMaxHealthWithMultiplier() const;
  void HalfHealth();
  void ScaleHealth(float /*scaler*/) {}
  virtual void RepairPart(bool resetPosition);
  virtual void RepairPart(float addHealthPercentage);
  virtual void RepairPart(int addHealth, bool resetPosition);
  void RepairPartPercent(float percentValue);  // not a broken one
  bool IsRepairing() const { return isRepairing; }

  // Place and physics
  void RestoreInitialTransform();
  void SetJointsState(bool state);
  void ReenableJoints() { SetJointsState(true); }
  void DisableJoints();
  void ResetRigidbody();  // free to fall
  void SetPartStatic();
  Ref<Body> GetRigidbody() const override;
  Ref<SceneObject> GetSceneObject() const override { return object; }
  Ref<SceneObject> GO() const override { return object; }

  // Its unit
  Ref<Logic::Weapon::WeaponGeneric> WeaponBase() const { return weaponBase; }
  virtual bool CheckWeaponDestructionStatus(int& id) const;  // the id of a lost unit's object, or -1
  bool CheckIsBoss() const;
  bool CheckWeaponName(const std::string& name) const;
  virtual int GetWeaponUpgrade() const;

  // Its look and strength at its unit's upgrade
  Ref<::SpriteRenderer> GetSpriteRenderer() const;
  Ref<::SpriteRenderer> SpriteRenderer() const override { return GetSpriteRenderer(); }
  // Shows the sprite, and dresses its debris to match; false when there is none.
  bool Wear(Ref<Sprite> sprite, const std::string& weaponName = "", int weaponLevel = 0);
  std::string PartName() const override { return Logic::Part::ValidatePartName(Name()); }
  int SpriteIndexInAtlas() const override { return spriteIndexInAtlas; }
  Logic::Part::IWeaponPartSpriteProvider& SpriteProvider() const override;
  void SetSpriteProvider(std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider> provider) override;
  Logic::Part::IWeaponPartHealthScalerProvider& HealthScaleProvider() const override;
  void SetHealthScaleProvider(std::shared_ptr<Logic::Part::IWeaponPartHealthScalerProvider> provider) override;

  // Status effects; damage is per second. Fire, acid and a black hole run their first duration out; frost begins anew.
  virtual void SetOnFire(float duration, float damage);
  void SetUnderAcid(float duration, float damage);
  void SetBlackHoleEffect(float duration, float damage, Ref<Transform> blackHole);  // the damage at distance 1
  void StopBlackHoleEffect();
  void DisableBlackHoleEffect();
  virtual void SetFrozen(float duration, bool isPenetrating, bool isDivideHealth, bool isSetFrozenMask);
  virtual void DisableFrozen(float healthOld);  // -1: its health stays
  void Freeze(float duration) override { SetFrozen(duration, false, true, true); }
  void Unfreeze() override {}  // it thaws in its own time
  bool IsFrozen() const override { return isFrozen; }
  void SetIsFrozen(bool frozen) override { isFrozen = frozen; }
  virtual bool IsFrozenOrDestroyed() const { return isFrozen && !isDestroyed; }
  IElectriciable& Implementation() override;
  void DisableWeaponEffects();
  Ref<::FrozenPart> FrozenPart() const { return frozenPartChild; }
  bool isOnFire = false, isUnderAcid = false, isUnderBlackHoleEffect = false;
  bool isFrozenMask = false;               // its frost shows as ice
  bool IsPartDestroyEffectCanPlay = true;  // a piece of it may fly at the player
  Ref<PartFrozenDependency> frozenDependency;

  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  bool IsDamageGateClosed() const;  // its unit has not come into view yet
  // A part that its weapon has no sprite for at this upgrade is left out, as if broken.
  void ScaleOrLeaveOut(bool hasSprite, float healthFactor);
  void FireRepairedEvent();
  void DisableFire();
  void DisableAcid();

  Ref<Logic::Weapon::WeaponGeneric> weaponBase;
  mutable Ref<::SpriteRenderer> spriteRenderer;
  mutable Ref<Body> rigid;
  float currentComponentHelth = 0;
  std::vector<int> collidedProjectiles;
  Ref<Transform> inititialPartParent;
  Vector3 initialPartPosition;
  Quaternion initialPartRotation;

  bool isFrozen = false;
  Ref<SceneObject> fireEffect, acidEffect;
  Ref<::FrozenPart> frozenPartChild;
  RoutineHandle blackHoleEffectRoutine, acidEffectRoutine, fireEffectRoutine, frozenEffectRoutine;
  // As they were before the frost.
  BodyKind rigidBodyType{};
  bool freezRotation = false, animatorState = false;
  Ref<Animator> animator;

 private:
  bool CanBeHurt(bool isPenetrateArmor) const;
  float SideHealthFactor() const;
  std::optional<float> ValidatedDamage(IDamageSource* source, float force);
  void CountKill(IDamageSource* source) const;
  void DropRiders();
  void RepairBy(float addHealth, bool resetPosition);
  Ref<Body> PlacementBody() const;
  bool HasPlayerDefaults() const;

  bool IsUnitBeyondView() const;
  bool IsUnitInvulnerable() const;
  void KeepPaceWithDamage(SceneObject& effect) const;
  Routine ThawAfter(float duration);
  void LockRotation(bool locked);
  void StopElectricity();
  void Stiffen(float duration);
  void Loosen();

  bool isDestroyed = false, isRepairing = false;
  std::shared_ptr<Electriciable> electriciable;
  std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider> spriteProvider;
  std::shared_ptr<Logic::Part::IWeaponPartHealthScalerProvider> healthScaler;
  mutable std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider> defaultReskinner;
  mutable std::shared_ptr<Logic::Part::IWeaponPartHealthScalerProvider> defaultHealthScaler;
};
