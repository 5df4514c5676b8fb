/*
 * Puts the meadow's landscape into an empty scene and gives its terrain an agent, whose position
 * tests move while frames are simulated. Insert and ChangeNoise load content by name and hand the
 * terrain an action for a block index or a range of them. Frames must then pass before BlockAt can
 * find what came of it, since SetUp generates nothing.
 */
#pragma once
#include <gtest/gtest.h>

#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"
#include "game/modes/tankworld/terrain/noise/NoiseList.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"

// The meadow's terrain in an empty scene, not generated yet.
class TerrainTest : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    landscape = Copy(Content::LoadTemplate("Landscapes/Meadow/Landscape"));
    terrain = landscape->GetBelow<QuickTerrain2D::QuickTerrain>();
    terrain->agent = SceneObject::Create("Agent").transform;
    terrain->blocks_total = 6;
  }

  static void Frames(int count) {
    for (int i = 0; i < count; i++) Loop::Frame(1 / 60.0f);
  }
  void DriveTo(float x) {
    // The agent jumps to x in one go, and the terrain then gets 60 frames of 1/60 s, one second,
    // to react.
    terrain->agent->SetPosition({x, 0});
    Frames(60);
  }
  Ref<QuickTerrain2D::Block> BlockAt(int index) const {
    for (const auto& block : terrain->AllBlocks())
      if (block->index == index) return block;
    // Null means that no block has this index at the moment.
    return nullptr;
  }
  void Insert(const std::string& name, int index) {
    auto action = std::make_shared<QuickTerrain2D::InsertBlockAction>();
    action->block = Content::LoadTemplate("Landscapes/CustomBlocks/" + name)->Get<QuickTerrain2D::CustomBlock>();
    terrain->AddSingleAction(action, index, 0);
  }
  void ChangeNoise(const std::string& name, int from, int to) {
    auto action = std::make_shared<QuickTerrain2D::ChangeNoiseAction>();
    action->noise = Content::Load<QuickTerrain2D::NoiseList>("Data/Landscapes/Noises/" + name);
    terrain->AddRangeAction(action, from, to, 1);
  }

  Ref<SceneObject> landscape;
  Ref<QuickTerrain2D::QuickTerrain> terrain;
};
