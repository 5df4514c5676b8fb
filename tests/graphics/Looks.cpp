/*
 * Checks how things look when groups, texture offsets, interface materials and text tags change
 * them. The drawn cases compare colours at single points, one hex digit per channel, and the text
 * cases inspect the layout alone.
 */
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/renderers/SortingGroup.h"
#include "runtime/graphics/text/TextLayout.h"
#include "tests/graphics/Stage.h"

namespace {
using Looks = Stage;

TEST_F(Looks, AGroupIsDrawnAsOne) {
  SpriteRenderer& front = Show("Red", {0, 0}, 100);
  Show("Green", {0.5f, 0}, 50).transform.SetParent(front.transform);
  Show("Blue", {0, 0.5f}, 10);
  // Inside the group red (100) covers its child green (50), but to the outside both count as 5.
  // Blue with 10 therefore lies over them where all three overlap, though red's own order is
  // higher.
  front.object.Add<SortingGroup>().order = 5;
  Draw();
  EXPECT_EQ(At(0.25f, 0.25f), "00f");
  EXPECT_EQ(At(0.25f, -0.25f), "f00");
}

TEST_F(Looks, AnOffsetMovesTheTextureOfOneRendererOnly) {
  Write("Sprites/Half.svg", R"(<svg width="20" height="20"><rect width="20" height="20" fill="#00f"/>
                               <rect width="10" height="20" fill="#f00"/></svg>)");
  SpriteRenderer& moved = Show("Half", {0, 1});
  moved.fill = SpriteFill::Tiled;
  // Half a texture to the side brings the blue half where the red one was. The second sprite,
  // without values of its own, stays red there.
  moved.OwnMaterial().SetTextureOffset({0.5f, 0});
  Show("Half", {0, -1});
  Draw();
  EXPECT_EQ(At(-0.25f, 1) + At(-0.25f, -1), "00ff00");
}

TEST_F(Looks, TheInterfaceTakesMaterials) {
  SceneObject& screen = RectTransform::Create("Screen").object;
  screen.Add<Canvas>();
  Image& image = screen.Add<Image>();
  image.sprite = Content::Load<Sprite>("Green");
  image.material = Material::Make("Grey");
  image.material->SetNumber("_EffectAmount", 1);
  image.material->SetVector("_Color", {1, 1, 1, 1});
  Draw();
  EXPECT_EQ(At(0, 0), "999");
  for (const char* shader : {"Frozen", "ZELK/Hologram"}) {
    image.material->shader = shader;
    Draw();
    // The third character is the blue digit. Comparing characters works because a to f come after
    // 9 in ASCII.
    EXPECT_GT(At(0, 0)[2], '5') << shader << " is bluish";
  }
}

TEST(TextLayout, TakesSizesAndColoursFromTags) {
  TextStyle style;
  style.size = 20;
  TextLayout plain("8", style, {}), marked("8<size=60><color=#ff0000><b>8</b></color></size>8", style, {});
  ASSERT_EQ(marked.Letters().size(), 3u);
  // One normal figure, one three times as large and another normal one: 1 + 3 + 1 = 5 widths. The
  // tallest sets the height.
  EXPECT_NEAR(marked.Size().x, plain.Size().x * 5, 0.1f);
  EXPECT_NEAR(marked.Size().y, plain.Size().y * 3, 0.1f);
  EXPECT_EQ(marked.Letters()[1].look.color, (Color{1, 0, 0, 1}));
  // After the closing tag a letter carries no colour of its own.
  EXPECT_FALSE(marked.Letters()[2].look.color);
  EXPECT_EQ(TextLayout("<3<size=x>", style, {}).Letters().size(), 10u) << "what is no tag is text";
}

TEST(TextLayout, HasLettersForEveryLanguage) {
  for (const char* text :
       {"العربية", "हिन्दी", "日本語のゲーム", "Tiếng Việt", "Українська", "Türkçe ğİ", "Żółć", "∞"}) {
    TextLayout layout(text, {}, {});
    // Glyph 0 is what a font gives for a character that it lacks.
    for (const TextLayout::Letter& letter : layout.Letters()) EXPECT_NE(letter.glyph, 0u) << text;
  }
}
}  // namespace
