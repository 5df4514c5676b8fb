/*
 * Checks that camera shakes, pooled particle effects, popup texts and delayed clearing leave no
 * trace of one use in the next. Every test builds an empty scene, triggers the effect and lets
 * Pass run the loop in frames of a sixtieth of a second. Time scale and the slow motion events are
 * global, so the test that changes them also sets them back.
 */
#include <gtest/gtest.h>

#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/events/EventManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/ui/framework/widgets/notices/FloatingText.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"

namespace {
// A fraction of a frame counts as a whole one, so at least the given time passes.
void Pass(float seconds) {
  for (int frame = 0; frame < seconds * 60; frame++) Loop::Frame(1 / 60.0f);
}
}  // namespace

// Each shake begins 8 frames after the last. If it took the tilted angle of the moment as its rest
// position, the tilt would add up and the camera would not end at exactly 0.
TEST(Effects, ShakesThatFollowEachOtherLeaveTheViewAsItWas) {
  Scenes::MakeEmpty("Test");
  SceneObject& eye = SceneObject::Create("Camera");
  eye.SetTag("MainCamera");
  eye.Add<Camera>();
  float farthest = 0;
  for (int hit = 0; hit < 4; hit++) {
    EffectManager::PlayCameraShakeEffect(1, 30, 0);
    for (int frame = 0; frame < 8; frame++, Loop::Frame(1 / 60.0f))
      farthest = std::max(farthest, std::fabs(eye.transform.Angle()));
  }
  EXPECT_GT(farthest, 0.3f);
  Pass(0.6f);
  EXPECT_FLOAT_EQ(eye.transform.Angle(), 0);
}

TEST(Effects, OfThePlayerKeepTheirPaceInSlowMotionAndComeBackFromThePoolAsAuthored) {
  Scenes::MakeEmpty("Test");
  Ref<SceneObject> fire = EffectManager::GetContinuosEffect(EffectManager::EffectsType::FireOnCatapult, {});
  const ParticleSystem& flames = *fire->Get<ParticleSystem>();
  fire->Get<ParticleEmitControl>()->InitializeParticle(GameSide::Player1);
  Time::scale = 0.5f;
  EventManager::slowMotionStarted();
  // Half the time scale needs twice the pace, 1 / 0.5, to look unchanged.
  EXPECT_EQ(flames.pace, 2);
  Time::scale = 1;

  Ref<SceneObject> borne = fire;
  // LetDieDown clears the reference that it is given, so it gets a copy and fire stays for the
  // comparison below.
  ParticleEmitControl::LetDieDown(borne);
  EXPECT_FALSE(borne || flames.emitting);
  Pass(2);
  EXPECT_TRUE(EffectManager::GetContinuosEffect(EffectManager::EffectsType::FireOnCatapult, {}) == fire);
  EXPECT_TRUE(flames.emitting);
  EXPECT_EQ(flames.pace, 1);
  // Comes after the check of the pace on purpose: the 1 there has to come from the pool and not
  // from this event.
  EventManager::slowMotionEnded();
}

TEST(Effects, AmountsOnTheFieldReadFromLeftToRightForEitherHand) {
  // The last 0 catches a text that would keep the half turn from the use before it.
  for (float turn : {0.0f, 180.0f, 0.0f}) {
    Scenes::MakeEmpty("Test");
    SceneObject& eye = SceneObject::Create("Camera");
    eye.SetTag("MainCamera");
    eye.Add<Camera>();
    eye.transform.SetLocalAngles({0, turn, 0});
    EffectManager::PlayPopUpTextEffect({}, 0.05f, "500", 3);
    Vector3 reading = FindAll<View::FloatingText>().front()->transform.Right();
    EXPECT_NEAR(reading.x, eye.transform.Right().x, 0.01f) << turn;
    Pass(3.1f);
  }
}

TEST(ObjectDisabler, ClearsOnceAfterItsFirstDelayUnlessThatIsCalledOff) {
  Scenes::MakeEmpty("Test");
  SceneObject& wreck = SceneObject::Create("Wreck");
  View::ObjectDisabler& disabler = wreck.Add<View::ObjectDisabler>();
  disabler.EnableClearing(1);
  Pass(0.5f);
  disabler.DisableClearing();
  Pass(1);
  EXPECT_TRUE(wreck.IsActive());

  disabler.EnableClearing(1);
  // Neither this second call nor the refused DisableClearing below may change anything: the wreck
  // goes after the first delay of 1, not after 5.
  disabler.EnableClearing(5);
  disabler.DisallowClearing = true;
  disabler.DisableClearing();
  Pass(1.1f);
  EXPECT_FALSE(wreck.IsActive());
}
