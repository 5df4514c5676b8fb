/*
 * Checks how text is broken into lines, shrunk, ordered and turned into pictures of letters. The
 * layout cases need no scene: they measure a word first and derive the box from it, so they don't
 * depend on the exact widths in the font. Letters refer to their text by byte index, which the
 * cases use to find out what went where. The remaining cases draw on a stage or drive the
 * Workshop, whose threads prepare letters in the background.
 */
#include <latch>

#include "runtime/graphics/Workshop.h"
#include "runtime/graphics/text/Font.h"
#include "runtime/graphics/text/TextRenderer.h"
#include "tests/graphics/Stage.h"

namespace {
std::string Read(const std::string& text, const TextLayout& layout) {
  std::string read;
  // Reads one byte per letter, so it suits only text without multi-byte characters.
  for (const TextLayout::Letter& letter : layout.Letters()) read += text[static_cast<size_t>(letter.textAt)];
  return read;
}

TEST(TextLayout, BreaksLinesAtBlanks) {
  std::string text = "one two three\nfour";
  TextStyle style;
  style.size = 10;
  style.align = TextAlign::Right;
  float word = TextLayout("three", style, {}).Size().x;
  // Room for the longest word and a fifth more. No two of the words fit side by side, and with the
  // line break before "four" that makes four lines.
  TextLayout layout(text, style, {0, 0, word * 1.2f, 100});
  EXPECT_EQ(layout.LineCount(), 4);
  EXPECT_EQ(Read(text, layout), "onetwothreefour");
  for (const TextLayout::Letter& letter : layout.Letters()) {
    EXPECT_GE(letter.pen.x, 0);
    EXPECT_LE(letter.pen.x + letter.advance, word * 1.2f + 0.01f);
  }
  const TextLayout::Letter& last = layout.Letters().back();
  // Aligned to the right, the last letter ends at the edge of the box.
  EXPECT_NEAR(last.pen.x + last.advance, word * 1.2f, 0.01f);
  EXPECT_LE(TextLayout("Donaudampfschiff", style, {0, 0, word, 100}).Size().x, word)
      << "a word that is too long is cut";
}

TEST(TextLayout, BeginsNoLineWithAMark) {
  TextStyle style;
  for (std::string mark : {"!", "?", ":", ";", "%"}) {
    std::string text = "un deux " + mark;
    // Fits "un deux" with one percent to spare but not the mark after it. Instead of leaving the
    // mark alone on line two, the layout has to take "deux" down with it.
    float width = TextLayout("un deux", style, {}).Size().x * 1.01f;
    TextLayout layout(text, style, {0, 0, width, 100});
    EXPECT_EQ(layout.LineCount(), 2);
    const TextLayout::Letter *word = nullptr, &last = layout.Letters().back();
    for (const TextLayout::Letter& letter : layout.Letters())
      if (text[static_cast<size_t>(letter.textAt)] == 'x') word = &letter;
    EXPECT_FLOAT_EQ(word->pen.y, last.pen.y) << mark;
  }
  style.size = 40;
  style.leastSize = 10;
  float word = TextLayout("Continuer", style, {}).Size().x;
  // Wide enough for the word but not for its mark, and there is no earlier word to break after, so
  // the font size has to give way.
  TextLayout layout("Continuer !", style, {0, 0, word * 1.01f, 200});
  EXPECT_EQ(layout.LineCount(), 1) << "it shrinks before a word or its mark is cut off";
  EXPECT_LT(layout.FontSize(), 40);
}

TEST(TextLayout, BreaksJapaneseBetweenWords) {
  struct Case {
    std::string line, rest;
  };
  for (const auto& [line, rest] : std::vector<Case>{{"ショップで", "見よう！"},
                                                    {"解放条件： 20 日目を", "クリア"},
                                                    {"ああああああ", "あ"},
                                                    {"プライバシーポリシ", "プ"}}) {
    std::string text = line + rest;
    TextStyle style;
    // Half a character short of the whole text, so the last character never fits. The break must
    // then move back to the start of its word: "見よう！" goes down as a whole, while in "ああああああ" only
    // the last letter does.
    float width = TextLayout(text, style, {}).Size().x - TextLayout("あ", style, {}).Size().x / 2;
    TextLayout layout(text, style, {0, 0, width, 100});
    float last = layout.Letters().back().pen.y;
    for (const TextLayout::Letter& letter : layout.Letters())
      EXPECT_EQ(letter.pen.y == last, letter.textAt >= std::ssize(line)) << text << " at " << letter.textAt;
  }
}

TEST(TextLayout, ShrinksUntilItFits) {
  TextStyle style;
  style.size = 40;
  style.leastSize = 10;
  float width = TextLayout("Next day", style, {}).Size().x;
  // Without wrapping, shrinking is the only way to fit. Half the width takes size 40 to about 20;
  // a tenth would need 4, but the least size stops it at 10.
  style.wraps = false;
  TextLayout layout("Next day", style, {0, 0, width / 2, 100});
  EXPECT_NEAR(layout.FontSize(), 20, 0.3f);
  EXPECT_LE(layout.Size().x, width / 2 * 1.002f);
  EXPECT_FLOAT_EQ(TextLayout("Next day", style, {0, 0, width / 10, 100}).FontSize(), 10) << "not below the least size";
}

TEST(TextLayout, StandsInTheOrderInWhichItIsSeen) {
  // Hebrew letters have two bytes each.
  std::string text = "a \xd7\x90\xd7\x91 12 b";
  std::vector<int> order;
  TextLayout layout(text, {}, {});
  for (const TextLayout::Letter& letter : layout.Letters())
    if (text[static_cast<size_t>(letter.textAt)] != ' ') order.push_back(letter.textAt);
  // The two Hebrew letters start at bytes 2 and 4 and the digits are at 7 and 8. Seen from left to
  // right, the number comes first, then the second Hebrew letter, then the first.
  EXPECT_EQ(order, (std::vector<int>{0, 7, 8, 4, 2, 10}))
      << "numbers keep their order within words that run to the left";
}

TEST(TextLayout, TakesAnyBytes) {
  for (const char* text : {"", "\n", "\xff\xfe", "a\xe2\x82", "\xc3", "\xf0\x9f\x98\x80", " ", "  a  "})
    TextLayout(text, {}, {0, 0, 1, 1});
  EXPECT_EQ(TextLayout("", {}, {}).Letters().size(), 0u);
}

class TextTest : public Stage {};

TEST_F(TextTest, HasALineAroundAllLetters) {
  TextRenderer& text = SceneObject::Create("Text").Add<TextRenderer>();
  text.text = "l";
  text.style.size = 4;
  text.style.color = {0, 1, 0, 1};
  text.style.outlineColor = {1, 0, 0, 1};
  text.style.outline = 0.1f;
  Draw();
  EXPECT_EQ(At(0, 0), "0f0");
  Rect bounds = text.Bounds();
  EXPECT_NEAR(bounds.Center().x, 0, 1e-3);
  std::string row;
  for (float x = -1.5f; x < 1.5f; x += 0.05f)
    if (std::string color = At(x, 0); row.empty() || row.substr(row.size() - 3) != color) row += color;
  EXPECT_EQ(row.substr(0, 3) + row.substr(row.size() - 3), "000000");
  EXPECT_NE(row.find("f00"), std::string::npos) << row;
}

TEST_F(TextTest, ShowsALetterThatWasPreparedBeforeWhatHasTime) {
  struct Slow : Workshop::Task {
    // The tasks hold a reference to the latch, which must therefore outlive them.
    explicit Slow(std::latch& end) : end(end) {}
    void Work() override { end.wait(); }
    std::latch& end;
  };
  Draw();
  std::latch end(1);
  std::vector<std::shared_ptr<Slow>> edges;
  // Occupies the threads with work that cannot end before the latch opens.
  for (int i = 0; i < 16; i++)
    Workshop::Threads().Add(edges.emplace_back(std::make_shared<Slow>(end)), Workshop::Urgency::Soon);
  const Font& font = *Font::Standard();
  {
    // While this object lives, asking for a letter only has it prepared ahead; the picture itself
    // is fetched in the loop below.
    Workshop::Ahead preparing;
    font.PictureOf('Q');
  }
  auto latest = std::chrono::steady_clock::now() + std::chrono::seconds(10);
  bool isShown = false;
  // The latch is still closed here, so the letter has to get past the waiting tasks. The time
  // limit keeps a failure from hanging.
  while (!isShown && std::chrono::steady_clock::now() < latest) {
    Workshop::BeginFrame(Workshop::Patience::Brief);
    isShown = font.PictureOf('Q').texture;
  }
  end.count_down();
  // Nothing may leave the test before this point: every task has to be finished before the latch
  // goes out of scope.
  for (const std::shared_ptr<Slow>& edge : edges) Workshop::Threads().Finish(*edge);
  EXPECT_TRUE(isShown);
}

TEST_F(TextTest, ShowsALetterThatCouldNotBeDrawnAsSoonAsItCan) {
  Draw();
  std::filesystem::path file = Folder() / "Own.ttf", away = Folder() / "Away.ttf";
  std::filesystem::copy(Content::Folder() / "Fonts/NotoSansDisplay-Black.ttf", file);
  Ref<Font> font = Font::FromFile(file);
  // With endless patience a missing texture cannot be put down to a letter that is merely still
  // being prepared.
  Workshop::BeginFrame(Workshop::Patience::Endless);
  std::filesystem::rename(file, away);
  EXPECT_FALSE(font->PictureOf('Q').texture);
  std::filesystem::rename(away, file);
  // The same font object is asked again, so the earlier failure must not have been remembered as
  // the letter's final picture.
  EXPECT_TRUE(font->PictureOf('Q').texture);
}
}  // namespace
