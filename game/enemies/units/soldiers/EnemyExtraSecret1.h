#pragma once
#include "game/characters/ICrewRules.h"
#include "game/enemies/framework/crew/EnemyCharacter.h"
#include "game/level/props/ICollisionDetector.h"

class ChildToParentCollision;
class FixedJoint;

namespace Logic::Weapon {

// A runner with a bag of gold, who leaps off his island and makes for the right edge. Only whoever stops him is paid.
// His clips move him.
class EnemyExtraSecret1 : public EnemyCharacter, public ICollisionDetector, public ICrewRules {
 public:
  enum class State { Run, Jump };

  Ref<Transform> goldFallPoint;  // of the amount that is shown
  Ref<SceneObject> island;
  Ref<SceneObject> parent;       // where this stands when it appears decides which way he starts
  float offsetCentreCamera = 4;  // up to this x, to the right
  std::vector<Ref<ChildToParentCollision>> childToParentCollision;
  Ref<SceneObject> fallGold;
  Ref<FixedJoint> goldFixer;
  FIELDS(EnemyExtraSecret1, EnemyCharacter, goldFallPoint, island, parent, offsetCentreCamera, childToParentCollision,
         fallGold, goldFixer)

  bool IsJumped() const { return state == State::Jump; }
  bool ForbidsForcedAnimStart() const override { return IsJumped(); }
  bool ForbidsForcedAnimStop() const override { return IsJumped(); }

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;
  void OnBubbleStateChanged(bool isReleased) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void WeaponDestroyed() override;

  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildTrigger2D(SceneObject& child, Collider& other) override;

  void OnFrame() override;

 private:
  Character::CharacterBase& Runner() const;
  void StartOver();
  void SetAnimation(const std::string& name);
  void Face(bool right);
  void FallFrozen();
  void DropGold();

  State state = State::Run;
  bool isFallOnGround = false, isWeaponShow = false, isGoldFall = false;
  bool wasFrozen = false;  // in this life
};

}  // namespace Logic::Weapon
