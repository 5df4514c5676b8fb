/*
 * Builds a gun whose cycle seeks a target, fires a first shot, and then repeats a rapid fire loop.
 * A timer moves the spin towards full speed or standstill: seeking and overheating turn it down,
 * the end of either turns it up. The clip calls back when an arrow is in place, which sets a
 * trigger that the shot waits for and then clears. The loop ends when the spin is below full or
 * the target is gone.
 */
#include "game/core/scenes/PauseStack.h"
#include "game/modes/tank/subweapons/aiming/AnyVisibleEnemySelector.h"
#include "game/modes/tank/subweapons/aiming/SpreadRadiusRange.h"
#include "game/modes/tank/subweapons/firing/Overheater.h"
#include "game/modes/tank/subweapons/firing/ProjectileSingleShooter.h"
#include "game/modes/tank/subweapons/guns/HingedGun.h"
#include "game/modes/tank/subweapons/machine/StateWait.h"
#include "game/modes/tank/subweapons/machine/SubStateMachine.h"
#include "runtime/animation/Animator.h"

namespace AutomaticWeapons {

struct OverheatEndsEventArgs;
struct OverheatEventArgs;
struct ShotEventArgs;

// Spins up, and sends arrow after arrow at one target until that is gone or the gun is too hot. Its clip says when an
// arrow is in place.
class ArrowGunWeapon : public HingedGun {
 public:
  // Seconds of each turn in rapid fire, drawn once when the loop is built.
  RangedFloat rapidFireRatationDuration{0.1f, 0.15f};
  // Fifteen rapid shots without cooling overheat the gun, which then needs 15 / 0.6 = 25 seconds
  // to be cold.
  float heatTreshold = 15, oneShotHeat = 1, heatCooldown = 0.6f;
  float spinSpeed = 10;                            // the speed of its clip at full spin
  float spinAcceleration = 10, spinSlowdown = 10;  // in a tenth of a second
  float launcherRotationDuration = 0.4f;
  Ref<Animator> animator;
  Ref<SceneObject> arrowPreview;
  FIELDS(ArrowGunWeapon, HingedGun, rapidFireRatationDuration, heatTreshold, oneShotHeat, heatCooldown, spinSpeed,
         spinAcceleration, spinSlowdown, launcherRotationDuration, animator, arrowPreview)

  void AnimationCallback_Shoot();
  void AnimationCallback_CancelShoot();
  OPERATIONS(HingedGun, AnimationCallback_Shoot, AnimationCallback_CancelShoot)

 protected:
  void InitializeLauncher() override;
  void InitializeStateMachine() override;

 private:
  StateList SpunShot(const ShotStates& shot, const Scatter& scatter);
  std::shared_ptr<IState> MakeRapidFire(const Selector& selector);

  bool IsCanShoot() const { return currentSpinSpeed >= spinSpeed; }
  bool IsAnimationTriggered() const { return shotTrigger; }
  void StartSpin() { currentSpinAcceleration = spinAcceleration; }
  void StopSpin() { currentSpinAcceleration = -spinSlowdown; }
  void Spin();

  void OnShot(const ShotEventArgs&);
  void OnOverheated(const OverheatEventArgs&) { StopSpin(); }
  void OnOverheatEnds(const OverheatEndsEventArgs&) { StartSpin(); }

  float currentSpinSpeed = 0, currentSpinAcceleration = 0;
  bool shotTrigger = false;
};

void ArrowGunWeapon::InitializeLauncher() {
  HingedGun::InitializeLauncher();
  // The spin starts at 0, so the clip stands still until Spin moves it.
  animator->speed = currentSpinSpeed;
}

void ArrowGunWeapon::InitializeStateMachine() {
  auto selector = std::make_shared<AnyVisibleEnemySelector>();
  selector->Entering.Add(Ref(*this), [this](IState&) { StopSpin(); });
  selector->Exited.Add(Ref(*this), [this](IState&) { StartSpin(); });

  Scatter scatter = MakeScatter();
  StateList cycle = SpunShot(MakeShot(selector, scatter, launcherRotationDuration), scatter);
  cycle.insert(cycle.begin(), RestingDuring(selector, launcherRotationDuration));
  // The first shot stands outside the loop, with a turn time of its own, and adds no heat.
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
  // The barrel turns only at full spin. The wait for the arrow comes right before the shot,
  // because the clip may cancel the trigger during the turn.
  return {shot.loader, scatter, shot.calculator, spunUp, shot.aimer, arrowInPlace, shot.shooter};
}

std::shared_ptr<IState> ArrowGunWeapon::MakeRapidFire(const Selector& selector) {
  Scatter scatter = MakeScatter();
  ShotStates shot = MakeShot(selector, scatter, rapidFireRatationDuration.Random());
  StateList pass = SpunShot(shot, scatter);
  auto overheater = std::make_shared<Overheater>(this, heatTreshold, oneShotHeat, heatCooldown);
  // An overheated gun stays here, turning its barrel to rest, until it is cold; otherwise this
  // step ends at once.
  pass.push_back(RestingDuring(overheater, launcherRotationDuration));
  auto loop = std::make_shared<SubStateMachine>(
      this, pass, [this, selector] { return !IsCanShoot() || !selector->IsTargetFound(); });
  // Without a target the pass begins anew, and would never come to the test at its end.
  shot.calculator->Entering.Add(Ref(*this), [loop = loop.get(), selector](IState&) {
    // The loop is held by plain pointer, since an owning one would tie it to a state of its own
    // and keep both alive for good.
    if (!selector->IsFound()) loop->InternalExit();
  });
  return loop;
}

void ArrowGunWeapon::Spin() {
  if (!Enabled()) return;
  // Stops exactly at spinSpeed, which is what IsCanShoot asks for: with steps of 4 and a full spin
  // of 10 the speed goes 0, 4, 8, 10.
  currentSpinSpeed = std::clamp(currentSpinSpeed + currentSpinAcceleration, 0.0f, spinSpeed);
  animator->speed = currentSpinSpeed;
}

void ArrowGunWeapon::AnimationCallback_Shoot() {
  // The clip also moves while the spin rises or falls, and its calls then count for nothing.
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
