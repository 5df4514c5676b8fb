/*
 * Runs a chain of triggers, each of which arms the next. A boss's death raises the ramp, which
 * arms the activation trigger; that one adds the ramp's own input to the tank's drive and either
 * turns on the booster or sends the tank back to the acceleration trigger, which then does so. The
 * booster trigger starts a routine on the tank that waits for take-off and landing, and at the end
 * takes the input away again. The handlers share that input object and the state, which keeps the
 * steps in order.
 */
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/components/TriggerEnter2DEvent.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/TankModeTankPlatform.h"
#include "game/modes/tank/player/drive/DefaultTankMoverUserInputEvents.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Tracks.h"
#include "game/modes/tank/ramp/Ramp.h"
#include "game/modes/tank/traps/PlayerTankDeathTrigger.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Component.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Effectors.h"

class AreaEffector;
class Hashtable;
class TankModeTankMoverController;

// The way out of a boss's arena. It rises at the boss's death, takes the tank over, gives a slow one a run-up, pushes
// it off the board and holds its nose up until it has landed.
class TankModeRampFacade : public Component {
 public:
  // A fast tank stays in Init throughout; the other two belong to the run-up, left first and then
  // right.
  INNER_ENUM(State, Init = 0, MoveLeft = 1, MoveRight = 2)

  float boosterForce = 1.53f;  // for each unit of the tank's mass
  Ref<Ramp> ramp;
  Ref<AreaEffector> booster;
  Ref<TriggerEnter2DEvent> boosterTrigger, activationTrigger, accelerationTrigger, deathTrigger;
  Ref<ParticleSystem> particles;
  State state = State::Init;
  FIELDS(TankModeRampFacade, Component, boosterForce, ramp, booster, boosterTrigger, activationTrigger,
         accelerationTrigger, deathTrigger, particles, state)

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  static bool IsPlayerTank(Collider& collider);
  static Ref<TankModeTankFacade> PlayerTank();
  static TankModeTankMoverController* PlayerDrive();  // there may be none

  void Listen(bool on);
  void OnEnemyKilled(const Hashtable& args);
  void OnActivationTriggerEnter(TriggerEnter2DEvent&, Collider& collider);
  void OnAccelerationTriggerEnter(TriggerEnter2DEvent&, Collider& collider);
  void OnBoosterTriggerEnter(TriggerEnter2DEvent&, Collider& collider);
  void OnDeathTriggerEnter(TriggerEnter2DEvent&, Collider& collider);
  Routine Stabilizer(Ref<TankModeTankFacade> tank);

  // Set at the first entry into the booster; while it is held, the tank's other colliders start no
  // second stabilizer.
  RoutineHandle tankStabilizerChecker;
  bool isBoosterinitialized = false;
  // Shared, because the stabilizer keeps its own hold on it and must remove the very object that
  // was added to the drive.
  std::shared_ptr<DefaultTankMoverUserInputEvents> tankInput = std::make_shared<DefaultTankMoverUserInputEvents>();
};

namespace {

constexpr float runUpSpeed = 10;  // a slower tank backs up first
constexpr float flightAngle = 16;

// Until the predicate has been false for so many seconds in a row.
template <class Predicate>
Routine WaitWhile(Predicate predicate, float treshold) {
  // One true answer puts the timer back to 0. With frames of 0.1 s and a threshold of 0.2, two
  // false frames in a row end the wait.
  for (float timer = 0; timer < treshold; timer = predicate() ? 0 : timer + Time::frame) co_await NextFrame();
}

RoutineHandle HoldNoseUp(Ref<TankModeTankFacade> tank) {
  constexpr float period = 0.02f, degreesPerSecond = 360;
  return InvokeDelayedRepeating(tank, period, period, [body = tank->MainCaterpillarPart()->GetRigidbody()] {
    // Turns by at most 360 * 0.02 = 7.2 degrees a period, so a level nose goes to 7.2, 14.4 and
    // then 16 if nothing else turns it, without a jerk.
    body->TurnTo(MoveTowardsAngle(body->Angle(), flightAngle, degreesPerSecond * period));
  });
}

}  // namespace

// The booster and two triggers sleep until their turn comes. The death trigger is left as it is,
// so it can act before the boss is dead.
void TankModeRampFacade::OnCreated() {
  booster->object.SetActive(false);
  activationTrigger->object.SetActive(false);
  accelerationTrigger->object.SetActive(false);
  Listen(true);
  state = State::Init;
  particles->Stop();
}

void TankModeRampFacade::OnDestroyed() { Listen(false); }

void TankModeRampFacade::Listen(bool on) {
  on ? EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled)
     : EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
  // A trigger may already be gone when the ramp is destroyed, hence the test on removal. On
  // adding, all four must be set.
  auto hear = [this, on](Ref<TriggerEnter2DEvent> trigger, auto handler) {
    if (on)
      trigger->TriggerEnter.Add(this, handler);
    else if (trigger)
      trigger->TriggerEnter.Remove(this, handler);
  };
  hear(boosterTrigger, &Self::OnBoosterTriggerEnter);
  hear(activationTrigger, &Self::OnActivationTriggerEnter);
  hear(accelerationTrigger, &Self::OnAccelerationTriggerEnter);
  hear(deathTrigger, &Self::OnDeathTriggerEnter);
}

bool TankModeRampFacade::IsPlayerTank(Collider& collider) {
  return PlayerTank() && PlayerTankDeathTrigger::IsPlayerTank(collider);
}

Ref<TankModeTankFacade> TankModeRampFacade::PlayerTank() {
  return TankModeLevelLogic::Instance ? TankModeLevelLogic::Instance->CurrentPlayerTank : nullptr;
}

// Looked up afresh at each call, since the tank can be replaced or destroyed; callers must test
// for null.
TankModeTankMoverController* TankModeRampFacade::PlayerDrive() {
  return PlayerTank() && PlayerTank()->Mover() ? &PlayerTank()->Mover()->MoverController() : nullptr;
}

void TankModeRampFacade::OnEnemyKilled(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (!enemy || !enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) return;
  // Armed when the board has finished rising, so the tank is not taken over while the way is still
  // closed.
  ramp->MoveUp([this] {
    activationTrigger->object.SetActive(true);
    particles->Play();
  });
}

void TankModeRampFacade::OnActivationTriggerEnter(TriggerEnter2DEvent&, Collider& collider) {
  if (state != State::Init || !IsPlayerTank(collider) || !PlayerDrive()) return;
  // Filled from the inputs in force before it joins them, so that it is not combined with itself.
  PlayerDrive()->CombineCurrentInputsAndFillTo(*tankInput);
  PlayerDrive()->AddInputController(tankInput, TankModeTankMoverController::GeneralLevelLogic);

  // Uses velocity along x, not speed: 10 to the right goes straight on, while 8, or 12 to the
  // left, backs up first.
  if (PlayerTank()->CurrentVelocity().x >= runUpSpeed) {
    tankInput->MoveRight();
    booster->object.SetActive(true);
  } else {
    state = State::MoveLeft;
    tankInput->SlowMoveLeft();
    accelerationTrigger->object.SetActive(true);
  }
  // Off in both cases, so that the tank does not set it off again when it comes back from its
  // run-up.
  activationTrigger->object.SetActive(false);
}

void TankModeRampFacade::OnAccelerationTriggerEnter(TriggerEnter2DEvent&, Collider& collider) {
  // The state test ignores a tank that gets here without having been sent back by the activation
  // trigger.
  if (state != State::MoveLeft || !IsPlayerTank(collider) || !PlayerDrive()) return;
  state = State::MoveRight;
  tankInput->SlowMoveRight();
  activationTrigger->object.SetActive(false);
  accelerationTrigger->object.SetActive(false);
  booster->object.SetActive(true);
}

void TankModeRampFacade::OnBoosterTriggerEnter(TriggerEnter2DEvent&, Collider& collider) {
  if (tankStabilizerChecker || !IsPlayerTank(collider)) return;
  // Computed at the first entry, from the mass the tank has then: a mass of 100 gives a force of
  // 153.
  if (!std::exchange(isBoosterinitialized, true)) booster->force = PlayerTank()->CurrentMass() * boosterForce;
  tankStabilizerChecker = PlayerTank()->StartRoutine(Stabilizer(PlayerTank()));
}

// It runs on the tank, and may outlast the ramp.
Routine TankModeRampFacade::Stabilizer(Ref<TankModeTankFacade> tank) {
  // Taken before the first wait, while the ramp still exists. After it no member of the ramp may
  // be touched; PlayerDrive is static and HoldNoseUp a free function, so both can be called.
  auto input = tankInput;
  auto tracks = tank->Platform()->FirstModule<TankModeTankModule_Tracks>();

  // Waits for the tracks to be off the ground for 0.2 s without a break, so that a bump on the
  // board does not pass for take-off.
  co_await WaitWhile([tracks] { return tracks->IsTouchGround(); }, 0.2f);
  RoutineHandle tankStabilizer = HoldNoseUp(tank);
  // The same test the other way round: a brief touch does not count as landing. The nose is held
  // for one more second after it.
  co_await WaitWhile([tracks] { return !tracks->IsTouchGround(); }, 0.2f);
  co_await Seconds(1);

  tankStabilizer.Stop();
  // The drive may have gone during the waits, so it is asked for again. Until this point the
  // ramp's input stays with the tank.
  if (PlayerDrive()) PlayerDrive()->RemoveInputController(input);
}

void TankModeRampFacade::OnDeathTriggerEnter(TriggerEnter2DEvent&, Collider& collider) {
  // Works in any state, as the tank may fall whether or not the ramp has taken it over.
  if (IsPlayerTank(collider)) PlayerTankDeathTrigger::DestroyPlayerTank();
}
