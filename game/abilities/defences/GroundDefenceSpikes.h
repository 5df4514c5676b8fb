#pragma once
#include "game/abilities/defences/GroundDefenceDamaging.h"

class BoxCollider;
class IUniversalPart;
class PointEffector;

namespace Logic::Defence {

// Spikes that lie in wait, shoot up under an enemy, hold and wound it, and sink again to recharge.
// The first part is a GroundDefenceSpikesPart.
class GroundDefenceSpikes : public GroundDefenceDamaging {
 public:
  float delayBeforeActivate = 0.5f;
  float timeOfAction = 5;
  float rechargeDuration = 5;
  float damageFrequency = 1;
  float catapultPartDamagePerInverval = 100;
  float characterPartDamagePerInverval = 85;
  Ref<PointEffector> pointEffector;    // on an object of its own; it scatters the debris
  Ref<Collider> containerBoxCollider;  // solid once the trap is stopped
  float yOffsetActivated = 1.62f, yOffsetDeactivated = -1.62f;
  FIELDS(GroundDefenceSpikes, GroundDefenceDamaging, delayBeforeActivate, timeOfAction, rechargeDuration,
         damageFrequency, catapultPartDamagePerInverval, characterPartDamagePerInverval, pointEffector,
         containerBoxCollider, yOffsetActivated, yOffsetDeactivated)

  void ActivateTrap();
  bool IsRecharged() const { return isRecharged; }

  void SpawnDefence(int index) override;
  void Restore() override;
  void StopWorking() override;
  void DefenceFrozen() override;
  void DefenceUnfrozen() override;
  void DefenceDestroyed() override;
  void OnCreated() override;

 private:
  BoxCollider& Zone() const;
  void Show(const char* state, float zoneOffset);
  void OnRecharged();
  Routine AttackAfterDelay();
  void OnStartAttack();
  void Catch();
  void HoldCatch();
  Routine DealDamage();
  void WoundCatch();
  Routine Recharge(float delay);
  void Scatter();

  float xOffsetDefeault = 0;
  bool isActivated = false, isRecharged = false, isFrozen = false;
  std::vector<Ref<IUniversalPart>> caughtParts;
  RoutineHandle rechargeRoutine, damageRoutine;
};

}  // namespace Logic::Defence
