/*
 * Checks the edges of the battlefield: the ground that pits are cut from, the trigger that
 * switches off what strays into it, and the pit that follows a digger.
 */
#include "game/level/props/GameBounds.h"
#include "game/level/props/LevelPit.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/PolygonCollider.h"
#include "tests/level/LevelTest.h"

using FieldBounds = LevelTest;
using Logic::Additional::GameBounds;

TEST_F(FieldBounds, CutPitsThatStayOpen) {
  SceneObject& field = SceneObject::Create("Field");
  // The field stays inactive until it has been given its ground collider.
  field.SetActive(false);
  PolygonCollider& ground = field.Add<PolygonCollider>();
  ground.SetPaths({{{-40, -5}, {-40, 0}, {40, 0}, {40, -5}}});
  GameBounds& bounds = field.Add<GameBounds>();
  bounds.groundCollider = ground;
  field.SetActive(true);
  bounds.OnCreated();
  auto edges = [&] {
    std::vector<float> all;
    // Corners run from the lower left over the top to the lower right, so the first and the third
    // give a piece's left and right end.
    for (int i = 0; i < ground.PathCount(); i++) all.insert(all.end(), {ground.Path(i)[0].x, ground.Path(i)[2].x});
    return all;
  };
  bounds.MakeGroundPit(-5, 5);
  EXPECT_EQ(edges(), (std::vector<float>{-40, -5, 5, 40}));
  // This overlaps the pit from -5 to 5, and the two become one from -5 to 10.
  bounds.MakeGroundPit(0, 10);
  EXPECT_EQ(edges(), (std::vector<float>{-40, -5, 10, 40}));
  bounds.MakeGroundPit(Vector2{20, 0}, 2);
  // A single number takes away all ground to the left of it, while a place with a 2 cuts 2 to each
  // side, from 18 to 22.
  bounds.MakeGroundPit(12);
  EXPECT_EQ(edges(), (std::vector<float>{12, 18, 22, 40}));
  bounds.ResetGround();
  EXPECT_EQ(edges(), (std::vector<float>{-40, 40}));
}

TEST_F(FieldBounds, SwitchOffWhatStraysButNotADrill) {
  SceneObject& edge = SceneObject::Create("Edge");
  edge.Add<BoxCollider>().SetTrigger(true);
  edge.Add<GameBounds>();
  // Both things are built alike and lie in the trigger; only the name decides which one stays.
  for (auto [name, stays] : {std::pair{"Arm", false}, {"Boer", true}}) {
    SceneObject& thing = SceneObject::Create(name);
    thing.Add<Body>();
    thing.Add<BoxCollider>();
    Wait(0.1f);
    EXPECT_EQ(thing.IsActive(), stays) << name;
  }
}

TEST_F(FieldBounds, HaveAPitThatOnlySinksAndWidens) {
  Transform& digger = SceneObject::Create("Digger").transform;
  auto& pit = SceneObject::Create("Pit").Add<Logic::Additional::LevelPit>();
  pit.digger = digger;
  pit.EnableFollowByY();
  // The second place is higher, yet the pit must keep the depth and width that the first one gave
  // it.
  for (Vector2 place : {Vector2{-5.2f, -10}, {0, 0}}) {
    digger.SetPosition(place);
    Wait(2);
    EXPECT_NEAR(pit.transform.Position().y, -5.9f, 0.01f);
    EXPECT_NEAR(pit.transform.LocalScale().x, 3, 0.01f);
  }
}
