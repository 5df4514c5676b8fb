/*
 * Generates landscapes from templates and checks the blocks, their meshes and colliders, the props
 * strewn on them and the events that change them on the way. Most tests set up the terrain of the
 * fixture first, by actions tied to block indices or by listeners, then call ForceGeneration and
 * look at blocks by index. The order matters, because an action affects the blocks made from its
 * index on and leaves earlier ones as they are. Moving the agent makes further blocks and puts
 * distant ones to sleep.
 */
#include "game/modes/tankworld/terrain/items/ItemGenerator.h"
#include "game/modes/tankworld/terrain/mesh/MeshStructure.h"
#include "runtime/graphics/renderers/MeshRenderer.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/EdgeCollider.h"
#include "tests/terrain/TerrainTest.h"

namespace QuickTerrain2D {
namespace {
using Terrain = TerrainTest;

TEST(TerrainNoise, HashesAlikeOnEveryMachine) {
  // Exact equality is meant: a hash that differed in the last digit would lay other ground on
  // another machine.
  EXPECT_EQ(NoiseSample::uniform_value(0, 0), -0.281790972f);
  EXPECT_EQ(NoiseSample::uniform_value(-5, 2147483647), 0.482624948f);
  // Halfway between -1 and 0 the result is the mean of the two. Rounding towards zero instead of
  // down would take the wrong neighbours.
  EXPECT_NEAR(NoiseSample::interpolated_uniform_value(-0.5f, 9),
              (NoiseSample::uniform_value(0, 9) + NoiseSample::uniform_value(-1, 9)) / 2, 1e-6);
}

TEST_F(Terrain, RunsOnWithoutStepKinkOrSeamAndIsNeverTooSteep) {
  ChangeNoise("Mountains", 1, 6);
  ChangeNoise("Plateau", 6, 11);
  ChangeNoise("Mountains", 11, 16);
  for (auto [name, index] : {std::pair{"Hump", 3}, {"Washboard", 8}, {"Terrace", 10}, {"Hollow", 14}, {"Finish", 19}})
    Insert(name, index);
  terrain->blocks_total = 20;
  for (int seed = 1; seed <= 30; seed++) {
    SCOPED_TRACE(seed);
    terrain->master_seed.value = seed * 7919;
    // The blocks of the previous seed have to go, or they would be compared again.
    terrain->ImidiateClear();
    terrain->ForceGeneration();
    for (int index = 1; index < 20; index++) {
      SCOPED_TRACE(index);
      Ref<Block> left = BlockAt(index - 1), right = BlockAt(index);
      const auto &before = left->get_mesh("road")->MeshFilter()->Corners(),
                 &after = right->get_mesh("road")->MeshFilter()->Corners();
      // Corners run along the upper side from left to right and then back along the lower one.
      // With 41 points, end is 40: corner 40 is the upper right one, 41 the lower right one, and
      // the last lies below the first.
      size_t end = left->points.size() - 1;
      ASSERT_LT(Distance(left->transform.ToWorld(before[end].place), right->transform.ToWorld(after.front().place)),
                1e-3);
      ASSERT_LT(Distance(left->transform.ToWorld(before[end + 1].place), right->transform.ToWorld(after.back().place)),
                1e-3);
      // A texture repeats with every whole number, so seams at 3.98 and 0.98 match. The remainder
      // goes to the nearest whole, so 0.9999 against 0 counts as a gap of 0.0001.
      ASSERT_NEAR(std::remainder(left->right_seam("road") - right->left_seam("road"), 1), 0, 1e-4);
      // The last piece of one block and the first of the next may differ by less than 6 degrees.
      ASSERT_LT(std::fabs(SignedAngle(left->points[end] - left->points[end - 1], right->points[1] - right->points[0])),
                6);
      ASSERT_LT(std::fabs(Vector2(right->points[20] - right->points[0]).Angle()), 32);
    }
  }
}

TEST_F(Terrain, SleepsBehindComesBackAndGrowsOneBlockLeftOfTheStart) {
  std::vector<int> made;
  terrain->on_generation_over.Add<QuickTerrain>(terrain, [&](Ref<Block> block) { made.push_back(block->index); });
  // Blocks are 40 wide, so 50 lies on block 1. Its 41 points are one for each unit, both ends
  // included.
  terrain->agent->SetPosition({50, 0});
  terrain->ForceGeneration();
  EXPECT_EQ(terrain->gen_distance, 40);
  EXPECT_EQ(BlockAt(1)->points.size(), 41u);
  int props = BlockAt(1)->transform.ChildCount();

  terrain->agent->SetPosition({190, 0});
  Frames(1);
  EXPECT_EQ(made.back(), 6);
  // The ground is there after one frame, but the props follow over later frames. The count after
  // the drive has to be higher.
  int atOnce = BlockAt(6)->transform.ChildCount();
  DriveTo(190);
  EXPECT_GT(BlockAt(6)->transform.ChildCount(), atOnce);
  EXPECT_FALSE(BlockAt(1)->object.IsActive());
  DriveTo(-500);
  // No index comes twice, so a block that was left behind is woken and not made anew. However far
  // the agent goes to the left, -1 is the last block there.
  EXPECT_EQ(made, (std::vector{1, 2, 3, 4, 5, 6, 7, 8, 9, -1}));
  EXPECT_EQ(terrain->VisibleBlocks().size(), 6u);
  EXPECT_TRUE(BlockAt(1)->object.IsActive());
  EXPECT_EQ(BlockAt(1)->transform.ChildCount(), props);
  // The block on the left has to end at height 0, where the start begins.
  EXPECT_NEAR(BlockAt(-1)->transform.ToWorld(BlockAt(-1)->points.back()).y, 0, 1e-4);
}

TEST_F(Terrain, IsGoneAtOnceWhenCleared) {
  terrain->ForceGeneration();
  EXPECT_NEAR(Physics::Ray({30, 50}, {0, -1}).place.y, 0, 0.1);
  terrain->ImidiateClear();
  // No frame passes between the clearing and this ray, so the colliders have to be gone together
  // with the blocks.
  EXPECT_FALSE(Physics::Ray({30, 50}, {0, -1}));
  EXPECT_TRUE(terrain->AllBlocks().empty());
}

TEST_F(Terrain, GivesACopyTheSameGroundAndProps) {
  ChangeNoise("Mountains", 1, 4);
  Insert("Hump", 2);
  auto laid = [](Ref<QuickTerrain> which) {
    which->ForceGeneration();
    std::vector<Vector3> places;
    for (const auto& each : which->GetAllBelow<Transform>()) places.push_back(each->Position());
    return places;
  };
  std::vector<Vector3> first = laid(terrain);
  EXPECT_EQ(laid(Copy(landscape)->GetBelow<QuickTerrain>()), first);
  terrain->ImidiateClear();
  // Another seed has to give other places, or the equality above would prove nothing.
  terrain->master_seed.value++;
  EXPECT_NE(laid(terrain), first);
}

TEST_F(Terrain, LetsAListenersBlockOverruleTheEventsAndRefusesOneOutOfTurn) {
  ExpectError("Inserting allowed");
  Insert("Hump", 2);
  Ref<CustomBlock> hollow = Content::LoadTemplate("Landscapes/CustomBlocks/Hollow")->Get<CustomBlock>();
  terrain->on_generation.Add<QuickTerrain>(terrain, [&](int index) {
    // The event has already chosen the Hump for this index, but the listener's block has to win.
    if (index == 2) terrain->InsertCustomBlock(hollow);
  });
  terrain->ForceGeneration();
  EXPECT_EQ(BlockAt(2)->CustomBlockName, "Hollow");
  // No block is being generated now, so this is refused with the expected error and must not turn
  // up in a block made later.
  terrain->InsertCustomBlock(hollow);
  DriveTo(200);
  EXPECT_FALSE(BlockAt(6)->custom);
}

TEST_F(Terrain, FadesAChangeOfNoiseInOverItsIterations) {
  auto taller = std::make_shared<ModifyNoiseSampleApplyAction>();
  // The first entry gives sample 0 an amplitude of 9. The second names sample 7, which the noise
  // lacks, and has to be reported without spoiling the first.
  taller->data = {{0, 9, 50, 1}, {7}};
  taller->iterations = 2;
  terrain->AddSingleAction(taller, 2, 1);
  ExpectError("unacceptable sample index in 'modify noise' action");
  terrain->ForceGeneration();
  auto amplitude = [&](int index) { return BlockAt(index)->noise.samples[0].Amplitude(); };
  // Two iterations go half of the way each: from 5 the amplitude would be 7 at block 2 and 9 at
  // block 3. After that no second noise is left to blend.
  EXPECT_FLOAT_EQ(amplitude(2), (amplitude(1) + 9) / 2);
  EXPECT_FLOAT_EQ(amplitude(3), 9);
  EXPECT_FALSE(BlockAt(4)->secondary_noise);
}

TEST_F(Terrain, OutlivesBadSettings) {
  ExpectError("cusotm block is not set");
  ExpectError("its distance is not above 0");
  ExpectError("its zones have no length");
  ExpectError("Noise list is required");
  terrain->actions.clear();
  terrain->AddSingleAction(std::make_shared<InsertBlockAction>(), 0, 1);
  terrain->ForceGeneration();
  EXPECT_FALSE(BlockAt(0)->custom);

  // Neither set may be taken in: one has no distance to step by, the other masks without any
  // zones.
  ItemSet dense, masked;
  dense.distance = 0;
  masked.masking = true;
  terrain->AddItem(dense);
  terrain->AddItem(masked);
  EXPECT_FALSE(terrain->GetItemRule("set", true));

  terrain->ImidiateClear();
  terrain->noise_list = nullptr;
  terrain->ForceGeneration();
  EXPECT_TRUE(terrain->AllBlocks().empty());
}

TEST_F(Terrain, StrewsNoMoreOfASetThatWasRemoved) {
  auto removal = std::make_shared<RemoveItemAction>();
  removal->item = Content::Load<ItemGenerator>("Data/Landscapes/Meadow/Stones");
  terrain->AddSingleAction(removal, 3, 1);
  int lastBlock = 0;
  terrain->on_item_generated.Add<QuickTerrain>(terrain, [&](const ItemGenerationData& placed) {
    if (placed.set->name == "Stones") lastBlock = placed.block->index;
  });
  terrain->ForceGeneration();
  EXPECT_EQ(lastBlock, 2);
  // The removal stops the strewing but leaves the rule itself to be found.
  EXPECT_TRUE(terrain->GetItemRule("Stones", false));
}

TEST_F(Terrain, StrewsASetFromTheBlockThatAddsItAndNoOtherAfterAReplacement) {
  auto addition = std::make_shared<AddItemAction>();
  addition->item = Content::Load<ItemGenerator>("Data/Landscapes/Meadow/Stones");
  // Taken out of the terrain's own list, so that stones can come only from the action.
  std::erase(terrain->item_generators, addition->item);
  auto replacement = std::make_shared<ReplaceItemsAction>();
  replacement->items = {Content::Load<ItemGenerator>("Data/Landscapes/Meadow/Tufts")};
  terrain->AddSingleAction(addition, 2, 1);
  terrain->AddSingleAction(replacement, 4, 1);
  std::map<int, std::set<std::string>> sets;
  terrain->on_item_generated.Add<QuickTerrain>(
      terrain, [&](const ItemGenerationData& placed) { sets[placed.block->index].insert(placed.set->name); });
  terrain->ForceGeneration();
  EXPECT_FALSE(sets[1].contains("Stones"));
  EXPECT_TRUE(sets[2].contains("Stones"));
  EXPECT_EQ(sets[4], std::set<std::string>{"Tufts"});
}

TEST_F(Terrain, InsertsOneOfASetOfBlocksByWeight) {
  auto pieceOf = [](const std::string& name) {
    return Content::LoadTemplate("Landscapes/CustomBlocks/" + name)->Get<CustomBlock>();
  };
  auto action = std::make_shared<InsertRandomBlockAction>();
  // A weight of 0 is never drawn, so the outcome is certain although the choice is random.
  action->blocks.blocks = {{pieceOf("Hollow"), 0}, {pieceOf("Hump"), 3}};
  terrain->AddSingleAction(action, 2, 1);
  terrain->ForceGeneration();
  EXPECT_FALSE(BlockAt(1)->custom);
  EXPECT_EQ(BlockAt(2)->CustomBlockName, pieceOf("Hump")->object.Name());
}

TEST_F(Terrain, AddsToASampleOfItsNoiseOrAssignsIt) {
  auto addition = std::make_shared<ModifyNoiseSampleAction>();
  auto assignment = std::make_shared<ModifyNoiseSampleApplyAction>();
  addition->data = {{.index = 0, .amplitude = 2}};
  assignment->data = {{.index = 0, .amplitude = 0.5f, .length = 30, .smoothnes = 1}};
  terrain->AddSingleAction(addition, 2, 1);
  terrain->AddSingleAction(assignment, 4, 1);
  terrain->ForceGeneration();
  auto amplitudeAt = [&](int index) { return BlockAt(index)->noise.samples[0].Amplitude(); };
  // The addition outlasts its block and is made only once: block 3 still has 2 more than block 1.
  EXPECT_FLOAT_EQ(amplitudeAt(3), amplitudeAt(1) + 2);
  // The assignment puts its own value in place of the sum reached so far.
  EXPECT_FLOAT_EQ(amplitudeAt(4), 0.5f);
}

TEST_F(Terrain, ChangesItsStripsOnlyForTheBlocksToCome) {
  auto canyon = Content::Load<MeshStructure>("Data/Landscapes/Canyon/Meshes");
  auto paint = std::make_shared<ReplaceMeshMaterialAction>();
  paint->mesh_name = canyon->meshes[0].name;
  // The material is put on the strip of that name alone, so strip 1 stays as it was until block 4
  // takes over the whole canyon setup.
  paint->material = canyon->meshes[0].material;
  auto setup = std::make_shared<ChangeMeshStructureAction>();
  setup->mesh_setup = canyon;
  terrain->AddSingleAction(paint, 2, 1);
  terrain->AddSingleAction(setup, 4, 1);
  terrain->ForceGeneration();
  auto isCanyon = [&](int index, int strip) {
    return BlockAt(index)->meshes[strip]->MeshFilter()->material == canyon->meshes[strip].material;
  };
  EXPECT_FALSE(isCanyon(1, 0));
  EXPECT_TRUE(isCanyon(2, 0));
  EXPECT_FALSE(isCanyon(3, 1));
  EXPECT_TRUE(isCanyon(4, 1));
}

TEST_F(Terrain, BoundsTheSolidObstaclesThatStillStandOnABlock) {
  terrain->ForceGeneration();
  Block& block = *BlockAt(1);
  float left = block.transform.Position().x;
  // Only the first two may count, which gives the middle (4 + 8) / 2 = 6 and (1 + 5) / 2 = 3. The
  // third lies above the limit of 30, and the fourth is beyond the block's width of 40.
  for (Vector2 place : {Vector2{4, 1}, {8, 5}, {12, 40}, {60, 1}}) {
    SceneObject& crate = SceneObject::Create("Crate");
    crate.transform.SetPosition({left + place.x, place.y});
    crate.Add<BoxCollider>();
    block.Obstacles.push_back(crate);
  }
  block.MeasureObstacles(30);
  EXPECT_NEAR(block.ObstacleBounds.center.x, left + 6, 0.1f);
  EXPECT_NEAR(block.ObstacleBounds.center.y, 3, 0.1f);
}

TEST_F(Terrain, LaysEachKindOfEdgeAlongATopStrip) {
  using Kind = GeneratedMesh::ColliderType;
  MeshGenerator strip;
  strip.type = MeshGenerator::MeshType::top;
  const std::pair<Kind, std::vector<Vector2>> cases[] = {
      {Kind::edge_top, {{0, 11}, {4, 13}}},
      {Kind::edge_center, {{0, 10.5f}, {4, 12.5f}}},
      {Kind::edge_bottom, {{4, 12}, {0, 10}}},
      {Kind::edge_perimeter, {{0, 11}, {4, 13}, {4, 12}, {0, 10}, {0, 11}}}};
  // Here the strip lies from 10 to 11 above the line it is built on. The order of the points is
  // checked as well: the bottom edge runs from right to left, and the perimeter repeats its first
  // point to close.
  for (const auto& [kind, points] : cases) {
    strip.collider_type = kind;
    Ref<GeneratedMesh> mesh =
        strip.build_mesh({{0, 0}, {4, 2}}, {}, nullptr, nullptr, true, QuickTerrain::rendererSettings);
    mesh->build_collider();
    ASSERT_EQ(mesh->GetAll<Collider>().size(), 1u);
    EXPECT_EQ(mesh->Get<EdgeCollider>()->Points(), points);
  }
}

TEST_F(Terrain, RunsEachKindOfEventAtItsBlocks) {
  struct Counter : EventAction {
    Counter() : EventAction("count") {}
    void Action(QuickTerrain&) override { count++; }
    int count = 0;
  };
  using Kind = IndexEvent::EType;
  struct Case {
    Kind type;
    int start, end, step;
    std::vector<int> blocks;
  };
  // A repeat takes the multiples of its step on both sides of 0 and pays no heed to its start;
  // with step 0 it runs at 0 alone. A range includes both ends and may run downwards. A ray goes
  // on from its start in the direction of its step, so 4 with step -3 gives 4, 1 and -2, and with
  // step 0 it never runs. An event for the first block is not run by Check at these indices.
  for (const Case& each :
       {Case{Kind::single, 2, 0, 1, {2}}, Case{Kind::repeat, 1, 0, 4, {-4, 0, 4}}, Case{Kind::repeat, 1, 0, 0, {0}},
        Case{Kind::range, 1, 5, 2, {1, 3, 5}}, Case{Kind::range, 3, -1, -2, {-1, 1, 3}},
        Case{Kind::ray, 4, 0, -3, {-2, 1, 4}}, Case{Kind::ray, 4, 0, 0, {}}, Case{Kind::firstBlock, 1, 5, 1, {}}}) {
    auto counter = std::make_shared<Counter>();
    IndexEvent event;
    event.actions = {counter};
    std::tie(event.type, event.start, event.end, event.step) = std::tie(each.type, each.start, each.end, each.step);
    std::vector<int> blocks;
    for (int index = -4; index <= 7; index++) {
      event.Check(index, *terrain);
      // Reads the count and sets it back to 0, so that each index is judged by itself.
      if (std::exchange(counter->count, 0)) blocks.push_back(index);
    }
    EXPECT_EQ(blocks, each.blocks) << event.get_label();
  }
}

TEST(TerrainActions, ComeBackFromTheirStoredFormGroupedByKind) {
  IndexEvent event;
  // Each action is put in front of the earlier ones, so the order below can only come from the
  // grouping when they are stored and restored.
  for (const std::string& kind : EventAction::all_actions())
    if (auto action = EventAction::CreateAction(kind)) event.actions.insert(event.actions.begin(), action);
  event.StoreActions();
  event.RestoreActions();
  ASSERT_EQ(event.actions.size(), 10u);
  EXPECT_EQ(event.actions[0]->name, "insert block");
  // The cast shows that an action comes back as its own type, not merely under its name.
  EXPECT_TRUE(std::dynamic_pointer_cast<ModifyNoiseSampleApplyAction>(event.actions[8]));
}

TEST(TerrainItems, StandOnMultiplesOfTheirDistanceFromTheStartOutwards) {
  ItemSet set;
  set.distance = 5;
  set.init(1, 1);
  EXPECT_EQ(set.Candidates(22, 42), (std::vector<float>{25, 30, 35, 40}));
  set.init(1, -1);
  // Leftwards the near end 0 is included and the far end -20 is not, so the block beyond can take
  // -20 without a double.
  EXPECT_EQ(set.Candidates(-20, 0), (std::vector<float>{0, -5, -10, -15}));
}

TEST_F(Terrain, SnapsTheEndOfACustomBlockAndTakesItsHandleAlong) {
  CustomBlock& block = SceneObject::Create("Ramp").Add<CustomBlock>();
  block.Reset();
  // The end may only lie where a block ends, so 27 snaps to 40 while the height 2 is kept. Point 2
  // is its handle and has to follow, to 5 before the end at the same height.
  block.set_point(3, {27, 2});
  EXPECT_EQ(block.get_point(2), Vector3(35, 2));
  EXPECT_EQ(block.calculate_vertices().size(), 31u);
  EXPECT_EQ(block.calculate_vertices().back(), Vector3(40, 2));
}
}  // namespace
}  // namespace QuickTerrain2D
