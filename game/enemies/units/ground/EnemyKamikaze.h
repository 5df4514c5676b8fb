#pragma once
#include <optional>

#include "game/characters/ICanJumpCharacter.h"
#include "game/characters/ICrewRules.h"
#include "game/enemies/modules/spawners/IAdditionalUnit.h"
#include "game/enemies/units/catapults/EnemyGiant.h"

enum class CharacterAnimType : int;
namespace Logic::Additional {
class Explosive;
}

// A runner with a charge on his back. He leaps off whatever carries him and blows up at the tower; stopped on his way,
// he does so with a third of the force. It stands on the object of its stickman, whose clips move him.
class EnemyKamikaze : public Logic::Weapon::Catapult::EnemyGiant,
                      public IAdditionalUnit,
                      public ICanJumpCharacter,
                      public ICrewRules {
 public:
  std::vector<Ref<ChildToParentCollision>> childToParentCollision;  // "DetectTower" and "DetectPlatform"
  Ref<Logic::Additional::Explosive> explosive;
  float MaxDamage = 20;  // to a defence that he runs into
  FIELDS(EnemyKamikaze, Logic::Weapon::Catapult::EnemyGiant, childToParentCollision, explosive, MaxDamage)

  void Jump();
  void Fall() { JumpWithClip(1); }
  OPERATIONS(Component, Jump, Fall)
  void RunToTower();
  void GameEnded(bool isWin);
  void GameContinued() { isGameEnded = false; }

  void InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnSpawnedAsChild(Ref<Transform> parent) override;
  void Moving() override;
  void OnCharacterFrozen() override;
  void OnCharacterUnFrozen() override {}
  void CharacterKilled(Logic::Character::CharacterBase&) override { WeaponDestroyed(); }
  void WeaponDestroyed() override;

  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnStayChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildTrigger2D(SceneObject& child, Collider& other) override;

  bool IsJumped() const override { return isJumped; }
  float LastJumpTime() const override { return lastJumpTime; }
  bool IsDefaultParent() const override { return isDefaultParent; }
  bool ForbidsForcedAnimStop() const override { return isJumped; }

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  ExtraValuesCollection* InternalDamageMultipliers() override { return &damageMultipliers; }

 private:
  Logic::Character::CharacterBase& Runner() const;
  void ReturnUnderController();
  void JumpWithClip(int number);
  void LeavePlatform();
  void Land();
  void ForgetForcedAnimation(Logic::Character::CharacterBase&) { forcedAnimationType.reset(); }
  void RunInto(const SceneObject& met);
  void BlastDefence(const SceneObject& met);
  void Explode(bool isTowerTouched);

  std::optional<CharacterAnimType> forcedAnimationType;  // that a fall has cut short
  std::string forcedAnimationName;
  float lastJumpTime = 0;
  bool isDefaultParent = true, isJumped = false, isFirstJump = true;
  bool isAlreadyStayInPlatform = false;  // before his first jump
  bool isGameEnded = false;
};
