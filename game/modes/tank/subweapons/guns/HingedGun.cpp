/*
 * Finds the barrel, hinges it to the body that carries it, and strings the states of a gun's cycle
 * together. InitializeLauncher has to come first, because attaching the barrel and building shots
 * use the launcher that it finds. States pass results on through shared pointers: the calculator
 * reads the selector, loader and scatter, and the aimer and shooter read the calculator, so a
 * cycle must play them in that order.
 */
#include "game/modes/tank/subweapons/guns/HingedGun.h"

#include "game/core/util/Logger.h"
#include "game/modes/tank/subweapons/aiming/AnyVisibleEnemySelector.h"
#include "game/modes/tank/subweapons/aiming/DirectShootCalculator.h"
#include "game/modes/tank/subweapons/aiming/LauncherRotateAimer.h"
#include "game/modes/tank/subweapons/aiming/LocalRotationAimer.h"
#include "game/modes/tank/subweapons/aiming/SpreadRadiusRange.h"
#include "game/modes/tank/subweapons/firing/CooldownRecharger.h"
#include "game/modes/tank/subweapons/firing/ProjectileSingleShooter.h"
#include "game/modes/tank/subweapons/firing/SimpleProjectileLoader.h"
#include "game/modes/tank/subweapons/machine/ParallelStateRunner.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace AutomaticWeapons {

void HingedGun::InitializeLauncher() {
  launcher = GetBelow<IWeaponLauncher>();
  if (!launcher) Dev::Logger::LogError("Launcher not found for weapon: " + Name());
}

void HingedGun::AttachLauncherToParent() {
  if (!launcher) return;
  Body& barrel = *launcher->Rigidbody();
  Ref<HingeJoint> hinge = barrel.Get<HingeJoint>();
  if (!hinge) return Dev::Logger::LogError("Sub weapon cannon not found joint");
  Ref<Transform> parent = barrel.transform.Parent();
  // Sought from the parent up, so that the barrel does not find its own body.
  Ref<Body> carrier = parent ? parent->object.GetAbove<Body>() : nullptr;
  if (!carrier) return Dev::Logger::LogError("Not found rigidbody on parent for connect 'cannon'");
  // Anchoring is automatic just while the new body is connected.
  hinge->autoAnchor = true;
  hinge->SetConnectedBody(carrier);
  // Both bodies are woken so that neither sleeps through the new connection.
  barrel.WakeUp();
  carrier->WakeUp();
  hinge->autoAnchor = false;
}

// Needs at least one turn. Selector and scatter are shared, so the whole salvo has one target and
// one offset. Two turns give 11 states: the search, five for the first shot, four for the second,
// and the rest.
void HingedGun::CycleThroughSalvo(const std::vector<float>& turnSeconds, RangedFloat rechargeRange) {
  auto selector = std::make_shared<AnyVisibleEnemySelector>();
  Scatter scatter = MakeScatter();
  StateList cycle{RestingDuring(selector, turnSeconds.front())};
  for (size_t number = 0; number < turnSeconds.size(); number++) {
    ShotStates shot = MakeShot(selector, scatter, turnSeconds[number]);
    cycle.push_back(shot.loader);
    if (number == 0) cycle.push_back(scatter);
    cycle.insert(cycle.end(), {shot.calculator, shot.aimer, shot.shooter});
  }
  cycle.push_back(std::make_shared<CooldownRecharger>(rechargeRange));
  stateMachine = std::make_unique<AutomaticWeapons::StateMachine>(this, cycle);
}

HingedGun::Scatter HingedGun::MakeScatter() const {
  // An accuracy of 75 leaves a quarter of the greatest radius, and 100 leaves none.
  return std::make_shared<SpreadRadiusRange>(accuracy, c_MaxSpreadRadius);
}

HingedGun::ShotStates HingedGun::MakeShot(const Selector& selector, const Scatter& scatter, float turnSeconds) const {
  auto loader = std::make_shared<SimpleProjectileLoader>(weaponSide, projectileSettings, projectilePosition);
  auto calculator = std::make_shared<DirectShootCalculator>(projectileShootMagnitude, launcher->AnglesRestrictor(),
                                                            selector, loader, scatter);
  return {loader, calculator, std::make_shared<LauncherRotateAimer>(launcher, turnSeconds, calculator),
          std::make_shared<ProjectileSingleShooter>(loader, calculator)};
}

std::shared_ptr<IState> HingedGun::RestingDuring(const std::shared_ptr<IState>& state, float turnSeconds) const {
  constexpr float restAngle = 25;
  auto resting = std::make_shared<LocalRotationAimer>(launcher, turnSeconds, restAngle);
  // Only the state in the second list counts for the exit, so a barrel that is at rest early waits
  // for it.
  return std::make_shared<ParallelStateRunner>(StateList{state, resting}, StateList{state},
                                               ParallelStateRunner::ExitWhen::AnyExited);
}

}  // namespace AutomaticWeapons
