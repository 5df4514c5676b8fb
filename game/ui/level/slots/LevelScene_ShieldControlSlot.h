#pragma once
#include "runtime/object/SceneObject.h"

class Image;
class Sprite;
namespace Logic::Global {
class LevelShieldControll;
}

// The button that raises the player's shield. Its overlay empties while the shield is up and fills while it recharges.
class LevelScene_ShieldControlSlot : public Component {
 public:
  static constexpr float ownRechargeTime = -1;

  Ref<Image> shieldImage, fillImage;
  FIELDS(LevelScene_ShieldControlSlot, Component, shieldImage, fillImage)

  Ref<Logic::Global::LevelShieldControll> ControllShield() const { return control; }
  bool HoldsSelfRechargingShield() const;  // such a one needs no tap

  void InitSlot(Ref<Logic::Global::LevelShieldControll> shieldControl, Ref<Sprite> sprite, float active,
                float recharge);
  virtual void ActivateShield();
  OPERATIONS(Component, ActivateShield)
  void DeactivateShield(float overrideRechargeTime);
  void ForceDeactivateShield();
  void RechargeNonActiveSkill(float time);
  void ReenableButton();
  // True when a finger now points at it.
  bool TryStartTutorial();

 protected:
  bool TryRaise(const std::string& sound);  // it only clicks when the shield is not ready
  Routine UseTimer();
  Routine RechargeTimer(float overrideRechargeTime);

  Ref<Logic::Global::LevelShieldControll> control;
  float activeTime = 0, rechargeTime = 0;
  bool isActive = false;  // up, or recharging
  RoutineHandle useTimer, rechargeTimer;

 private:
  void StartRecharge(float overrideRechargeTime);
};
