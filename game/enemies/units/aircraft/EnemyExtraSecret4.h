#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/flying/FlyBase.h"
#include "runtime/time/Tween.h"

class Animator;
namespace Logic::Additional {
class PhysicsPath;
}

namespace Logic::Weapon {

// A flying target that carries gold across the screen, once, along a curve. Any frost shatters it.
class EnemyExtraSecret4 : public Fly::FlyBase, public ICharacterInWeapon {
 public:
  Ref<SceneObject> pathesOrder;  // the template of its curve, unless the level gives one
  Ref<Animator> rotorAnim;       // may be missing
  bool isLookAt = true;          // it faces along its curve
  bool isFlip = true;            // it is mirrored on a curve that does not lead to the left
  std::vector<Ref<Character::CharacterBase>> characters;
  Ref<SceneObject> movingPathObject;  // follows the curve, and carries it
  Ref<Transform> goldFallPoint;
  Ref<SceneObject> fallGold;
  PlaySoundSettings flyingSound{"EnemyHelicopter_Fly"};
  FIELDS(EnemyExtraSecret4, Fly::FlyBase, pathesOrder, rotorAnim, isLookAt, isFlip, characters, movingPathObject,
         goldFallPoint, fallGold, flyingSound)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return characters; }
  void CharacterKilled(Character::CharacterBase& character) override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;
  void OnBubbleStateChanged(bool state) override;
  void WeaponDestroyed() override;

  // Its parts break one by one, as those on an island do.
  void CollisionWithGround() override {}
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) override {}
  void CollisionWithTower(Ref<Towers::TowerPart>) override {}
  void FrozenAllPart() override {}
  void WeaponHit(float /*hitForce*/) override {}

  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override { Halt(); }

 private:
  void LayCurve();
  void StartFlight();
  void FollowCurve();
  void Leave();
  void FallGold();
  void Shatter();
  void Halt();

  Ref<Additional::PhysicsPath> actualMovingPath;
  Tween movingTween;
  bool isShow = false, isGoldFall = false;
  bool isShattered = false;
};

}  // namespace Logic::Weapon
