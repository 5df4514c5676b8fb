/*
 * Tests how the drawing orders of a window are moved as one block and how the topmost of several
 * blocks is found. Draw hangs renderers with chosen orders below a common root; a setter or a
 * group on that root then shifts them. The numbers expected follow from the lowest order of the
 * block, which lands on the requested one.
 */
#include <gtest/gtest.h>

#include "game/ui/framework/windows/sorting/WindowSortingGroup.h"
#include "game/ui/framework/windows/sorting/WindowsSortingOrderStack.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/renderers/SpriteMask.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

namespace {
class WindowSorting : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    root = RectTransform::Create("Root").object;
  }
  void TearDown() override { Scenes::MakeEmpty("Test"); }

  template <class T = SpriteRenderer>
  static Ref<T> Draw(Ref<SceneObject> parent, int order) {
    T& renderer = SceneObject::Create("Drawn", parent->transform).Add<T>();
    renderer.order = order;
    return renderer;
  }
  Ref<SceneObject> root;
};

TEST_F(WindowSorting, MovesABlockAndKeepsItsLayering) {
  Ref low = Draw(root, 0), gone = Draw(root, 5), high = Draw(root, 20);
  Ref mask = Draw<SpriteMask>(root, 9), maskOfAll = Draw<SpriteMask>(root, INT16_MAX);
  mask->after = 3;
  // Hidden before the block is made; it must be moved nevertheless, or it would lie wrongly when
  // shown.
  high->object.SetActive(false);
  WindowSortingOrderSetter block(*root);
  // The lowest order is 0, so everything rises by 100, and then by 300 more: the mask goes from 9
  // to 409 and its lower bound from 3 to 403. The mask at INT16_MAX stays where it is and does not
  // count for the upper end.
  block.SetLowerSortingOrder(100);
  // A renderer may vanish between two moves, and the second one must pass over it.
  Destroy(Ref<Component>(gone));
  Loop::Frame(0.1f);
  block.SetLowerSortingOrder(400);
  EXPECT_EQ(
      (std::vector{low->order, mask->after, mask->order, high->order, block.UpperSortingOrder(), maskOfAll->order}),
      (std::vector{400, 403, 409, 420, 420, INT16_MAX}));
  // Gives back the order from before the first move, not the one before the last.
  block.Restore();
  EXPECT_EQ(high->order, 20);
}

TEST_F(WindowSorting, CompressesDistinctOrdersOnly) {
  Ref a = Draw(root, 30), b = Draw(root, 4), c = Draw(root, 7), d = Draw(root, 4);
  // The distinct orders 4, 7 and 30 become 100, 110 and 120; the two at 4 stay together.
  WindowSortingOrderSetter(*root).Compress(100, 10);
  EXPECT_EQ((std::vector{a->order, b->order, c->order, d->order}), (std::vector{120, 100, 110, 100}));
}

TEST_F(WindowSorting, CarriesAGroupThatCameLaterAlong) {
  root->Add<Canvas>().order = 250;
  WindowSortingOrderSetter& block = root->Add<WindowSortingGroup>().SortingOrder();
  // At this point the block knows just the canvas, as the group does not exist yet.
  block.RecalculateCurrentOrders();
  SceneObject& group = SceneObject::Create("Group", root->transform);
  Ref spark = Draw(group, 40);
  group.Add<WindowSortingGroup>();
  // The late group is set 5 above the canvas at 250, whatever its own 40 was, and keeps that
  // distance when the block moves to 450.
  EXPECT_EQ(spark->order, 255);
  block.SetLowerSortingOrder(450);
  EXPECT_EQ(spark->order, 455);
  EXPECT_EQ(block.UpperSortingOrder(), 455);
}

TEST_F(WindowSorting, NeverNamesADestroyedRangeAsTheTopmost) {
  auto range = [] { return Ref<ISortingOrderRange>(SceneObject::Create("Range").Add<WindowSortingGroup>()); };
  Ref low = range(), middle = range(), top = range();
  UIWindowManager::WindowsSortingOrderStack stack;
  // The range named as the neighbour is not on the stack yet, which must do no harm. From the
  // bottom the stack ends up as low, middle, top.
  stack.InsertAfter(low, top);
  stack.Push(top);
  stack.InsertAfter(middle, low);
  // Already on the stack, so it is refused and does not come to the top.
  EXPECT_FALSE(stack.PushUnique(low));
  EXPECT_EQ(stack.Topmost(), top);
  Destroy(Ref<SceneObject>(top->RootObject()));
  Loop::Frame(0.1f);
  EXPECT_EQ(stack.Topmost(), middle);
}
}  // namespace
