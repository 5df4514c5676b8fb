/*
 * Drives two weather pieces directly, with no level around them. The kill counter is fed one kill
 * at a time and asked which thresholds are due. The fog is reduced and restored by numbered
 * lights, and its sprite's alpha is read once enough frames have run for it to settle.
 */
#include <gtest/gtest.h>

#include "game/level/weather/FogCloud.h"
#include "game/level/weather/KillThresholds.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

using Logic::Global::WorldEvents::FogCloud;
using Logic::Global::WorldEvents::KillThresholds;

TEST(KillThresholds, ThoseThatOneKillReachesComeOneByOneAndOnlyOnce) {
  KillThresholds thresholds;
  thresholds.Draw(3, 4), thresholds.Draw(2, 3), thresholds.Draw(2, 3);
  // The answers fit thresholds of 3, 2 and 2. The second kill makes indexes 1 and 2 due, but only
  // one is taken, so index 2 is still waiting after the third.
  thresholds.CountKill();
  EXPECT_EQ(thresholds.TakeReached(), std::nullopt);
  thresholds.CountKill();
  EXPECT_EQ(thresholds.TakeReached(), 1u);
  thresholds.CountKill();
  EXPECT_EQ(thresholds.TakeReached(), 0u);
  EXPECT_EQ(thresholds.TakeReached(), 2u);
  EXPECT_EQ(thresholds.TakeReached(), std::nullopt);
}

TEST(FogCloud, IsAsThinAsItsStrongestLightMakesIt) {
  Scenes::MakeEmpty("Test");
  SceneObject& object = SceneObject::Create("Cloud");
  object.SetActive(false);
  FogCloud& fog = object.Add<FogCloud>();
  fog.spriteRenderer = object.Add<SpriteRenderer>();
  object.SetActive(true);
  auto density = [&] {
    for (int frame = 0; frame < 40; frame++) Loop::Frame(1 / 60.0f);
    return fog.spriteRenderer->color.a;
  };

  // Reductions don't add up: the strongest leaves 0.5 * (1 - 0.8) = 0.1. Light 1 reports twice yet
  // one restore removes it, leaving 0.5 * (1 - 0.5) = 0.25.
  fog.SetFogDensity(0.5f);
  fog.ReduceFogDensity(0.8f, 1);
  fog.ReduceFogDensity(0.8f, 1);
  fog.ReduceFogDensity(0.5f, 2);
  EXPECT_NEAR(density(), 0.1f, 1e-4);
  fog.RestoreFogDensity(1);
  EXPECT_NEAR(density(), 0.25f, 1e-4);
  fog.RestoreFogDensity(2);
  EXPECT_NEAR(density(), 0.5f, 1e-4);
  Scenes::MakeEmpty("Test");
}
