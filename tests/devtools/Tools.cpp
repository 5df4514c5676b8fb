/*
 * Drives the developers' tools as a user would, with clicks, wheel turns and touches, and runs the
 * authoring tools on small trees of objects. Wheel and touches take effect when frames run, so
 * Frames() stands between such an action and its check. The authoring tests need no frames, as
 * CreateDebris() and RestuckParts() have done their work on return.
 */
#include <gtest/gtest.h>

#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/part/SimpleWeaponPart.h"
#include "game/devtools/authoring/Track.h"
#include "game/devtools/authoring/WeaponCreator.h"
#include "game/devtools/authoring/WeaponDebrisCreator.h"
#include "game/devtools/editors/TestUnitInformation.h"
#include "game/devtools/panel/DebugButton.h"
#include "game/devtools/panel/LambdaCommand.h"
#include "game/devtools/panel/ToggleCommand.h"
#include "game/devtools/trials/ManagerSpeedGame.h"
#include "game/devtools/widgets/CustomDropDown.h"
#include "game/devtools/widgets/FilteredDropdown.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/InputField.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Input.h"
#include "runtime/input/Mouse.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"
#include "tests/ExpectError.h"

namespace {
class DevtoolsTest : public testing::Test {
 protected:
  // Made anew for each test, so that a search by name finds no object of an earlier one.
  Scene& scene = Scenes::MakeEmpty("Test");

  static void Frames(int count = 2) {
    while (count--) Loop::Frame(1 / 60.f);
  }
  static Transform& Make(const std::string& name, Ref<Transform> parent = nullptr) {
    return SceneObject::Create(name, parent).transform;
  }
  static Transform& MakePart(const std::string& name, Transform& parent) {
    return Make(name, parent).object.Add<SimpleWeaponPart>().transform;
  }
  static Transform& Workbench() {
    Transform& bench = Make("Workbench");
    bench.object.SetActive(false);
    return bench;
  }
};

TEST_F(DevtoolsTest, AChoiceInAFilteredListCountsInTheWholeList) {
  Ref<FilteredDropdown> list = Copy(Content::LoadTemplate("Debug/Elements/FilteredDropdown"))->Get<FilteredDropdown>();
  std::vector<int> told;
  list->onValueChanged.Add(list, [&](int index) { told.push_back(index); });
  list->AddOptions({"Enemy_Ground_Boar", "Enemy_island_balk", "ENEMY_ISLAND_CANNON_2"});
  list->filterToggle->Click();
  // The words may come in another order and case, parted by spaces or a dash; only the third
  // option has all three.
  list->filter->SetValue(" cannon-enemy  island");
  list->dropdown->Show();
  Frames();
  ASSERT_EQ(list->dropdown->Options().size(), 1u);

  // This option is the only one in the filtered list, yet the listener is told 2, its index in the
  // whole list.
  SceneObject::FindInScenes("ENEMY_ISLAND_CANNON_2")->Get<Button>()->Click();
  Frames();
  EXPECT_EQ(list->dropdown->Options().size(), 3u);
  EXPECT_FALSE(list->dropdown->IsShown());
  list->SetValue(1);
  Frames();
  EXPECT_EQ(told, (std::vector{2, 1}));
}

TEST_F(DevtoolsTest, AButtonHearsOnlyItsPresentCommand) {
  using namespace IngameDebug;
  GameDebugControl::settings = Content::Load<GameDebugSettings>("Data/GameDebugSettings");
  Ref<Button> control = Copy(Content::LoadTemplate("Debug/Elements/Button"))->Get<Button>();
  DebugButton button(control);
  // Fails the test if it runs. Once replaced, it must also have no listener left, or its changes
  // would still reach the button.
  auto old = std::make_shared<LambdaCommand>("old", [] { ADD_FAILURE(); });
  button.SetCommand(old);
  button.SetCommand(
      std::make_shared<LambdaCommand>("new", [](LambdaCommand& self) { self.SetName(self.Name() + "!"); }));
  control->Click();
  EXPECT_EQ(control->GetBelow<Text>()->text, "new!");
  EXPECT_TRUE(old->OnStateChanged.IsEmpty());

  button.ResetButton();
  ExpectError("There is no related command");
  control->Click();
}

TEST_F(DevtoolsTest, TimeRunsAsUsualAfterTheSpeedControlHadStoppedIt) {
  ManagerSpeedGame& control = Make("Speed").object.Add<ManagerSpeedGame>();
  control.speed = 0.05f;
  control.Enable();
  // A single turn down brings the speed from 0.05 to 0 and not below it.
  Mouse::Turn(-1);
  Frames();
  EXPECT_EQ(Time::scale, 0);

  control.Disable();
  int before = Time::steps;
  // Sixty frames make one second, in which about 50 steps are expected; had the speed stayed at 0,
  // there would be none.
  Frames(60);
  EXPECT_NEAR(Time::steps - before, 50, 1);
}

TEST_F(DevtoolsTest, APinchChangesTheSpeedUpToItsLimit) {
  ManagerSpeedGame& control = Make("Speed").object.Add<ManagerSpeedGame>();
  control.Enable();
  Input::Press(0, {100, 100});
  Input::Press(1, {200, 100});
  Frames();
  // The fingers start 100 apart. With the second at 240 they are 140 apart, which gives 1.2; at
  // 9000 the speed is held at 30.
  for (auto [x, speed] : {std::pair(240.f, 1.2f), {9000.f, 30.f}}) {
    Input::Move(1, {x, 100});
    Frames();
    EXPECT_FLOAT_EQ(Time::scale, speed);
  }
  // Input and time are shared by the tests, so fingers left down or a changed speed would reach
  // the next one.
  Input::Release(0);
  Input::Release(1);
  control.Disable();
  Frames();
}

TEST_F(DevtoolsTest, TheUnitFilterTellsKindsApart) {
  using Row = IngameDebug::TestUnitInformation;
  for (auto [unit, kind] :
       {std::pair("Enemy_island_cannon", "Island"), {"Enemy_Ground_Boar", "Ground"}, {"Enemy_Fly_Fish", "Flying"}})
    for (std::string asked : {"Island", "Ground", "Flying", "Secret"})
      EXPECT_EQ(Row::IsEnemyEqualType(unit, asked), asked == kind) << unit << " " << asked;
}

TEST_F(DevtoolsTest, DebrisHoldersAreTheFlattenedPartsInTheOrderOfTheirNumbers) {
  Transform& bench = Workbench();
  WeaponDebrisCreator& creator = bench.object.Add<WeaponDebrisCreator>();
  creator.CatapultHolder = Make("Parts", bench);
  creator.DestroyedHolder = Make("Debris", bench);
  Transform& top = MakePart("2", *creator.CatapultHolder);
  MakePart("10", MakePart("1", top)).SetPosition({3, 4, 0});
  // The part 7 hangs below Rope, which is no part itself, and the search does not go past it, so 7
  // gets no holder.
  MakePart("7", Make("Rope", top));
  creator.CreateDebris();
  // A second run must replace the holders of the first and not add to them.
  creator.CreateDebris();

  std::string names;
  for (const Ref<Transform>& holder : creator.DestroyedHolder->Children()) names += holder->Name() + " ";
  // The names are sorted as numbers; as text, 10 would come before 2.
  EXPECT_EQ(names, "1 2 10 ");
  EXPECT_EQ(creator.DestroyedHolder->Child(2)->Position(), (Vector3{3, 4, 0}));
}

TEST_F(DevtoolsTest, ADrawingBecomesPartsAndTheirDebris) {
  Transform& bench = Workbench();
  WeaponCreator& parts = bench.object.Add<WeaponCreator>();
  WeaponDebrisCreator& debris = bench.object.Add<WeaponDebrisCreator>();
  parts.weaponAtlasPath = debris.weaponAtlasPath = "Units/Cannon";
  parts.CatapultHolder = debris.CatapultHolder = Make("Parts", bench);
  debris.DestroyedHolder = Make("Debris", bench);
  // The parts have to exist before the debris is made, since its sprites are matched to them by
  // the beginning of their names.
  parts.CreateDebris();
  ASSERT_GT(parts.CatapultHolder->ChildCount(), 1);
  EXPECT_EQ(parts.CatapultHolder->Child(0)->Get<SpriteRenderer>()->order, -4380);

  Ref<Transform> barrel = parts.CatapultHolder->Find("Barrel");
  barrel->object.SetName("Barr");  // so that the sprite's name goes on from it
  debris.CreateDebris();
  EXPECT_EQ(barrel->Get<WeaponPart>()->destroyedPart->particleList.size(), 1u);
}

TEST_F(DevtoolsTest, AReflectedPieceOfTrackStillMeetsItsNeighbours) {
  TankMode::Track& track = Make("Track").object.Add<TankMode::Track>();
  std::vector<Ref<TankMode::TrackPart>> pieces;
  for (int i = 0; i < 3; i++) {
    Transform& piece = Make("Slope", track.transform);
    pieces.push_back(piece.object.Add<TankMode::TrackPart>());
    pieces[i]->inPort = Make("In", piece);
    pieces[i]->outPort = Make("Out", piece);
    pieces[i]->outPort->SetLocalPosition({10, -2, 0});
  }
  pieces[1]->Reflect();
  track.RestuckParts();
  // A plain piece falls by 2 over a length of 10, and the reflected one rises by 2. So the pieces
  // end at (10, -2), (20, 0) and (30, -2); without the reflection the last would end at (30, -6).
  EXPECT_EQ(pieces[1]->InPort()->Position(), (Vector3{10, -2, 0}));
  EXPECT_EQ(pieces[2]->OutPort()->Position(), (Vector3{30, -2, 0}));
}
}  // namespace
