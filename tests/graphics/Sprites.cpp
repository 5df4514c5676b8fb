/*
 * Follows an SVG drawing from a file in the test's folder to pixels on a small screen: how it is
 * cut into parts, filled to a size, traced, broken into shards, and when its textures are made and
 * dropped. A test of colours shows a drawing, draws a frame and reads places of the world back.
 * Twenty pixels of a drawing are one unit, as on the stage's screen. Tests of textures compare
 * numbers taken before and after, since other tests may have left some.
 */
#include "runtime/graphics/Sprite.h"

#include <map>

#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/SpriteSource.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Workshop.h"
#include "runtime/storage/DiskCache.h"
#include "tests/ExpectError.h"
#include "tests/graphics/Stage.h"

namespace {
class SpriteTest : public Stage {};

TEST_F(SpriteTest, CutsPartsFromOneDrawing) {
  ExpectError("no group 'Whel'");
  // Pivots are in the coordinates of the whole drawing, while the shapes are moved 20 to the right
  // by the group around them. So the body begins at 40, which is 60 pixels or 3 units left of its
  // pivot at 100.
  Write("Sprites/Units/Cart.svg", R"svg(<svg width="200" height="100" viewBox="0 0 200 100" stroke-width="0">
    <rect width="200" height="100" fill="#fff"/>
    <g transform="translate(20 0)">
      <g id="Body" data-pivot="100 80"><rect x="20" y="40" width="80" height="40" fill="#f00"/>
        <g id="Wheel" data-pivot="60 80"><rect x="40" y="60" width="40" height="40" fill="#00f"/></g></g></g>
    </svg>)svg");
  Ref<Sprite> body = Content::Load<Sprite>("Units/Cart/Body"), wheel = Content::Load<Sprite>("Units/Cart/Wheel");
  ASSERT_TRUE(body && wheel);
  EXPECT_EQ(body->Bounds(), (Rect{-3, 0, 4, 2})) << "in units, from the pivot, up";
  EXPECT_EQ(wheel->PixelSize(), (Vector2{40, 40}));
  EXPECT_EQ(Content::LoadAll<Sprite>("Units/Cart").size(), 2u);
  EXPECT_EQ(Content::LoadAll<Sprite>("Units/Cart/Wheel"), std::vector{wheel});
  EXPECT_EQ(Content::LoadAll<Sprite>("Units").size(), 2u);
  EXPECT_TRUE(Content::LoadAll<Sprite>("Uni").empty());
  Show("Units/Cart/Body");
  Draw();
  // This is 90 70 in the drawing, where the wheel covers the body. The next place is 90 34, above
  // the body's edge at 40, where the white background would show.
  EXPECT_EQ(At(-0.5f, 0.5f), "f00") << "the wheel is not drawn with it";
  EXPECT_EQ(At(-0.5f, 2.3f), "000") << "nor what stands around it";

  std::string told;
  // The handler refers to a local string, so it has to be taken away before the test returns.
  Log::onError = [&](const std::string& text) { told = text; };
  EXPECT_FALSE(Content::Load<Sprite>("Units/Cart/Whel"));
  Log::onError = nullptr;
  EXPECT_NE(told.find("did you mean 'Wheel'"), std::string::npos) << told;
}

TEST_F(SpriteTest, IsSharpAtEverySizeInTheSameFrame) {
  Write(
      "Sprites/Halves.svg",
      R"(<svg width="20" height="20"><rect width="10" height="20" fill="#f00"/><rect x="10" width="10" height="20" fill="#0f0"/></svg>)");
  // The drawing is one unit wide, so the small one has its edge between the colours at -2 and the
  // large one at 0.5. Both want their own sharpness in one frame.
  Show("Halves", {-2, 0}).transform.SetLocalScale({0.5f, 0.5f, 1});
  Show("Halves", {0.5f, 0}).transform.SetLocalScale({3, 3, 1});
  Draw();
  EXPECT_EQ(At(-2.15f, 0) + At(-1.9f, 0), "f000f0")
      << "the small one is still drawn when the large one needs a better texture";
  EXPECT_EQ(At(0.44f, 0) + At(0.5f, 0), "f000f0") << "the edge between the colours is a clean one";
}

TEST_F(SpriteTest, FillsASizeInThreeWays) {
  Write(
      "Sprites/Frame.svg",
      R"(<svg width="20" height="20" data-border="5 5 5 5"><rect width="20" height="20" fill="#f00"/><rect x="5" y="5" width="10" height="10" fill="#0f0"/></svg>)");
  SpriteRenderer& shown = Show("Frame");
  // The drawing's 20 pixels have to fill 80. Stretched makes the border 20 wide, Sliced keeps it
  // at 5, and Tiled repeats the whole drawing with its border every 20. The places below lie about
  // 1, 10, 21 and 41 pixels in from the corner.
  shown.size = {4, 4};
  struct Case {
    SpriteFill fill;
    const char* nearEdge;
    const char* quarter;
    const char* middle;
  };
  for (const Case& each :
       {Case{SpriteFill::Stretched, "f00", "0f0", "0f0"}, Case{SpriteFill::Sliced, "0f0", "0f0", "0f0"},
        Case{SpriteFill::Tiled, "0f0", "f00", "f00"}}) {
    shown.fill = each.fill;
    Draw();
    EXPECT_EQ(At(-1.93f, -1.93f), "f00") << ToText(each.fill);
    EXPECT_EQ(At(-1.5f, -1.5f), each.nearEdge) << ToText(each.fill);
    EXPECT_EQ(At(-0.93f, -0.93f), each.quarter) << ToText(each.fill);
    EXPECT_EQ(At(0.07f, 0.07f), each.middle) << ToText(each.fill);
  }
}

TEST_F(SpriteTest, TracesItsOutline) {
  // From the pivot at the lower left, with y turned up, the triangle's corner 0 20 becomes 0 2,
  // and the square from 60 0 to 100 40 spans 3 1 to 5 3. The hole in the square and the tiny
  // circle must give no ring.
  Write("Sprites/Shapes.svg", R"(<svg width="100" height="60" data-pivot="0 60"><path d="M0 60 L40 60 L0 20 Z"/>
    <path d="M60 0 H100 V40 H60 Z M70 10 V30 H90 V10 Z" fill-rule="evenodd"/><circle cx="50" cy="10" r="1"/></svg>)");
  std::vector<std::vector<Vector2>> outline = Content::Load<Sprite>("Shapes")->Outline();
  ASSERT_EQ(outline.size(), 2u) << "neither holes nor specks";
  auto has = [](const std::vector<Vector2>& ring, Vector2 corner) {
    return std::any_of(ring.begin(), ring.end(), [&](Vector2 point) { return Distance(point, corner) < 0.12f; });
  };
  EXPECT_EQ(outline[0].size(), 3u);
  for (Vector2 corner : {Vector2{0, 0}, Vector2{2, 0}, Vector2{0, 2}})
    EXPECT_TRUE(has(outline[0], corner)) << corner.x << ' ' << corner.y;
  EXPECT_EQ(outline[1].size(), 4u);
  for (Vector2 corner : {Vector2{3, 1}, Vector2{5, 1}, Vector2{5, 3}, Vector2{3, 3}})
    EXPECT_TRUE(has(outline[1], corner)) << corner.x << ' ' << corner.y;
}

// Each corner more is a piece more to the solver.
TEST_F(SpriteTest, TheOutlineOfASlantingPlankIsSimple) {
  for (int angle = 3; angle < 90; angle += 3) {
    std::string name = "Plank" + std::to_string(angle), turn = "rotate(" + std::to_string(angle) + " 200 200)";
    Write("Sprites/" + name + ".svg", R"(<svg width="400" height="400"><rect x="30" y="190" width="340" height="20"
      transform=")" + turn + R"("/></svg>)");
    EXPECT_LE(Content::Load<Sprite>(name)->Outline().at(0).size(), 12u) << angle << " degrees";
  }
}

TEST_F(SpriteTest, BreaksIntoShardsThatHangTogether) {
  // The drawing is cut at x 100. The left cell holds the corner, a block standing free inside its
  // angle and the speck, the right cell one block.
  Write("Sprites/Corner.svg", R"(<svg width="200" height="100" fill="#f00"><path d="M0 0H20V80H85V100H0Z"/>
    <path d="M40 10H80V60H40Z"/><circle cx="30" cy="70" r="2"/><path d="M120 0H200V100H120Z"/></svg>)");
  const std::vector<Sprite::Shard>& shards = Content::Load<Sprite>("Corner")->Shards(2, 1);
  ASSERT_EQ(shards.size(), 3u) << "what lies apart in a cell is two, and a speck none";
  Show("Red").sprite = shards[0].sprite;
  Draw();
  EXPECT_EQ(At(0.9f, -2) + At(0.9f, 0.75f), "f00000") << "the corner does not show what lay inside it";
}

TEST_F(SpriteTest, KeepsItsPictureWhileItIsShown) {
  SpriteRenderer& shown = Show("Red");
  Draw();
  int textures = Texture::Count();
  Content::ReleaseUnused();
  EXPECT_EQ(Texture::Count(), textures) << "what is on the screen would have to be made anew at once";
  shown.object.SetActive(false);
  // Right after a frame that showed it the picture was kept; hidden for a dozen frames it may go.
  // Showing it again then has to make it anew.
  for (int i = 0; i < 12; i++) Draw();
  Content::ReleaseUnused();
  EXPECT_LT(Texture::Count(), textures);
  shown.object.SetActive(true);
  Draw();
  EXPECT_EQ(At(0, 0), "f00");
}

TEST_F(SpriteTest, LosesItsPictureWithItsSceneHoweverLongTheNextTakesToShow) {
  Show("Red");
  Draw();
  int textures = Texture::Count();
  Scenes::MakeEmpty("Next");
  // One frame of 30 seconds stands for a scene that is slow to show. Four short frames after it
  // must be enough for the old picture to go.
  Loop::Frame(30);
  for (int i = 0; i < 4; i++) Draw();
  EXPECT_LT(Texture::Count(), textures);
}

TEST_F(SpriteTest, GivesWayToTheNextSceneUnlessItStays) {
  DiskCache::Share(Folder());
  SpriteRenderer& cover = Show("Red");
  Show("Green", {1.5f, 0});
  // Red and the camera go along into the next scene, Green does not, so dropping the old scene
  // must cost exactly one texture.
  for (SceneObject* stays : {&camera->object, &cover.object}) Scenes::Keep(*stays);
  Draw();
  Window::Picture(Folder() / "next.png");
  Drawing::DropOldScene();  // what other tests have left
  int textures = Texture::Count();
  Scenes::MakeEmpty("Next");
  Drawing::DropOldScene();
  EXPECT_EQ(Texture::Count(), textures - 1);
  Show("Green", {1.5f, 0});
  Draw();
  EXPECT_EQ(At(0, 0) + At(1.5f, 0), "f000f0");
  // Kept objects outlast MakeEmpty, so the stage's destructor would leave them to the next test.
  for (SceneObject* stays : {&camera->object, &cover.object}) Destroy(*stays);
  Loop::Frame(0);
  DiskCache::Share({});
}

TEST_F(SpriteTest, HasSmallerLevelsOfALargePictureOnlyOnceItIsShownSmaller) {
  Write("Sprites/Land.svg", R"(<svg width="1100" height="1000"><rect width="1100" height="1000"/></svg>)");
  Show("Red");
  for (int i = 0; i < 5; i++) Draw();  // until all that any picture needs has come, and what earlier tests showed has gone
  // Counted in bytes: a clear pixel on each side makes 1102 by 1002, with four bytes for each.
  size_t before = Texture::Bytes(), pixels = 1102 * 1002 * 4;
  Show("Land");
  Draw();
  EXPECT_EQ(Texture::Bytes() - before, pixels);
  // Seen at half its size the picture needs smaller levels, which add a quarter, a sixteenth and
  // so on, together a third.
  camera->size *= 2;
  Draw();
  EXPECT_EQ(Texture::Bytes() - before, pixels + pixels / 3);
}

TEST_F(SpriteTest, ShowsThePictureThereIsUntilALargerOneHasBeenWantedForLongerAndMade) {
  const Sprite& red = *Content::Load<Sprite>("Red");
  // Each call is one frame. The height tells which picture came: 20 + 2 = 22 for sharpness 1, 4 *
  // 20 + 2 = 82 for sharpness 4.
  auto heightInFrame = [&](float sharpness) {
    Draw();
    Workshop::BeginFrame(Workshop::Patience::Brief);
    return red.PictureFor(sharpness).texture->Height();
  };
  while (heightInFrame(1) != 22) continue;  // with a clear edge around
  for (int i = 0; i < 5; i++) EXPECT_EQ(heightInFrame(4), 22) << "it only flies by";
  // These frames ask only for the small picture, so that the five above do not shorten the wait
  // measured next.
  for (int i = 0; i < 20; i++) EXPECT_EQ(heightInFrame(1), 22);
  int height = 22, frames = 0;
  for (; height == 22; frames++) height = heightInFrame(4);
  EXPECT_EQ(height, 82);
  EXPECT_GE(frames, 12);
}

TEST_F(SpriteTest, IsMadeOnceWhenItIsStretchedBeyondTheLargestPicture) {
  // The picture is held to 50 pixels in height though the drawing has 100. More sharpness cannot
  // improve it, so the same texture must come back.
  Write("Sprites/Sky.svg", R"(<svg width="10" height="100" data-pixels="50"><rect width="10" height="100"/></svg>)");
  Show("Sky").transform.SetLocalScale({1000, 1, 1});
  Draw();
  const Sprite& sky = *Content::Load<Sprite>("Sky");
  Texture* made = sky.PictureFor(1).texture;
  EXPECT_EQ(made->Height(), 50);
  EXPECT_EQ(sky.PictureFor(1000).texture, made);
}

TEST_F(SpriteTest, BreaksIntoNoPieceThatHasOnlyOutline) {
  // The bit lies alone in the right cell, and only its colour changes: red makes it a shard, the
  // dark tone makes it count as outline. Each colour has its own file name, so each is loaded from
  // its own path.
  auto piecesWithABit = [this](const std::string& color) {
    Write("Sprites/" + color + ".svg", R"(<svg width="160" height="80"><rect width="60" height="80" fill="#f00"/>
      <rect x="100" y="30" width="15" height="20" fill="#)" +
                                           color + R"("/></svg>)");
    return Content::Load<Sprite>(color)->Shards(2, 1).size();
  };
  EXPECT_EQ(piecesWithABit("ff0000"), 2u);
  EXPECT_EQ(piecesWithABit("2a2320"), 1u);
}

TEST_F(SpriteTest, BreaksIntoNoCornerOfAFrameThatWouldHangInTheAir) {
  // The strips are 8 pixels wide with nothing between them, and give no shard, unlike the corner
  // with strips of 20 further up.
  Write("Sprites/Frame.svg", R"(<svg width="200" height="80" fill="#f00"><path d="M0 0H80V8H8V80H0Z"/>
    <rect x="120" width="80" height="80"/></svg>)");
  EXPECT_EQ(Content::Load<Sprite>("Frame")->Shards(2, 1).size(), 1u);
}

// Pictures are kept under their digests.
TEST(SpriteSource, HasADigestForEachPictureOfTheGame) {
  std::map<std::string, SpriteSource> known;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(Content::Folder() / "Sprites")) {
    if (entry.path().extension() != ".svg") continue;
    std::vector<std::string> names = SpriteSource::Parts(entry.path());
    names.emplace_back();  // the whole drawing
    for (const std::string& name : names) {
      SpriteSource source(entry.path(), name);
      // A known digest leaves the earlier source in the map. Both must then look alike, or a
      // picture kept for one would be shown for the other.
      auto [other, isNew] = known.try_emplace(source.Digest(), source);
      const SpriteSource& same = other->second;
      bool isSame = isNew || (source.Frame() == same.Frame() &&
                              source.Draw(source.Frame(), 50, 50).colors == same.Draw(same.Frame(), 50, 50).colors);
      EXPECT_TRUE(isSame) << entry.path() << " " << name;
    }
  }
  // An empty folder would pass the loop without a single check.
  EXPECT_GT(known.size(), 1000u);
}
}  // namespace
