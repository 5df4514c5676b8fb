/*
 * Gathers flight, crew, modules and shield into one enemy, each reporting to it through an
 * interface of its own. Their calls change a few private counters and flags, which the frame work
 * and the routines then read. Collisions and hits on the whole are deliberately empty here, so its
 * end comes through a critical part, or through a crew count that runs out.
 */
#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/framework/classic/ClassicEnemy.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"
#include "runtime/time/Tween.h"

class Animator;
class HingeJoint;
namespace Logic::Pathfind {
class FlyOnGridController;
}
namespace Logic::Shield {
class EnemyProtectingShield;
}

namespace Logic::Weapon {

// A pedalled helicopter with a swivel gun and a module, inside a shield. The shield takes a few hits and comes back,
// until its generator is shot away.
class EnemyHelicopterShield : public WeaponGeneric,
                              public ClassicEnemy,
                              public IFlyingWeapon,
                              public ICharacterInWeapon,
                              public UniversalWeapon::IUniversalWeaponBase,
                              public Shield::IShieldedEnemyWeapon {
 public:
  // Must hold at least one man, because the first is used without a check.
  std::vector<Ref<Character::CharacterBase>> characters;  // the first is the pilot
  // When this and gunWeapon are both inactive, the crew is counted off and the helicopter ends.
  Ref<SceneObject> spoonWeapon;                           // the working part of its module
  Ref<WeaponPart> gunWeapon;
  Ref<HingeJoint> gun;
  Ref<SceneObject> gunFireEffect;
  Ref<Transform> projectilePositionGun;
  float projectileBulletScaleFactor = 1;
  float gunRateShooting = 2;  // seconds of a swivel; a volley ends each
  // While it is frozen the recharge pauses. Once it is destroyed the shield drops, and the
  // recharge routine ends.
  Ref<WeaponPart> shieldGenerator;
  Ref<Shield::EnemyProtectingShield> weaponShield;
  // Hits that bring the shield down. It divides the count in ShowCharges, so keep it above zero.
  int maxHitCount = 2;
  // In seconds: the first wait returns a single charge to a standing shield, the second returns
  // them all to one that has dropped.
  float hitRechargeTime = 1, fullRechargeTime = 3;
  // Frozen pedals stop the flight. A lost steer only changes the pilot's animation.
  Ref<WeaponPart> steer, pedals;
  Ref<Animator> rotorAnim;
  Vector2 unitSize{3, 3};  // in cells
  float flyingSpeed = 12;
  FIELDS(EnemyHelicopterShield, WeaponGeneric, characters, spoonWeapon, gunWeapon, gun, gunFireEffect,
         projectilePositionGun, projectileBulletScaleFactor, gunRateShooting, shieldGenerator, weaponShield,
         maxHitCount, hitRechargeTime, fullRechargeTime, steer, pedals, rotorAnim, unitSize, flyingSpeed)

  // Its life
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SetCatapultName(const std::string& name) override;
  void SetCatapultUpgrade(int level) override;
  void SetWeaponCooldown(float /*min*/, float /*max*/) override {}
  void SpawnWeapon() override;
  // Frees the gun alone. The modules are started by CheckEntry.
  void StartWeaponAI() override { isGunCanRotation = true; }
  void WeaponDestroyed() override;
  void GameEnded(bool isWin);
  void GameContinued() { isGameEnded = false; }

  // Its parts and crew
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnMovingPartFrozen() override;
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return characters; }
  // Shares its counter with the loss of both weapons, so the two causes add up.
  void CharacterKilled(Character::CharacterBase&) override { CountOffOne(); }
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;

  // Its flight
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void DestinationAchieved() override {}
  void CollisionWithGround() override {}
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) override {}
  void CollisionWithTower(Ref<Towers::TowerPart>) override {}
  void FrozenAllPart() override {}
  // Damage to the whole is ignored; what counts is reported by PartDestroyed and CharacterKilled.
  void WeaponHit(float /*hitForce*/) override {}

  // Its modules and its shield
  Ref<WeaponGeneric> GetWeaponGeneric() override;
  // A negative horizontal scale in the world means that it faces the other way.
  bool IsMirrored() const override { return transform.WorldScale().x < 0; }
  bool IsGameEnded() const override { return isGameEnded; }
  bool IsBaseWeaponDestroyed() const override { return isDestroyed; }
  // Can fall below zero: with a limit of 2, one plain hit and then a maximum hit make a count of
  // 3, which leaves -1.
  int ChargesLeft() const override { return maxHitCount - currentHitCount; }
  void ShieldDefenceActivated() override { SetInvulnerable(true); }
  void ShieldDefenceDeactivated() override { SetInvulnerable(false); }
  void ShieldDefenceHitted(bool maxHit) override;

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 protected:
  WeaponGeneric& Unit() override { return *this; }
  ExtraValuesCollection* InternalDamageMultipliers() override;

 private:
  void CountOffOne();
  void CheckEntry();
  void SwivelGun();
  bool IsGunHeld() const;
  Routine Volley();
  void FireBullet();
  void SetInvulnerable(bool invulnerable);
  void ShowCharges();
  void RaiseShield();
  void DropShield();
  Routine RechargeShield();
  void RegainCharges();

  // Filled in OnCreated, inactive modules included, so it is ready before InitializeWeapon and the
  // setters walk through it.
  std::vector<Ref<UniversalWeapon::UniversalWeaponBase>> listOfWeapons;
  Ref<Pathfind::FlyOnGridController> flyOnGridController;
  Vector3 initialPosition;
  // Held so that OnDisabled can kill a turn under way.
  Tween swivel;
  // Held so that a new start can stop the old routine first.
  RoutineHandle shieldRecharge;
  // The hit count is of charges spent, so 0 means a full shield.
  int currentWeaponCharacters = 0, currentHitCount = 0;
  // Serves both recharge waits, and goes back to zero after each recharge and each hit on a
  // standing shield.
  float rechargeTimer = 0;
  // The first is down during a swivel. The second is up for a whole volley, pauses included. The
  // third halts the frame work until the level continues.
  bool isGunCanRotation = false, isGunShooting = false, isGameEnded = false;
  bool isInside = false;  // far enough in view to fight
};

}  // namespace Logic::Weapon
