/*
 * Two behaviours of a boss that take turns. The default state roams the right half of the view and
 * reverses the saw a set number of times, then gives way to the attack. The attack backs off to
 * the right edge, marks the tank's place, drives the saw over it and returns to the default state
 * a second after the strike. Arrivals move the attack on through moveState, and each Exit stops
 * the timers its state has started.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/Joint2DExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/bosses/tanks/BossDriving.h"
#include "game/enemies/bosses/tanks/EnemyBossMobileFortress.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Weapon {

// Reverses whatever direction the motor has, while the two below set a fixed one.
void EnemyBossMobileFortress::AState::ChangeSawPosition() { MotorWithMul(*boss->sawJoint, -1); }
void EnemyBossMobileFortress::AState::MoveSawUp() { MotorWithSign(*boss->sawJoint, 1); }
void EnemyBossMobileFortress::AState::MoveSawDown() { MotorWithSign(*boss->sawJoint, -1); }

void EnemyBossMobileFortress::DefaultState::Enter() {
  currentPositionChangesCount = 0;
  boss->StartWeaponMoving(0, 1);
  ChangeSawPositionRepeated();
}

void EnemyBossMobileFortress::DefaultState::Exit() { StopAndNullify(sawPositionChanger); }

void EnemyBossMobileFortress::DefaultState::MoveToNextPosition() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float left = view.HorizontalExtendLeft(), right = view.HorizontalExtendRight(), middle = (left + right) / 2;
  // In a view from -10 to 10 this gives a point between 0 and 9.
  BossDriving::DriveTo(boss->UnitGroundMoving(), Random::Shared().Range(middle, middle + 0.45f * (right - left)));
}

void EnemyBossMobileFortress::DefaultState::ChangeSawPositionRepeated() {
  const DefaultStateSettings& settings = boss->defaultStateSettings;
  // The first call comes straight from Enter. With a count of 3, calls one to three each reverse
  // the saw and the fourth starts the attack.
  if (++currentPositionChangesCount > settings.sawPositionChangesCount) return boss->ChangeState(&boss->attackState);
  sawPositionChanger =
      InvokeDelayed(boss, settings.sawPositionChangeRate.Random(), [this] { ChangeSawPositionRepeated(); });
  ChangeSawPosition();
}

void EnemyBossMobileFortress::AttackState::Exit() {
  StopAndNullify(waiter);
  // The aiming timer repeats without end and is stopped nowhere else, so it runs on through the
  // strike until the state is left.
  StopAndNullify(rotator);
  boss->ShowWarning(false);
}

void EnemyBossMobileFortress::AttackState::OnArriveToDestinationPoint() {
  if (moveState == MoveState::MoveToRight) return MoveToPlayerPosition();
  if (moveState == MoveState::MoveToPlayer) return AttackPlayer();
  // The strike starts no drive of its own, so an arrival during it means that the order of states
  // is broken.
  throw std::logic_error("Not implemented: an arrival in the state " +
                         NamesOf(moveState).Name(static_cast<int>(moveState)));
}

void EnemyBossMobileFortress::AttackState::MoveToRightmostPoint() {
  moveState = MoveState::MoveToRight;
  MoveSawDown();
  BoundingBox bounds = boss->Bounds();
  float offCentre = std::fabs(bounds.center.x - boss->UnitGroundMoving().CurrentPositionX());
  // The driving position need not be the middle of the bounds, and the difference is added as
  // extra room. With the edge at 10, a half width of 2 and a difference of 0.5 it stops at 6.5.
  BossDriving::DriveTo(boss->UnitGroundMoving(),
                       InfoGameplayController::instance->HorizontalExtendRight() - 2 * bounds.extents.x + offCentre);
}

// The mark always leaves the tank room to back out of it.
void EnemyBossMobileFortress::AttackState::MoveToPlayerPosition() {
  Ref<TankModeTankFacade> tank =
      TankModeLevelLogic::Instance ? TankModeLevelLogic::Instance->CurrentPlayerTank : nullptr;
  // Without a tank there is nothing to mark, so it gives up before any warning shows.
  if (!tank) return boss->ChangeState(&boss->defaultState);

  moveState = MoveState::MoveToPlayer;
  MoveSawUp();

  const AttackStateSettings& settings = boss->attackStateSettings;
  Vector3 mark = tank->Bounds().Min();
  float width = tank->Bounds().Size().x;
  // With the left edge at -10, a tank 3 wide and a saw radius of 1, the mark starts no further
  // left than -3: a tank at -8 is marked at -3, one at 0 where it stands.
  mark.x = std::max(
      mark.x, InfoGameplayController::instance->HorizontalExtendLeft() + width + 4 * settings.sawCollider->Radius());
  boss->ShowWarning(!settings.sawCollider->Get<WeaponPart>()->IsDestroyed());  // the arm alone harms nobody
  Transform& marker = settings.attackPositionMarker->transform;
  float above = tank->Bounds().Max().y;
  // The ground is probed under both ends of the mark so that it lies along the slope. If either
  // probe finds none, the mark stays level with the tank's underside and keeps its former angle.
  if (auto begin = GroundBelow({mark.x, above}), end = GroundBelow({mark.x + width, above}); begin && end) {
    mark.y = begin->y;
    marker.SetAngle((*end - *begin).Angle());
  }
  marker.SetPosition(mark);
  PointAtMarker();
  // The effect moves as the boss drives while the mark stays put, so the aim has to be renewed all
  // the way.
  rotator = InvokeDelayedRepeating(boss, 0, 0.01f, [this] { PointAtMarker(); });

  float reach = settings.sawAttackPosition->Position().x - boss->UnitGroundMoving().CurrentPositionX();
  // Puts the saw, not the boss, over the middle of the mark. With the saw at 4 and the boss at 7
  // the reach is -3; a mark at 0 that is 3 wide gives 4.5, which brings the saw to 1.5.
  BossDriving::DriveTo(boss->UnitGroundMoving(), mark.x - reach + width / 2, settings.moveSpeedScaler);
}

void EnemyBossMobileFortress::AttackState::PointAtMarker() {
  Transform& effect = boss->attackStateSettings.attackEffect->transform;
  Vector2 way = boss->attackStateSettings.attackPositionMarker->transform.Position() - effect.Position();
  // The effect points along its own upward axis, so a way straight up, at 90 degrees, needs no
  // turn.
  effect.SetAngle(way.Angle() - 90);
}

void EnemyBossMobileFortress::AttackState::AttackPlayer() {
  moveState = MoveState::Attack;
  boss->ShowWarning(false);
  MoveSawDown();
  waiter = InvokeDelayed(boss, 1, [this] { boss->ChangeState(&boss->defaultState); });
}

}  // namespace Logic::Weapon
