#pragma once
#include "game/abilities/boosters/IAlive.h"
#include "game/combat/damage/IHasProjectileInitializators.h"
#include "game/core/GameSide.h"
#include "game/core/sound/SoundName.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

ENUM_AHEAD(ProjectileType)
class Animator;

namespace Logic::Towers {

class ITowerWeaponController;
class Tower;
class TowerPart;
class TowerWeaponPart;

// A weapon with its crew, mounted on the player's tower: its health, its end and its repair. The shooting is its
// controller's business.
class TowerWeapon : public Component, public IAlive, public IHasProjectileInitializators {
 public:
  struct RapairedEventArgs {
    Ref<TowerWeapon> weapon;
    std::vector<Ref<TowerPart>> parts;  // the blocks that came back with it
  };

  Ref<Transform> centerPosition;
  ProjectileType projectileType{};                // a stone
  std::vector<Ref<TowerWeaponPart>> parts;        // all below it, unless content names them
  std::vector<Ref<TowerWeaponPart>> shieldParts;  // take every hit until one of them has fallen
  float maxWeaponHP = 100;
  SoundName deathSoundName = "PlayerDeath";
  FIELDS(TowerWeapon, Component, centerPosition, projectileType, parts, shieldParts, maxWeaponHP, deathSoundName)

  Event<RapairedEventArgs> Repaired;
  Event<Ref<TowerWeapon>> Killed;

  virtual void InitWeapon(Tower& tower, int index);
  virtual void GameEnded(bool isWin);

  // The crew's motions between two shots
  void StartWeaponShooting();
  void CharacterReady();
  void WeaponShooted();
  void WeaponLoaded();
  OPERATIONS(Component, CharacterReady, WeaponLoaded)

  virtual void InitProjectile(SceneObject& projectile);
  void InitProjectile(Component& projectile) { InitProjectile(projectile.object); }
  std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() override { return projectileInitializators; }

  // Damage
  virtual void WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source);
  void OnPartDestroyed(TowerWeaponPart& part);
  void TowerDestroyed();  // the block that carries it has fallen
  virtual void WeaponDestroyed();
  void SetUnderAcid(float duration, float damage);
  void SetUnderFire(float duration, float damage);
  void DisableAcid() { Cure(acid); }
  void DisableFire() { Cure(fire); }

  void Repair(float healthPercentage, float towerHealthPercentage);  // 0 to 100
  void Heal(float percentage) override { Repair(Clamp01(percentage) * 100, 100); }

  Ref<Transform> CenterPosition() const { return centerPosition; }
  bool IsKilled() const override { return isKilled; }
  float CurrentHealth() const { return weaponHP; }
  bool UnderAcid() const { return acid.isOn; }
  bool UnderFire() const { return fire.isOn; }
  bool IsAnyPartsFrozen() const;
  bool IsAnyShieldPartDestroyed() const;  // also when it has none
  bool IsShieldPartExists() const { return !shieldParts.empty(); }
  bool IsHitInShieldPart(const TowerWeaponPart& hitPart) const;

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override;

  ::GameSide GameSide = ::GameSide::Player1;
  bool IsActive = false;  // it may shoot
  bool ItWasKilled = false;
  Ref<Tower> parentTower;
  Ref<TowerPart> ParentTowerPart;  // the block that carries its mount
  Ref<ITowerWeaponController> towerWeaponController;

 protected:
  void TakePost(Tower& tower);
  void BreakApart();
  virtual void ShowHealth() {}  // on a lamp, if it has one

  float weaponHP = 0;
  bool isKilled = false;

 private:
  struct Ailment {
    bool isOn = false;
    Ref<SceneObject> effect;
    RoutineHandle damage;
  };

  bool AnimatorHas(std::string_view parameter) const;
  void StopAnimatorSoon(const char* parameter);
  void PassDeck(const SceneObject& projectile) const;
  void ActivateRagdoll();
  void FireKilldEvent();
  void Cure(Ailment& ailment);
  void Catch(Ailment& ailment, Ref<SceneObject> effect, float duration, float damage);
  std::vector<Ref<TowerPart>> FallenSupports() const;
  void RepairParts(float healthPercentage, bool forced);

  Ref<Animator> animatorController;
  Ref<Transform> initialParent;
  int slotIndex = 0;
  bool autoShoot = false;
  Tween delayTween;
  RoutineHandle disabler, autoShooter;
  Ailment acid, fire;
  std::vector<std::shared_ptr<IInitializator>> projectileInitializators;
};

}  // namespace Logic::Towers
