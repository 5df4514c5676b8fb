/*
 * Checks that one SVG drawing yields the sprites of a weapon at each upgrade, whole and destroyed.
 * SetUp writes two drawings into a temporary folder, points Content at it and only then loads the
 * weapon. The rectangles differ in width, so the width of a sprite tells which of them were drawn.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "game/data/records/weapon/WeaponData.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
// A gun whose barrel grows at upgrade 1 and is a stump when destroyed, and that gets a shield at upgrade 2.
class LooksTest : public testing::Test {
 protected:
  void SetUp() override {
    std::filesystem::path root = folder.path;
    std::filesystem::create_directories(root / "Sprites");
    std::ofstream(root / "Sprites/Gun.svg") << R"(<svg width="100" height="100">
      <g id="Barrel" data-pivot="0 0">
        <rect width="10" height="10"/>
        <rect width="20" height="10" data-state="whole"/>
        <rect width="40" height="10" data-state="whole" data-from="1"/></g>
      <g id="Shield" data-pivot="0 0" data-from="2"><rect width="7" height="7"/></g></svg>)";
    std::ofstream(root / "Sprites/Wheels.svg") << R"(<svg width="100" height="100">
      <g id="Wheel" data-pivot="0 0"><rect width="5" height="5"/><rect width="9" height="9" data-to="0"/></g></svg>)";
    Content::SetFolder(root);
    gun.atlsesFullNames = {"Gun", "Gun", "Gun"};
    gun.OnLoaded();
  }
  void TearDown() override { Content::SetFolder(contentBefore); }
  static float Width(Ref<Sprite> sprite) { return sprite ? sprite->PixelSize().x : -1; }

  // Taken when the fixture is constructed, before SetUp changes the folder that all tests share.
  std::filesystem::path contentBefore = Content::Folder();
  TemporaryFolder folder;
  WeaponData gun;
};

TEST_F(LooksTest, OneDrawingShowsEveryUpgradeWholeAndDestroyed) {
  // The widest visible rectangle decides: 20 at first, 40 from upgrade 1. Destroyed, only the one
  // without a state remains, 10 wide.
  EXPECT_EQ(Width(gun.FullSprites(0)[0]), 20);
  EXPECT_EQ(Width(gun.FullSprites(2)[0]), 40);
  EXPECT_EQ(Width(gun.DestroyedSprites(2)[0]), 10);
  EXPECT_FALSE(gun.FullSprites(1)[1]) << "no shield yet";
  EXPECT_EQ(Width(gun.FullSprites(2)[1]), 7);
  EXPECT_FALSE(gun.FullSprites(2)[2]);
  EXPECT_FALSE(gun.FullSprites(3)[0]);
  EXPECT_TRUE(Content::Load<Sprite>("Gun/@2")) << "the icon";
}

TEST_F(LooksTest, APartNeedsNoNumberAndMayComeFromAnotherDrawing) {
  // Asking the sprite for its index keeps the test free of a fixed number. The 9 wide rectangle
  // ends with upgrade 0, which leaves 5.
  int wheel = SpriteSheet::IndexOf(Content::Load<Sprite>("Wheels/Wheel"));
  EXPECT_EQ(Width(gun.FullSprites(0)[wheel]), 9);
  EXPECT_EQ(Width(gun.FullSprites(1)[wheel]), 5);
  EXPECT_EQ(Width(gun.FullSprites(0)[SpriteSheet::IndexOf(gun.FullSprites(2)[0])]), 20);
}
}  // namespace
