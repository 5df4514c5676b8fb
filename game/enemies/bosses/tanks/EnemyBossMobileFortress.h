#pragma once
#include "game/core/math/BoundingBox.h"
#include "game/enemies/bosses/tanks/DestroyedUnitExplosion.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class CircleCollider;
class HingeJoint;

namespace Logic::Weapon {

// A fortress on wheels that swings a saw on an arm. Every few swings it backs to the edge of the view, marks where the
// player's tank stands, rushes there and brings the saw down.
class EnemyBossMobileFortress : public GroundWeaponGeneric {
 public:
  struct DefaultStateSettings {
    int sawPositionChangesCount = 4;  // between two attacks
    RangedFloat sawPositionChangeRate = 5;
    RECORD(sawPositionChangesCount, sawPositionChangeRate)
  };
  struct AttackStateSettings {
    float moveSpeedScaler = 2;
    Ref<Transform> sawAttackPosition;
    Ref<SceneObject> attackPositionMarker, attackEffect;  // the effect points at the marker with its y axis
    Ref<CircleCollider> sawCollider;
    RECORD(moveSpeedScaler, sawAttackPosition, attackPositionMarker, attackEffect, sawCollider)
  };
  struct EndStateSettings {
    Ref<SceneObject> effect;
    RECORD(effect)
  };

  class IState {
   public:
    virtual ~IState() = default;
    virtual void Enter() = 0;
    virtual void Exit() = 0;
    virtual void OnArriveToDestinationPoint() = 0;
    virtual void StartWeaponMoving() = 0;
  };

  Rect bossBounds;  // as the part that its mover tracks sees them
  Ref<HingeJoint> sawJoint;
  Ref<Character::CharacterBase> rocketLauncherOperator;
  Ref<WeaponPart> rocketLauncher;
  Ref<WeaponPart> endStateTrigger;  // worn below the health that follows, it takes the listed parts with it
  float endStateTriggerHealth = 2000;
  std::vector<Ref<WeaponPart>> toDestroyOnTrigger;
  DestroyedUnitExplosion destroyEffect;
  DefaultStateSettings defaultStateSettings;
  AttackStateSettings attackStateSettings;
  EndStateSettings endStateSettings;
  FIELDS(EnemyBossMobileFortress, GroundWeaponGeneric, bossBounds, sawJoint, rocketLauncherOperator, rocketLauncher,
         endStateTrigger, endStateTriggerHealth, toDestroyOnTrigger, destroyEffect, defaultStateSettings,
         attackStateSettings, endStateSettings)

  void OnHitPart(WeaponPart& part, float hitForce) override;
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void StartWeaponMoving(float /*movePosition*/, float /*speedMultiplier*/) override {
    currentState->StartWeaponMoving();
  }
  void OnArrivedToDestination() override;

  void ChangeState(IState* state);
  BoundingBox Bounds() const;
  Weapon::UnitGroundMoving& UnitGroundMoving() const { return *unitGroundMoving; }

 private:
  // The states are in MobileFortressStates.cpp.
  class AState : public IState {
   public:
    void Initialize(EnemyBossMobileFortress& owner) { boss = owner; }

   protected:
    void ChangeSawPosition();
    void MoveSawUp();
    void MoveSawDown();

    Ref<EnemyBossMobileFortress> boss;
  };

  // It roams the right half of the view, swinging its saw.
  class DefaultState : public AState {
   public:
    void Enter() override;
    void Exit() override;
    void OnArriveToDestinationPoint() override { MoveToNextPosition(); }
    void StartWeaponMoving() override { MoveToNextPosition(); }

   private:
    void MoveToNextPosition();
    void ChangeSawPositionRepeated();

    RoutineHandle sawPositionChanger;
    int currentPositionChangesCount = 0;
  };

  class AttackState : public AState {
   public:
    INNER_ENUM(MoveState, Unset = 0, Attack = 1, MoveToRight = 2, MoveToPlayer = 3)

    void Enter() override { MoveToRightmostPoint(); }
    void Exit() override;
    void OnArriveToDestinationPoint() override;
    void StartWeaponMoving() override {}

   private:
    void MoveToRightmostPoint();
    void MoveToPlayerPosition();
    void AttackPlayer();
    void PointAtMarker();

    RoutineHandle waiter, rotator;
    MoveState moveState = MoveState::Unset;
  };

  void ShowWarning(bool shown);
  void OnRocketLauncherOperatorKilled(Character::CharacterBase&);

  DefaultState defaultState;
  AttackState attackState;
  IState* currentState = nullptr;
};

}  // namespace Logic::Weapon
