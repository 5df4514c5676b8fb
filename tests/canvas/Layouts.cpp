/*
 * Builds small trees of rectangles under a row, a column or a grid and compares the places of the
 * children as one line of text. Places() updates the canvases before it reads, so it is also the
 * call that lets a change take effect. The group's pivot is its upper left corner, which makes a
 * child's bounds count from there.
 */
#include <gtest/gtest.h>

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/layout/GridLayout.h"
#include "runtime/canvas/layout/LineLayout.h"
#include "runtime/canvas/layout/SizeFitter.h"
#include "runtime/object/Scene.h"

namespace {
class LayoutsTest : public testing::Test {
 protected:
  // The scene must be declared before the group, as members are made in this order and the group
  // belongs in the new scene.
  Scene& scene = Scenes::MakeEmpty("Test");
  RectTransform& group = RectTransform::Create("group");

  void SetUp() override {
    group.SetPivot({0, 1});
    group.SetSize({300, 100});
  }
  RectTransform& AddChild(Vector2 size) {
    RectTransform& child = RectTransform::Create("child", group);
    child.SetSize(size);
    return child;
  }
  // Left edge, distance from the upper edge, width and height of each child.
  std::string Places() {
    Canvas::UpdateAll();
    std::string places;
    for (const Ref<Transform>& child : group.Children()) {
      Rect bounds = static_cast<RectTransform&>(*child).Bounds();
      for (float number : {bounds.x, -bounds.Max().y, bounds.width, bounds.height})
        places += std::to_string(RoundToInt(number)) + " ";
      places += "| ";
    }
    return places;
  }
};

TEST_F(LayoutsTest, PlaceChildrenInARow) {
  RowLayout& row = group.object.Add<RowLayout>();
  row.margins = {10, 10, 5, 5};
  row.spacing = 20;
  AddChild({50, 30});
  RectTransform& second = AddChild({30, 50});
  EXPECT_EQ(Places(), "10 5 50 30 | 80 5 30 50 | ");
  row.alignment = Alignment::MiddleCenter;
  // The children and the gap take 100 of the 280 between the margins; half of the remaining 180
  // plus the margin of 10 gives 100. Upright, (90 - 30) / 2 + 5 = 35.
  EXPECT_EQ(Places(), "100 35 50 30 | 170 25 30 50 | ");

  row.setsWidth = row.setsHeight = true;
  second.object.Add<LayoutElement>().best = {40, 60};
  second.Get<LayoutElement>()->share = {1, -1};
  // Without the gap 260 are left: the second gets its wished 40 and, as the only one with a share,
  // the other 220.
  EXPECT_EQ(Places(), "10 50 0 0 | 30 20 260 60 | ") << "one without a wish gets nothing, one with a share the rest";
  row.spreadsAcross = true;
  // Now the 220 are split evenly: 0 + 110 and 40 + 110.
  EXPECT_EQ(Places(), "10 50 110 0 | 140 20 150 60 | ");
}

TEST_F(LayoutsTest, FitAroundNestedContentAtOnce) {
  ColumnLayout& column = group.object.Add<ColumnLayout>();
  column.margins = {1, 2, 3, 4};
  column.spacing = 10;
  SizeFitter& fitter = group.object.Add<SizeFitter>();
  AddChild({50, 30});
  RectTransform& inner = AddChild({1, 1});
  inner.object.Add<SizeFitter>().across = Fit::Free;
  inner.object.Add<LayoutElement>().best = {0, 200};
  EXPECT_EQ(Places(), "1 3 50 30 | 1 43 1 200 | ");
  // The margins are left, right, upper and lower: 50 + 1 + 2 across, and 3 + 30 + 10 + 200 + 4
  // upright. The inner height of 200 must be settled before the outer one, within the same update.
  EXPECT_EQ(group.Size(), (Vector2{53, 247}));

  fitter.SetEnabled(false);
  group.SetSize({10, 10});
  Places();
  EXPECT_EQ(group.Size(), (Vector2{10, 10}));
  fitter.SetEnabled(true);
  Places();
  EXPECT_EQ(group.Size(), (Vector2{53, 247}));
}

TEST_F(LayoutsTest, LeaveATweenedChildAloneUntilSomethingChanges) {
  group.object.Add<RowLayout>();
  RectTransform& child = AddChild({50, 30});
  Places();
  child.SetPlace({200, 0});
  // The place is that of the child's middle, so its left edge is at 200 - 25. The layout has not
  // pulled it back, though the canvases were updated.
  EXPECT_EQ(Places().substr(0, 4), "175 ");
  AddChild({50, 30});
  EXPECT_EQ(Places(), "0 0 50 30 | 50 0 50 30 | ");
}

TEST_F(LayoutsTest, FillAGridRowByRow) {
  GridLayout& grid = group.object.Add<GridLayout>();
  grid.cellSize = {80, 20};
  grid.spacing = {20, 5};
  group.object.Add<SizeFitter>().across = Fit::Free;
  for (int i = 0; i < 4; i++) AddChild({1, 1});
  // Three cells and two gaps need 280 of the 300; a fourth would need 380. The next row starts at
  // 20 + 5.
  EXPECT_EQ(Places(), "0 0 80 20 | 100 0 80 20 | 200 0 80 20 | 0 25 80 20 | ");
  EXPECT_EQ(group.Height(), 45);
  group.Child(0)->object.SetActive(false);
  group.SetSize(Axis::Across, 200);
  // The hidden child is still listed, so its 12 characters are cut off. At a width of 200 two
  // cells fit, needing 180.
  EXPECT_EQ(Places().substr(12), "0 0 80 20 | 100 0 80 20 | 0 25 80 20 | ") << "what is hidden leaves no gap";
}
}  // namespace
