#include "game/modes/tank/subweapons/guns/ArrowGunWeapon.h"

#include "game/core/scenes/PauseStack.h"
#include "game/modes/tank/subweapons/aiming/AnyVisibleEnemySelector.h"
#include "game/modes/tank/subweapons/aiming/SpreadRadiusRange.h"
#include "game/modes/tank/subweapons/firing/Overheater.h"
#include "game/modes/tank/subweapons/firing/ProjectileSingleShooter.h"
#include "game/modes/tank/subweapons/machine/StateWait.h"
#include "game/modes/tank/subweapons/machine/SubStateMachine.h"
#include "runtime/animation/Animator.h"

namespace AutomaticWeapons {

void ArrowGunWeapon::InitializeLauncher() {
  HingedGun::InitializeLauncher();
  animator->speed = currentSpinSpeed;
}

void ArrowGunWeapon::InitializeStateMachine() {
  auto selector = std::make_shared<AnyVisibleEnemySelector>();
  selector->Entering.Add(Ref(*this), [this](IState&) { StopSpin(); });
  selector->Exited.Add(Ref(*this), [this](IState&) { StartSpin(); });

  Scatter scatter = MakeScatter();
  StateList cycle = SpunShot(MakeShot(selector, scatter, launcherRotationDuration), scatter);
  cycle.insert(cycle.begin(), RestingDuring(selector, launcherRotationDuration));
  cycle.push_back(MakeRapidFire(selector));
  stateMachine = std::make_unique<AutomaticWeapons::StateMachine>(this, cycle);

  stateMachine->RegisterCallback(EventCallback(this, &ArrowGunWeapon::OnShot));
  stateMachine->RegisterCallback(EventCallback(this, &ArrowGunWeapon::OnOverheated));
  stateMachine->RegisterCallback(EventCallback(this, &ArrowGunWeapon::OnOverheatEnds));
  InvokeDelayedRepeatingScaled(this, 0.1f, 0.1f, &PauseStack::GetSlowmoInverceScaler, [this] { Spin(); });
  StopSpin();
}

StateList ArrowGunWeapon::SpunShot(const ShotStates& shot, const Scatter& scatter) {
  auto spunUp = std::make_shared<StateWaitUntil>([this] { return IsCanShoot(); });
  auto arrowInPlace = std::make_shared<StateWaitUntil>([this] { return IsAnimationTriggered(); });
  return {shot.loader, scatter, shot.calculator, spunUp, shot.aimer, arrowInPlace, shot.shooter};
}

std::shared_ptr<IState> ArrowGunWeapon::MakeRapidFire(const Selector& selector) {
  Scatter scatter = MakeScatter();
  ShotStates shot = MakeShot(selector, scatter, rapidFireRatationDuration.Random());
  StateList pass = SpunShot(shot, scatter);
  auto overheater = std::make_shared<Overheater>(this, heatTreshold, oneShotHeat, heatCooldown);
  pass.push_back(RestingDuring(overheater, launcherRotationDuration));
  auto loop = std::make_shared<SubStateMachine>(
      this, pass, [this, selector] { return !IsCanShoot() || !selector->IsTargetFound(); });
  // Without a target the pass begins anew, and would never come to the test at its end.
  shot.calculator->Entering.Add(Ref(*this), [loop = loop.get(), selector](IState&) {
    if (!selector->IsFound()) loop->InternalExit();
  });
  return loop;
}

void ArrowGunWeapon::Spin() {
  if (!Enabled()) return;
  currentSpinSpeed = std::clamp(currentSpinSpeed + currentSpinAcceleration, 0.0f, spinSpeed);
  animator->speed = currentSpinSpeed;
}

void ArrowGunWeapon::AnimationCallback_Shoot() {
  if (IsCanShoot()) shotTrigger = true;
}

void ArrowGunWeapon::AnimationCallback_CancelShoot() {
  arrowPreview->SetActive(true);
  shotTrigger = false;
}

void ArrowGunWeapon::OnShot(const ShotEventArgs&) {
  arrowPreview->SetActive(false);
  shotTrigger = false;
}

}  // namespace AutomaticWeapons
