/*
 * Holds the settings, the state and the overridable steps of a melee unit that leaps, walks and
 * strikes. Collision callbacks and clip events come in through the public methods and meet in the
 * state field, which decides both whether he walks and what a blow hits. Subclasses may replace
 * the walking, the landing and the reaction to defences, while the cycle of attack and recharge
 * stays private to this class.
 */
#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/characters/ICanJumpCharacter.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/modules/spawners/IAdditionalUnit.h"
#include "game/level/props/ICollisionDetector.h"

class ChildToParentCollision;
namespace Logic::Part {
class GroundDefencePart;
}
namespace Logic::Shield {
class EnergeticTowerShield;
}

// A skeleton who leaps off whatever brought him, walks to the tower and hacks at it, and at the defences on his way.
// It stands on the object of its stickman: his clips move him, and tell it of his leap and his blows.
class EnemySkeleton : public Logic::Weapon::SimpleWeaponGeneric,
                      public ICollisionDetector,
                      public IAdditionalUnit,
                      public ICanJumpCharacter,
                      public IAnubisRetributionProtection {
 public:
  // Moving is the state in which he is given walking speed. The two attack states hold him in
  // place and tell OnAttackGiveDamage what to strike.
  enum class State { None, Moving, StayNearTower, AttackTower, StayNearGroundDefence, AttackGroundDefence };

  std::vector<Ref<ChildToParentCollision>> childToParentCollision;  // that at his feet is named "DetectPlatform"
  std::string attackAnimationName = "AttackSickle";
  Ref<Collider> weaponCollider;  // on between two blows
  float speedWalking = 1;
  // Only the first and last entries are read, so the list must not be empty; a single entry serves
  // as both ends.
  std::vector<float> rechargeTime{2, 3};  // from, to
  float maxTowerDamage = 200;             // of one blow, whatever it strikes
  float effectiveRadius = 10, maxDamageRadius = 10;
  float damagePetsDistance = 3;
  FIELDS(EnemySkeleton, Logic::Weapon::SimpleWeaponGeneric, childToParentCollision, attackAnimationName, weaponCollider,
         speedWalking, rechargeTime, maxTowerDamage, effectiveRadius, maxDamageRadius, damagePetsDistance)

  bool IsInsideUnit = false;  // says whoever lets him out

  virtual void Jump();
  // Deals the damage of one blow when called, not when the attack clip starts.
  void OnAttackGiveDamage();
  // Must follow each blow, for it alone clears the attack and chooses between walking on and
  // recharging.
  void OnAttackFinished();
  OPERATIONS(Component, Jump, OnAttackGiveDamage, OnAttackFinished)

  void InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SetCatapultUpgrade(int level) override;
  void SpawnWeapon() override;
  void OnSpawnedAsChild(Ref<Transform> parent) override;
  void OnCharacterFrozen() override;
  void OnCharacterUnFrozen() override;
  void CharacterKilled(Logic::Character::CharacterBase&) override { WeaponDestroyed(); }
  void WeaponDestroyed() override;

  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnStayChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildTrigger2D(SceneObject& child, Collider& other) override;

  bool IsJumped() const override { return isJumped; }
  float LastJumpTime() const override { return lastJumpTime; }
  bool IsDefaultParent() const override { return isDefaultParent; }
  // The protection lasts as long as IsInsideUnit is set; this class reads that flag but does not
  // change it.
  bool IsProtectsFtomAnubisRetributionSkill() const override { return IsInsideUnit; }

  void OnLateFrame() override { Moving(); }

 protected:
  virtual void Moving();
  virtual void SetMovingSpeed(float speed);
  virtual void OnDetectGroundDefence(Logic::Part::GroundDefencePart& part);
  // Called on the first touch of a defence, even one he would walk over, so an override has to
  // make that distinction itself if it matters.
  virtual void OnStayGroundDefence(Logic::Part::GroundDefencePart&) {}
  virtual void RunToTower();

  Logic::Character::CharacterBase& Warrior() const;
  Animator& Clips() const;
  bool IsWalking() const { return !isDestroyed && IsWeaponActive() && state == State::Moving; }
  static bool IsWalkedOver(const Logic::Part::GroundDefencePart& part);

  State state = State::None;

 private:
  void ReturnUnderController();
  void Land();
  void StandAndAttack(State attack);
  void StartAttack();
  void StrikeDefence();
  void StrikeTower();
  void StrikePet();
  void StartRecharge();
  Routine Recharge();

  // While it runs, it also keeps new contacts with defences from starting a blow.
  RoutineHandle recharge;
  // It may still name the last defence after he has walked on, so it counts only together with the
  // AttackGroundDefence state.
  Ref<Logic::Part::GroundDefencePart> detectedGroundDefence;
  Ref<Logic::Shield::EnergeticTowerShield> energeticTowerShield;  // while he touches it
  float shootSpeedMultiplier = 1;
  float lastJumpTime = 0;
  // isJumped holds from the leap until he lands. isDefaultParent is false while he hangs under the
  // object that brought him.
  bool isJumped = false, isDefaultParent = true;
};
