/*
 * Describes a suspension that is tuned by level. Below the switching level the springs carry the
 * hull, and from that level on the fixers hold it rigid; the motors of the sliders are set in both
 * cases.
 */
#pragma once
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tankworld/garage/data/TankModuleKinds.h"

class FixedJoint;
class SliderJoint;
class SpringJoint;

// Says how much the hull rocks on its chassis: on springs at first, later not at all.
class TankModeTankModule_Suspension : public TankModeTankModule, public ISuspensionModule {
 public:
  Ref<TankModeTankModuleData_Suspension> data;
  std::vector<Ref<SpringJoint>> springs;
  std::vector<Ref<FixedJoint>> fixers;
  std::vector<Ref<SliderJoint>> sliders;
  Curve springFrequency, springDamping, sliderMotorSpeed, sliderMotorMaxForce;  // by the level's stabilisation
  // The first level without springs: with 3, levels 0 to 2 are sprung, and 3 and up are rigid.
  int switchSuspensionOnLevel = 3;
  // Drawn springs, shown only at the levels that use springs.
  std::vector<Ref<SceneObject>> springRenderers;
  FIELDS(TankModeTankModule_Suspension, TankModeTankModule, data, springs, fixers, sliders, springFrequency,
         springDamping, sliderMotorSpeed, sliderMotorMaxForce, switchSuspensionOnLevel, springRenderers)

  Ref<TankModeTankModuleData> Data() const override { return data; }
  void UpdateSuspension(int upgradeLevel) override;

 protected:
  void InternalInit(Ref<TankModeTankData> tankData, int level) override;

 private:
  bool UsesSprings(int level) const { return level < switchSuspensionOnLevel; }
};
