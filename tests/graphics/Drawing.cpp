/*
 * Draws small scenes and compares the colours of single points, written as one hex digit each for
 * red, green and blue. Show places a named sprite with an order, Draw renders the scene through
 * the fixture's camera, and At reads the picture by its distance from the centre in world units.
 * The cases cover sorting, sharing of draw calls, masks, groups, layers, materials, meshes and
 * visibility; several draw repeatedly to see that a change after the first picture takes effect.
 */
#include "runtime/graphics/Drawing.h"

#include "runtime/graphics/Texture.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/MeshRenderer.h"
#include "runtime/graphics/renderers/SortingGroup.h"
#include "runtime/graphics/renderers/SpriteMask.h"
#include "tests/ExpectError.h"
#include "tests/graphics/Stage.h"

namespace {
class DrawingTest : public Stage {};

TEST_F(DrawingTest, DrawsStrictlyBySortingLayerThenOrderThenCreation) {
  Show("Red", {0, 0}, 5).sortingLayer = "World";
  LineRenderer& line = SceneObject::Create("Line").Add<LineRenderer>();
  line.points = {{-2, 0}, {2, 0}};
  line.width = 2;
  line.color = {0, 1, 0, 1};
  line.order = 1;
  // Has the same order as the line but is created later. The depth of 50 must not push it behind.
  Show("Blue", {1.5f, 0}, 1).transform.SetPosition({1.5f, 0, 50});
  Show("White", {-1.5f, 0}, 0);
  // Despite its huge order it stays behind the line, because its layer comes first.
  Show("White", {-1.5f, 0}, 30000).sortingLayer = "Background";
  Draw();
  EXPECT_EQ(At(0, 0), "f00") << "a later sorting layer lies in front, whatever the order";
  EXPECT_EQ(At(1.5f, 0), "00f") << "of equals the later one lies in front, however far away it is";
  EXPECT_EQ(At(-1.5f, 0), "0f0");
}

TEST_F(DrawingTest, SharesDrawCallsAmongNeighbours) {
  const char* names[] = {"Red", "Green", "Blue"};
  // Places repeat every five and colours every three. Number 295 is green at -2, 296 blue at -1
  // and 297 red at 0, which gives the expected text below.
  for (int i = 0; i < 300; i++) Show(names[i % 3], {static_cast<float>(i % 5) - 2, 0}, i);
  Draw();
  EXPECT_EQ(Drawing::DrawCalls(), 1);
  EXPECT_EQ(At(-2, 0) + At(-1, 0) + At(0, 0), "0f000ff00") << "numbers 295 to 297 lie on top there";
}

TEST_F(DrawingTest, SharesDrawCallsAcrossWhatLiesElsewhere) {
  Ref<Material> other = Material::Make("Standard");
  for (int i = 0; i < 3; i++) {
    Vector2 place{static_cast<float>(i) * 2 - 2, 0};
    // Red and green alternate in order, but each pair lies apart from the others. All reds can
    // therefore go into one call and all greens into a second, as long as each green still follows
    // its own red.
    Show("Red", place, i * 2);
    Show("Green", place, i * 2 + 1).material = other;
  }
  Draw();
  EXPECT_EQ(Drawing::DrawCalls(), 2);
  EXPECT_EQ(At(-2, 0) + At(0, 0) + At(2, 0), "0f00f00f0");
  // Blue shares the material of the reds, but it has to cover the green sprite in the middle,
  // which is drawn after them. Joining the first call would put it underneath, so it needs a
  // third.
  Show("Blue", {}, 6);
  Draw();
  EXPECT_EQ(Drawing::DrawCalls(), 3) << "with the red ones it would be covered";
  EXPECT_EQ(At(-2, 0) + At(0, 0) + At(2, 0), "0f000f0f0");
}

TEST_F(DrawingTest, ShowsBothFacesToACameraBehind) {
  Show("Red", {1, 1});
  camera->transform.SetPosition({0, 0, 100});
  // Half a turn makes the camera look back from the far side, so what stands at x = 1 appears at
  // -1 in the picture.
  camera->transform.SetAngles({0, 180, 0});
  Draw();
  EXPECT_EQ(At(-1, 1), "f00") << "left and right change sides";
  EXPECT_EQ(At(1, 1), "000");
  Vector2 pixels = camera->WorldToScreen({1, 1});
  // The picture is 100 pixels for 5 units, 20 pixels a unit: 50 - 20 = 30 across and 50 + 20 = 70
  // up.
  EXPECT_NEAR(pixels.x, 30, 1e-3);
  EXPECT_NEAR(pixels.y, 70, 1e-3);
  Vector3 back = camera->ScreenToWorld(pixels);
  EXPECT_NEAR(back.x, 1, 1e-4);
  EXPECT_NEAR(back.z, 0, 1e-4);
  // 1.5 lies one full picture width to the right of the centre, five units, which is -5 in the
  // world for a turned camera.
  EXPECT_NEAR(camera->ViewportToWorld({1.5f, 0.5f}).x, -5, 1e-4) << "beyond the screen too";
}

TEST_F(DrawingTest, MasksARangeOfOrdersWithoutItsLowerEnd) {
  SceneObject& object = SceneObject::Create("Mask");
  SpriteMask& mask = object.Add<SpriteMask>();
  mask.sprite = Content::Load<Sprite>("White");
  // The lower end is excluded and the upper one included: orders 2 and 3 are masked, 1 and 4 are
  // not. Out of that range, Inside shows nothing at all and Outside shows everything.
  mask.after = 1;
  mask.order = 3;
  struct Case {
    int order;
    MaskInteraction interaction;
    const char* inside;
    const char* outside;
  };
  for (const Case& each :
       {Case{1, MaskInteraction::Inside, "000", "000"}, Case{2, MaskInteraction::Inside, "f00", "000"},
        Case{3, MaskInteraction::Inside, "f00", "000"}, Case{4, MaskInteraction::Inside, "000", "000"},
        Case{2, MaskInteraction::Outside, "000", "f00"}, Case{4, MaskInteraction::Outside, "f00", "f00"},
        Case{2, MaskInteraction::None, "f00", "f00"}}) {
    SpriteRenderer& wide = Show("Red", {}, each.order);
    // Wider than the mask, so that the point at x = 1 is on the sprite but outside the mask.
    wide.size = {3, 1};
    wide.mask = each.interaction;
    Draw();
    EXPECT_EQ(At(0, 0), each.inside) << ToText(each.interaction) << ' ' << each.order;
    EXPECT_EQ(At(1, 0), each.outside) << ToText(each.interaction) << ' ' << each.order;
    // Must vanish before the next case, or it would show through where that one draws nothing.
    wide.object.SetActive(false);
  }
}

TEST_F(DrawingTest, AMaskReachesAGroupThatIsDrawnInAnEarlierLayer) {
  SpriteMask& mask = SceneObject::Create("Mask").Add<SpriteMask>();
  mask.sprite = Content::Load<Sprite>("White");
  mask.sortingLayer = "World";
  SpriteRenderer& ice = Show("Red", {}, 0);
  ice.sortingLayer = "CatapultPart";
  ice.mask = MaskInteraction::Inside;
  // The group moves the ice to Default, before the mask's own layer, so the mask reaches it only
  // once its range starts there.
  ice.object.Add<SortingGroup>().sortingLayer = "Default";
  Draw();
  EXPECT_EQ(At(0, 0), "000");
  mask.fromLayer = "Default";
  Draw();
  EXPECT_EQ(At(0, 0), "f00");
}

TEST_F(DrawingTest, DrawsOnlyTheLayersOfItsCamera) {
  Show("Red").object.SetLayer(Layers::Number("Ground"));
  Show("Green", {1, 0});
  camera->layers = {Layers::Mask({"Ground"})};
  Draw();
  EXPECT_EQ(At(0, 0), "f00");
  EXPECT_EQ(At(1, 0), "000");
}

TEST_F(DrawingTest, KeepsTheUpperEdgeOfADrawingOffItsLowerOneWhenZoomedOut) {
  Write("Sprites/Roof.svg", R"(<svg width="20" height="20"><rect width="20" height="10" fill="#fff"/></svg>)");
  Show("Roof", {0, 0.02f});
  // Draws close up first and zoomed out afterwards, so the second picture shows the drawing much
  // smaller than the first.
  camera->size = 0.86f;
  Draw();
  camera->size = 2.5f;
  Draw();
  EXPECT_EQ(At(0, 0.25f), "fff");
  // The sprite reaches from -0.48 to 0.52, so this point is in its lowest, transparent edge. White
  // here would mean that the filled upper edge had wrapped round.
  EXPECT_EQ(At(0, -0.475f), "000");
}

TEST_F(DrawingTest, GivesEachRendererItsOwnValues) {
  // Only the rgb part of the tint is used, so the zero in its last place doesn't make the sprites
  // transparent.
  Write("Shaders/Tinted.frag", "uniform vec4 tint;\nvec4 Shade(vec4 look) { return look * vec4(tint.rgb, 1.0); }");
  Write("Materials/Tinted.json",
        R"({"type": "Material", "shader": "Tinted", "values": [{"name": "tint", "value": [0, 1, 0, 0]}]})");
  SpriteRenderer& shared = Show("White", {-1, 0});
  SpriteRenderer& own = Show("White", {1, 0});
  shared.material = own.material = Content::Load<Material>("Materials/Tinted");
  // OwnMaterial gives this renderer values of its own; the other one uses the same material and
  // must stay green.
  own.OwnMaterial().SetVector("tint", {0, 0, 1, 0});
  Draw();
  EXPECT_EQ(At(-1, 0), "0f0");
  EXPECT_EQ(At(1, 0), "00f");
  own.material = nullptr;
  Draw();
  EXPECT_EQ(At(1, 0), "fff") << "own values belong to the material that they were made for";
}

TEST_F(DrawingTest, ShowsAMeshAsItIsNow) {
  MeshRenderer& mesh = SceneObject::Create("Mesh").Add<MeshRenderer>();
  for (Vector3 place : {Vector3{-0.5f, -0.5f}, {0.5f, -0.5f}, {0.5f, 0.5f}, {-0.5f, 0.5f}})
    mesh.Reshape().push_back({place, {}, {}});
  // Two triangles over the four corners make a square, sharing the diagonal from corner 0 to
  // corner 2.
  mesh.triangles = {0, 1, 2, 0, 2, 3};
  Draw();
  EXPECT_EQ(At(0, 0), "fff");
  mesh.color = {1, 0, 0, 1};
  Draw();
  EXPECT_EQ(At(0, 0), "f00");
  mesh.transform.SetPosition({1.5f, 0});
  Draw();
  EXPECT_EQ(At(0, 0) + At(1.5f, 0), "000f00");
  // Shifting the corners back by 1.5 cancels the position set above. The mesh has been drawn
  // already, so this shows that corners changed through Reshape reach the next picture.
  for (MeshRenderer::Corner& corner : mesh.Reshape()) corner.place.x -= 1.5f;
  Draw();
  EXPECT_EQ(At(0, 0) + At(1.5f, 0), "f00000");
}

TEST_F(DrawingTest, GoesOnWithoutAShaderThatCannotBeRead) {
  ExpectError("shader 'Broken'");
  Write("Shaders/Broken.frag", "vec4 Shade(vec4 look) { return nothing; }");
  SpriteRenderer& shown = Show("Red");
  shown.material = Material::Make("Broken");
  std::string told;
  // The handler refers to a local string, so it has to be removed before the test ends.
  Log::onError = [&](const std::string& text) { told = text; };
  Draw();
  Log::onError = nullptr;
  EXPECT_EQ(At(0, 0), "f00");
  EXPECT_NE(told.find("Broken"), std::string::npos) << told;
}

class Watcher : public Component {
 public:
  std::string told;
  FIELDS(Watcher, Component)
  void OnSeen() override { told += "seen "; }
  void OnUnseen() override { told += "unseen "; }
};

TEST_F(DrawingTest, TellsWhoIsSeenWithoutDrawingAnything) {
  SpriteRenderer& shown = Show("Red", {9, 0});
  Watcher& watcher = shown.object.Add<Watcher>();
  Loop::Frame(1 / 60.0f);
  EXPECT_FALSE(shown.IsSeen());
  shown.transform.SetPosition({2.9f, 0});
  // Asked directly, without a frame in between: the view ends at 2.5, and a sprite one unit wide
  // at 2.9 begins at 2.4.
  EXPECT_TRUE(shown.IsSeen()) << "its edge is";
  Loop::Frame(1 / 60.0f);
  Loop::Frame(1 / 60.0f);
  camera->object.SetActive(false);
  Loop::Frame(1 / 60.0f);
  // Only changes are reported: the first frame out of view says nothing, and two frames in view
  // give a single "seen". Switching the camera off counts as leaving the view.
  EXPECT_EQ(watcher.told, "seen unseen ");
}
}  // namespace
