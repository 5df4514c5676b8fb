#pragma once
#include "game/abilities/shields/ShieldPasses.h"
#include "game/combat/dot/IDotCompatible.h"
#include "game/combat/projectile/CustomTagsContainer.h"
#include "game/core/GameSide.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/values/RangedVector2.h"
#include "runtime/object/SceneObject.h"

ENUM_AHEAD(ProjectileType)
ENUM_AHEAD(ShieldType)
class Electriciable;
class ParticleEmitControl;
class ShieldData;
class WeaponController;
namespace Logic::Global {
class LevelShieldControll;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Shield {

// Stands before a unit and answers the shots and the debris that touch it. What becomes of a shot is the shot's own
// business, by the shield's type. A kind says how the shield comes and goes, and how it shows a hit.
//   InitShield once, then Activate and Deactivate as often as needed, until WeaponDestroyed.
class ShieldBase : public Component, public IElectriciableProvider {
 public:
  // A projectile that carries a tag of this sort meets shields even while it is held.
  struct ReactWithShieldEvenIfProjectileIsStuck : Projectile::ITag {};

  float maxHP = 100;
  std::vector<ProjectileType> canPenetrateProjectile;
  SoundName shieldReflectSound{"ReflectorShieldHit"};
  SoundName shieldHitSound{"DestroyerShieldHit"};
  std::vector<Ref<ParticleEmitControl>> emitControlDestroyByEmp;
  ShieldType shieldType{};
  bool shieldCallEvent = true;  // the game hears that it is up or down
  bool allowShieldIgnoring = true;
  PlaySoundSettings hitSound;  // in place of that of its type
  FIELDS(ShieldBase, Component, maxHP, canPenetrateProjectile, shieldReflectSound, shieldHitSound,
         emitControlDestroyByEmp, shieldType, shieldCallEvent, allowShieldIgnoring, hitSound)

  Event<Ref<ShieldBase>, bool> AllowShieldIgnoringChanged;

  GameSide gameSide = GameSide::None;
  float currentHP = 0;
  Ref<Logic::Weapon::WeaponGeneric> protectingWeapon;
  Ref<Global::LevelShieldControll> shieldControll;  // only the player's have one

  // Its life. A kind that overrides the first keeps the others by "using ShieldBase::InitShield;".
  virtual void InitShield(WeaponController& weapon);
  void InitShield(WeaponController& weapon, int shieldIndex, int shieldUpgrade);
  void InitShield(WeaponController& weapon, int shieldIndex, int shieldUpgrade, Ref<ShieldData> shieldData);
  virtual void InitShieldForShop(int shieldIndex, int shieldUpgrade, Ref<ShieldData> shieldData);
  virtual void Activate(bool isPreview) = 0;
  virtual void ActivateForShop() = 0;
  virtual void Deactivate() = 0;
  virtual void WeaponDestroyed() { object.SetActive(false); }

  // What meets it
  virtual void ProjectileReact(SceneObject& collision);
  virtual void ProjectileInteraction(Projectile::BaseProjectile& projectile);
  virtual void CatapultPartReact(SceneObject& collision);
  virtual void ShieldHit(float damage) { currentHP -= damage; }
  virtual void ShieldReact() = 0;  // shows that it was hit
  virtual void OnEMPWaveReact();
  void SetBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition);
  IElectriciable& Implementation() override;

  virtual RangedVector2 ReflectedVelocityScaler() const { return {RangedFloat(1), RangedFloat(1)}; }
  bool IsProjectileCanPenetrateShield(ProjectileType projectileType) const {
    return std::ranges::count(canPenetrateProjectile, projectileType) > 0;
  }
  bool AllowShieldIgnoring() const { return allowShieldIgnoring; }
  void SetAllowShieldIgnoring(bool allowed);
  float GetHP() const { return currentHP; }
  GameSide GetGameSide() const { return gameSide; }
  void SetGameSide(GameSide side) { gameSide = side; }
  void SetShieldLevelControl(Ref<Global::LevelShieldControll> control) { shieldControll = control; }

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
  void OnDestroyed() override;

 protected:
  virtual bool PlaysSharedHitSound() const { return true; }
  // The two kinds of effect that a removed shot leaves.
  virtual bool HasGeneratorEffects() const { return false; }
  void RaiseEnabled();
  void RaiseDisabled();

  bool spawnedForShop = false;
  int shieldIndex = 0;  // in tank mode, its uid
  int shieldUpgrade = 0;
  Ref<ShieldData> shieldData;  // only in tank mode and in the shop
  ShieldPasses passes;

 private:
  bool StandsAside() const;
  void TakeHitOf(SceneObject& shot);
  bool LetsThrough(Projectile::BaseProjectile& projectile);
  void ShowHit(Projectile::BaseProjectile& projectile);
  void ShowDestruction(Vector2 place, Vector2 velocity);
  void DebrisReact(SceneObject& debris);
  void PlayHitSound();

  std::shared_ptr<Electriciable> electriciable;
};

}  // namespace Logic::Shield
