/*
 * Draws two overlapping canvases and asks, for chosen pixels, both which colour is seen and which
 * graphic a touch finds first, so that drawing order and touch order are held to the same layout.
 * One canvas goes with the camera, the other lies over everything. The cases also cover where the
 * two differ: transparent and partly filled images catch touches across their whole rectangle.
 */
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/RectMask.h"
#include "tests/graphics/Stage.h"

namespace {
class CanvasLookTest : public Stage {
 protected:
  static Canvas& MakeCanvas(CanvasMode mode) {
    SceneObject& object = RectTransform::Create("canvas").object;
    Canvas& canvas = object.Add<Canvas>();
    object.Add<Raycaster>();
    canvas.mode = mode;
    // One canvas unit is then one pixel, so places and sizes can be compared with the pixels
    // below.
    canvas.SetScaleFactor(1);
    return canvas;
  }
  static Image& AddImage(const std::string& name, Component& parent, Vector2 place, Vector2 size, const Color& color) {
    RectTransform& rect = RectTransform::Create(name, parent.transform);
    rect.SetPlace(place);
    rect.SetSize(size);
    Image& image = rect.object.Add<Image>();
    image.color = color;
    return image;
  }
};

TEST_F(CanvasLookTest, ShowsOnTopWhatATouchReaches) {
  // The camera is moved and turned round, so the first canvas appears where expected only if it
  // follows the camera.
  camera->transform.SetPosition({30, 20, 100});
  camera->transform.SetAngles({0, 180, 0});

  Image& back = AddImage("back", MakeCanvas(CanvasMode::Camera), {-20, 0}, {50, 50}, {1, 0, 0, 1});
  RectTransform& mask = RectTransform::Create("mask", back.rect);
  mask.SetSize({20, 20});
  mask.object.Add<RectMask>();
  // Covers 20 to 60 across, but the mask lets through only 20 to 40; at 45 the red back shows and
  // is touched.
  AddImage("masked", mask, {10, 0}, {40, 40}, {0, 1, 0, 1});

  Canvas& over = MakeCanvas(CanvasMode::Over);
  Image& half = AddImage("half", over, {-20, -15}, {40, 6}, {0, 0, 1, 1});
  half.style = ImageStyle::Filled;
  // Of 10 to 50 across only 10 to 30 is painted. At 35 the back is seen, yet this one is touched.
  half.fill = 0.5f;
  AddImage("hidden", over, {30, 0}, {20, 20}, Color::Clear);
  Image& below = AddImage("two", over, {30, -30}, {20, 20}, {1, 0, 0, 1});
  // A second image on the same object lies over the first: half green on red gives "780".
  below.object.Add<Image>().color = {0, 1, 0, 0.5f};
  Draw();

  struct Case {
    int x, y;  // in pixels
    const char *color, *touched;
  };
  const Case cases[] = {{10, 70, "f00", "back"}, {35, 50, "0f0", "masked"}, {45, 50, "f00", "back"},
                        {15, 35, "00f", "half"}, {35, 35, "f00", "half"},   {80, 50, "000", "hidden"},
                        {80, 20, "780", "two"},  {80, 90, "000", ""}};
  for (const Case& each : cases) {
    auto x = static_cast<float>(each.x), y = static_cast<float>(each.y);
    // The stage counts from the middle of the picture, 20 pixels to a unit: pixel 10 is at -2.
    EXPECT_EQ(At((x - 50) / 20, (y - 50) / 20), each.color) << x << ", " << y;
    std::vector<Ref<Graphic>> hits = Touchables::At({x, y});
    EXPECT_EQ(hits.empty() ? "" : hits.front()->Name(), each.touched) << x << ", " << y;
  }
}
}  // namespace
