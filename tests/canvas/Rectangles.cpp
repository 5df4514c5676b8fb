/*
 * Checks how a rectangle's anchors, pivot, size and place turn into bounds, and how these follow
 * when the parent is resized. It also checks that a change of parent, or a copy, leaves the
 * position in the world alone. The parent stands away from the origin, so a mix-up of world and
 * parent coordinates would show.
 */
#include <gtest/gtest.h>

#include "runtime/canvas/RectTransform.h"
#include "runtime/object/Scene.h"

namespace {
class RectanglesTest : public testing::Test {
 protected:
  void SetUp() override {
    parent.SetSize({400, 200});
    parent.SetPivot({0, 0});
    parent.SetPosition({1000, 100});
  }
  Scene& scene = Scenes::MakeEmpty("Test");
  RectTransform& parent = RectTransform::Create("parent");
  RectTransform& child = RectTransform::Create("child", parent);
};

TEST_F(RectanglesTest, HoldOnToTheirAnchors) {
  struct Case {
    const char* what;
    // Anchors are fractions of the parent. The size is added to the distance between them, and the
    // place leads from the anchors to the pivot. In the last case the width is 0.5 * 400 + 0 = 200
    // and the left edge 0.25 * 400 + 4 = 104; in the wider parent they are 400 and 204.
    Vector2 anchorMin, anchorMax, pivot, size, place;
    Rect small, large;  // in a parent of 400 x 200, and of 800 x 200
  };
  const Case cases[] = {
      {"in the middle",
       {0.5f, 0.5f},
       {0.5f, 0.5f},
       {0.5f, 0.5f},
       {100, 50},
       {0, 0},
       {150, 75, 100, 50},
       {350, 75, 100, 50}},
      {"in the upper right corner",
       {1, 1},
       {1, 1},
       {1, 1},
       {60, 40},
       {-10, -5},
       {330, 155, 60, 40},
       {730, 155, 60, 40}},
      {"stretched with a margin",
       {0, 0},
       {1, 1},
       {0.5f, 0.5f},
       {-20, -10},
       {0, 0},
       {10, 5, 380, 190},
       {10, 5, 780, 190}},
      {"a banner on top", {0, 1}, {1, 1}, {0.5f, 1}, {0, 30}, {0, 0}, {0, 170, 400, 30}, {0, 170, 800, 30}},
      {"half of the width, off its pivot",
       {0.25f, 0},
       {0.75f, 0},
       {0, 0},
       {0, 20},
       {4, 6},
       {104, 6, 200, 20},
       {204, 6, 400, 20}},
  };
  auto inParent = [&] {
    Rect bounds = child.Bounds();
    return Rect{bounds.x - 1000, bounds.y - 100, bounds.width, bounds.height};
  };
  for (const Case& each : cases) {
    // The case before has left the parent 800 wide.
    parent.SetSize({400, 200});
    child.SetAnchors(each.anchorMin, each.anchorMax);
    child.SetPivot(each.pivot);
    child.SetSizeBeyondAnchors(each.size);
    child.SetPlace(each.place);
    EXPECT_EQ(inParent(), each.small) << each.what;
    // Nothing is set on the child again, so its new bounds must follow from its anchors alone.
    parent.SetSize({800, 200});
    EXPECT_EQ(inParent(), each.large) << each.what << ", in a wider parent";
  }
}

TEST_F(RectanglesTest, KeepTheirPlaceInTheWorldWhenTheyChangeParents) {
  child.SetPosition({1100, 250, 3});
  child.SetParent(nullptr);
  EXPECT_EQ(child.Position(), (Vector3{1100, 250, 3}));
  child.SetParent(parent);
  EXPECT_EQ(child.Position(), (Vector3{1100, 250, 3}));
  // The parent's middle is at {1200, 200}, and the place counts from there.
  EXPECT_EQ(child.Place(), (Vector2{-100, 50}));
  Ref<SceneObject> copy = Copy(child.object, parent);
  EXPECT_EQ(copy->transform.Position(), child.Position());
}
}  // namespace
