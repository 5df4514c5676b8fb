// What hides a level while it is being set up.
#include "game/ui/level/views/GameStartDarkScreen.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/RawImage.h"
#include "runtime/graphics/Workshop.h"
#include "tests/graphics/Stage.h"

using CoverTest = Stage;

// Makes ShowStill callable from the test.
struct Cover : GameStartDarkScreen {
  using GameStartDarkScreen::ShowStill;
};

template <class Kind>
static Kind& Filling(Canvas& canvas) {
  RectTransform& rect = RectTransform::Create("Filling", &canvas.rect);
  // Anchored to all four corners with no extra size, the picture fills the canvas whatever its
  // measure.
  rect.SetAnchors({0, 0}, {1, 1});
  rect.SetSizeBeyondAnchors({});
  return rect.object.Add<Kind>();
}

TEST_F(CoverTest, ShowsTheWholeLandscapeThoughItsPicturesAreStillToBeMade) {
  Canvas& canvas = RectTransform::Create("Cover").object.Add<Canvas>();
  Cover& cover = canvas.object.Add<Cover>();
  cover.background = &Filling<Image>(canvas);
  RawImage& still = Filling<RawImage>(canvas);
  Draw();

  SpriteRenderer& land = Show("Red");
  Workshop::BeginFrame(Workshop::Patience::None);  // such a frame leaves out whatever is not there at once
  cover.ShowStill(still, LayerMask{Layers::Mask({"Default"})});
  // The land is hidden once the still is taken, so red at (0, 0) can come from the still alone.
  // The point (2, 2), where no land lies, stays black.
  land.object.SetActive(false);
  Draw();
  EXPECT_EQ(At(0, 0), "f00");
  EXPECT_EQ(At(2, 2), "000");
}
