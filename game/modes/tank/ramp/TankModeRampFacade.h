#pragma once
#include "game/modes/tank/player/drive/DefaultTankMoverUserInputEvents.h"
#include "runtime/object/Component.h"

class AreaEffector;
class Hashtable;
class ParticleSystem;
class Ramp;
class TankModeTankFacade;
class TankModeTankMoverController;
class TriggerEnter2DEvent;

// The way out of a boss's arena. It rises at the boss's death, takes the tank over, gives a slow one a run-up, pushes
// it off the board and holds its nose up until it has landed.
class TankModeRampFacade : public Component {
 public:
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

  RoutineHandle tankStabilizerChecker;
  bool isBoosterinitialized = false;
  std::shared_ptr<DefaultTankMoverUserInputEvents> tankInput = std::make_shared<DefaultTankMoverUserInputEvents>();
};
