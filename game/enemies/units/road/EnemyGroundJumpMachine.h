#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/modes/tank/player/ramming/RamDamageHandler.h"
#include "runtime/object/Layers.h"

class ParticleSystem;
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponTrigger;
}

namespace Logic::Weapon {

// Hops at the player by steam, stamps on what it lands on, and bounds away for the next run-up. Frozen, it drops like a
// rock and shatters.
class EnemyGroundJumpMachine : public GroundWeaponGeneric, public ICollisionDetector {
 public:
  INNER_ENUM(MoveState, Unset = 0, Up = 1, Down = 2)

  LayerMask groundLayer;
  Ref<ParticleSystem> steamFx, damageFx, smokeFx_1, smokeFx_2;
  int upgradeLevelToEnableSecondSmoke = 3;
  Curve jumpAcceleration = Curve::Line(1, 1);  // the lift over the time of one thrust
  float catapultPartAsGroundJumpAccelerationScaler = 0.3f;
  float sideSpeed = 0.3f;
  float moveAwayAccelerationScaler = 1.5f, moveAwaySpeedScaler = 2, moveAwayCompensationSpeedScaler = 3;
  float sideSpeedDamping = 1;
  float jumpForceScaler = 150000;
  Ref<Body> body;
  Ref<Collider> jumpTriggerUp;    // the thrust lasts while this touches ground
  Ref<Collider> jumpTriggerDown;  // and begins only when this does
  std::vector<TankModeDamageByTarget> ramDamages = RamDamageHandlerExtensions::GetDefaultSettings(5, 1, 1, 0.8f, 1);
  PlaySoundSettings jumpFx;
  float maxEngineDuration = 1, minEnginePause = 1;
  FIELDS(EnemyGroundJumpMachine, GroundWeaponGeneric, groundLayer, steamFx, damageFx, smokeFx_1, smokeFx_2,
         upgradeLevelToEnableSecondSmoke, jumpAcceleration, catapultPartAsGroundJumpAccelerationScaler, sideSpeed,
         moveAwayAccelerationScaler, moveAwaySpeedScaler, moveAwayCompensationSpeedScaler, sideSpeedDamping,
         jumpForceScaler, body, jumpTriggerUp, jumpTriggerDown, ramDamages, jumpFx, maxEngineDuration, minEnginePause)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void StartWeaponMoving(float /*movePosition*/, float /*speedMultiplier*/) override { EnableEngine(); }
  void OnArrivedToDestination() override {}
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  // Frost may find it at rest: it would never hop again.
  void OnStayChildCollision2D(SceneObject& child, const Contact& contact) override {
    OnDetectChildCollision2D(child, contact);
  }
  void OnFrame() override;
  void OnPhysicsStep() override;

 private:
  void OnSpawned();
  void OnDamageDealled(Collider&, float);
  void EnableEngine();
  void DisableEngine();
  bool Touches(const Collider& probe, bool (*isWanted)(const Collider&)) const;
  void SwitchEngine();
  void Thrust(bool isOnPlayer);
  void Rest();
  void SetInControl(bool isInControl);  // upright, and its foot hurts
  Routine UnmaskIce();

  float accelerationTimer = 0, disabledEndineTimer = 0;
  MoveState state = MoveState::Unset;
  bool moveAway = false, compensateMoveAway = false, weaponFrozen = false, isCaught = false;
  float playerPosition = 0;
  Ref<UniversalWeapon::UniversalWeaponTrigger> triggerWeapon;
  std::optional<RoutineHandle> allPartsFreezer;  // once a life
};

}  // namespace Logic::Weapon
