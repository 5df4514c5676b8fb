/*
 * Runs a particle system frame by frame at 60 frames a second and counts the living particles. The
 * fixture starts each case in an empty scene with a stopped system that emits nothing by itself
 * and whose particles stand still for half a second. Cases then set bursts or a rate, or call Emit
 * directly, and let time pass with After, which returns the count.
 */
#include "runtime/graphics/renderers/ParticleSystem.h"

#include <gtest/gtest.h>

#include "runtime/graphics/Camera.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

namespace {
class ParticleTest : public testing::Test {
 protected:
  // Relies on object being declared before system, since the second is added to the first. Make is
  // static because it runs before any member exists.
  ParticleTest() : object(Make()), system(object.Add<ParticleSystem>()) {
    system.rate = 0;
    system.speed = {0, 0};
    system.life = {0.5f, 0.5f};
    system.Stop();
  }
  static SceneObject& Make() {
    Scenes::MakeEmpty("Particles");
    return SceneObject::Create("Fountain");
  }
  size_t After(float seconds) {
    // Rounded, because a product such as 0.4f * 60 may miss the whole number slightly.
    for (int i = 0; i < static_cast<int>(std::round(seconds * 60)); i++) Loop::Frame(1 / 60.0f);
    return system.Particles().size();
  }
  SceneObject& object;
  ParticleSystem& system;
};

TEST_F(ParticleTest, BurstsOnceARound) {
  system.bursts = {{0, 5}, {0.25f, 3}};
  system.Play();
  EXPECT_EQ(After(1 / 60.0f), 5u);
  // Both bursts are alive at about 0.42 seconds. At 0.97 the later one, born at 0.25, is gone too,
  // and at 1.07 the next round has begun.
  EXPECT_EQ(After(0.4f), 8u);
  EXPECT_EQ(After(0.55f), 0u);
  EXPECT_EQ(After(0.1f), 5u) << "the next round";
  system.loops = false;
  EXPECT_EQ(After(2), 0u);
  EXPECT_FALSE(system.IsAlive());
}

TEST_F(ParticleTest, RepeatsABurst) {
  // Two particles, three times, 0.1 seconds apart: at 0.1, 0.2 and 0.3. A fourth burst would have
  // come before the last count at 0.45.
  system.bursts = {{0.1f, 2, 3, 0.1f}};
  system.Play();
  EXPECT_EQ(After(0.15f), 2u);
  EXPECT_EQ(After(0.1f), 4u);
  EXPECT_EQ(After(0.2f), 6u) << "no fourth one";
}

TEST_F(ParticleTest, LetsTheLivingLiveOnWhenStopped) {
  system.rate = 60;
  system.most = 20;
  system.Play();
  // A rate of 60 would have made 24 by now.
  EXPECT_EQ(After(0.4f), 20u) << "no more than allowed";
  system.Stop();
  EXPECT_EQ(After(0.05f), 20u);
  EXPECT_EQ(After(0.5f), 0u);
}

TEST_F(ParticleTest, IsSeenOnlyWhileSomeLive) {
  SceneObject::Create("Camera").Add<Camera>();
  EXPECT_FALSE(system.IsSeen());
  system.Emit(1);
  EXPECT_TRUE(system.IsSeen());
}

TEST_F(ParticleTest, LeavesThemInTheWorldWhenItMoves) {
  system.Emit(1);
  object.transform.SetPosition({5, 0});
  After(1 / 60.0f);
  EXPECT_EQ(system.Particles().at(0).place.x, 0);
  system.rides = 0.5f;
  object.transform.SetPosition({9, 0});
  After(1 / 60.0f);
  // The object went from 5 to 9, and the particle, still at 0, takes half of that.
  EXPECT_EQ(system.Particles().at(0).place.x, 2) << "half of the four units";
}

TEST_F(ParticleTest, StartsAnewWithItsObject) {
  system.bursts = {{0, 5}};
  system.Play();
  After(0.2f);
  object.SetActive(false);
  object.SetActive(true);
  // Switching off clears the particles, and switching on starts the round anew, so the burst at 0
  // comes again.
  EXPECT_EQ(system.Particles().size(), 0u);
  EXPECT_EQ(After(1 / 60.0f), 5u);
}

TEST_F(ParticleTest, StandsStillInPauseUnlessItRunsInRealTime) {
  system.Emit(1);
  Time::scale = 0;
  EXPECT_EQ(After(1), 1u);
  system.realTime = true;
  EXPECT_EQ(After(1), 0u);
  // The scale is shared by everything that runs later, so it is set back.
  Time::scale = 1;
}
}  // namespace
