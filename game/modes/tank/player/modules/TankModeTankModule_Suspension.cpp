/*
 * Turns a level into the behaviour of the joints between hull and chassis. UpdateSuspension
 * chooses between springs and rigid fixers and can be called alone; InternalInit calls it and then
 * tunes the joints from curves read at the level's stabilisation.
 */
#include "game/modes/tank/player/modules/TankModeTankModule_Suspension.h"

#include "game/modes/tank/player/looks/TankModeSpringPart.h"
#include "game/modes/tank/player/looks/WeaponSpriteProvider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

void TankModeTankModule_Suspension::InternalInit(Ref<TankModeTankData>, int level) {
  float stabilization = data->Stabilization()[level];
  UpdateSuspension(level);
  for (const Ref<SpringJoint>& spring : springs) {
    // At a level without springs they keep the frequency and damping they had.
    if (!spring || !UsesSprings(level)) continue;
    spring->frequency = springFrequency.At(stabilization);
    spring->damping = springDamping.At(stabilization);
  }
  for (const Ref<SceneObject>& drawn : springRenderers) {
    Ref<TankModeSpringPart> spring = drawn ? drawn->Get<TankModeSpringPart>() : nullptr;
    if (!spring) continue;
    // The provider is handed over first, so that it is there when Initialize runs.
    spring->SetSpriteProvider(Reskinner());
    spring->Initialize();
  }
  for (const Ref<SliderJoint>& slider : sliders)
    if (slider) slider->motor = {sliderMotorSpeed.At(stabilization), sliderMotorMaxForce.At(stabilization)};
}

void TankModeTankModule_Suspension::UpdateSuspension(int upgradeLevel) {
  // Springs and fixers get opposite states: with both on, the fixers would hold the hull stiff
  // against its springs.
  bool isSprung = UsesSprings(upgradeLevel);
  for (const Ref<SpringJoint>& spring : springs)
    if (spring) spring->SetEnabled(isSprung);
  for (const Ref<FixedJoint>& fixer : fixers)
    if (fixer) fixer->SetEnabled(!isSprung);
  for (const Ref<SceneObject>& drawn : springRenderers)
    if (drawn) drawn->SetActive(isSprung);
}
