/*
 * Runs a boss as a machine of two states, one that roams and one that attacks. Orders to move and
 * arrivals at a destination go to the current state, which decides where to drive next.
 * InitializeWeapon must come before these, as it gives the states their owner and picks the first
 * one. Hits and the death of the launcher's operator break parts apart from the states.
 */
#include "game/enemies/bosses/tanks/EnemyBossMobileFortress.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/bosses/tanks/BossDriving.h"
#include "game/meta/progression/AchievementType.h"

namespace Logic::Weapon {

void EnemyBossMobileFortress::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                               ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // Set without Enter, so that calls have a state to go to before SpawnWeapon's delayed
  // ChangeState. That one calls Exit on it first, so Exit must bear a state that was never
  // entered.
  currentState = &defaultState;
  defaultState.Initialize(*this);
  attackState.Initialize(*this);
  ShowWarning(false);
  if (endStateSettings.effect) endStateSettings.effect->SetActive(false);
  rocketLauncherOperator->Killed.Add(this, &Self::OnRocketLauncherOperatorKilled);
  destroyEffect.Initialize(this, weaponParts);
}

void EnemyBossMobileFortress::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  CallAfter(BossDriving::startDelay, Clock::Real, this, [this] { ChangeState(&defaultState); });
  destroyEffect.Restore();
}

void EnemyBossMobileFortress::ChangeState(IState* state) {
  if (!state) throw std::invalid_argument("state");
  // A change to the same state also leaves and enters it, which starts it afresh.
  if (currentState) currentState->Exit();
  currentState = state;
  currentState->Enter();
}

void EnemyBossMobileFortress::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  currentState->OnArriveToDestinationPoint();
}

BoundingBox EnemyBossMobileFortress::Bounds() const {
  const Transform& body = unitGroundMoving->partToCheckPosition->transform;
  // The size is turned to world space as if it were a point, so the body's position is taken off
  // again. At x 10, unturned and unscaled, a width of 6 gives 16 - 10 = 6, and half of that is 3.
  return {body.ToWorld(bossBounds.Center()), (body.ToWorld(bossBounds.Size()) - body.Position()) / 2};
}

void EnemyBossMobileFortress::ShowWarning(bool shown) {
  attackStateSettings.attackEffect->SetActive(shown);
  attackStateSettings.attackPositionMarker->SetActive(shown);
}

void EnemyBossMobileFortress::OnRocketLauncherOperatorKilled(Character::CharacterBase&) {
  rocketLauncher->PartDestroyed(false);
}

void EnemyBossMobileFortress::OnHitPart(WeaponPart& part, float hitForce) {
  GroundWeaponGeneric::OnHitPart(part, hitForce);
  if (&part != endStateTrigger.Get() || part.GetHealth() >= endStateTriggerHealth) return;
  // Each further hit below the limit schedules this again, hence the check for parts already
  // destroyed.
  InvokeSkipOneFrame(this, [this] {
    for (const Ref<WeaponPart>& worn : toDestroyOnTrigger)
      if (!worn->IsDestroyed()) worn->PartDestroyed(false);
  });
}

void EnemyBossMobileFortress::WeaponDestroyed() {
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  ShowWarning(false);  // of a strike that will never come
  destroyEffect.DoEffect();
  BossDriving::CountKill(*this, AchievementType::TM_MobileFortressKill);
}

}  // namespace Logic::Weapon
