/*
 * Sets a text with tags in lines inside a box and hands its letters to a draw list. The
 * constructor first turns each paragraph into characters with their fonts, looks, directions and
 * widths at font size 1. It then breaks these into lines, anew for each font size it tries, and
 * places the letters of the last try, which LinkAt and Draw read afterwards. Lines point into the
 * paragraphs, so those must stay where they are until the letters are placed. KeptTextLayout holds
 * one such layout until text, style or box differ.
 */
#include "runtime/graphics/text/TextLayout.h"

#include <fribidi.h>
#include <hb.h>

#include "runtime/graphics/DrawList.h"

namespace {
// A paragraph in single characters, with the byte of the text where each begins.
struct Paragraph {
  // The lists run side by side, with one entry for each character. Widths are for font size 1,
  // with the scale of the tags already in them.
  std::vector<uint32_t> characters;
  std::vector<int> textAt;
  std::vector<FriBidiLevel> levels;  // odd ones run to the left
  std::vector<Ref<Font>> fonts;
  std::vector<Markup::Look> looks;
  std::vector<float> widths;
  float lastScale = 1;  // how high it is when it is empty
};

// Bytes that are no UTF-8 show as a mark in a box, not as the end of the text.
uint32_t NextCharacter(const std::string& text, size_t& at) {
  auto first = static_cast<uint8_t>(text[at++]);
  int more = first < 0x80 ? 0 : first >= 0xf0 ? 3 : first >= 0xe0 ? 2 : first >= 0xc0 ? 1 : -1;
  if (more < 0) return 0xfffd;
  // Keeps the payload bits of the first byte: for c3 a9, the mask 1f leaves 3, and 3 << 6 | 29
  // gives e9, which is é.
  uint32_t character = more == 0 ? first : first & (0x3fu >> more);
  for (; more > 0; more--) {
    // The byte that doesn't fit is not used up, so the next call begins with it.
    if (at >= text.size() || (static_cast<uint8_t>(text[at]) & 0xc0) != 0x80) return 0xfffd;
    character = character << 6 | (static_cast<uint8_t>(text[at++]) & 0x3fu);
  }
  return character;
}

// Blanks and joiners stay in the font of the word before them, so that they don't cut its run.
bool HasNoFontOfItsOwn(uint32_t character) { return character == ' ' || character == 0x200c || character == 0x200d; }

struct Shaped {
  TextLayout::Letter letter;
  int character;  // of the paragraph
};

// The letter forms of characters that share a font and a direction, from left to right, with their pens counted from 0.
std::vector<Shaped> Shape(const Paragraph& paragraph, int from, int to) {
  auto at = static_cast<size_t>(from);
  hb_buffer_t* buffer = hb_buffer_create();
  // HarfBuzz gets the whole paragraph and the part to shape, so it sees the neighbours that
  // letters may join with, and its clusters count from the start of the paragraph.
  hb_buffer_add_utf32(buffer, paragraph.characters.data(), static_cast<int>(paragraph.characters.size()),
                      static_cast<unsigned>(from), to - from);
  hb_buffer_set_direction(buffer, paragraph.levels[at] & 1 ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
  hb_buffer_guess_segment_properties(buffer);
  hb_shape(paragraph.fonts[at]->Shaper(), buffer, nullptr, 0);
  unsigned count = 0;
  hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
  hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
  std::vector<Shaped> shaped;
  Vector2 pen;
  auto length = [&](hb_position_t units) {
    // One scale serves for the whole run, that of its first character; LetterRunsOf sees to it
    // that a run has no other.
    return static_cast<float>(units) / Font::ShaperUnits * paragraph.looks[at].scale;
  };
  for (unsigned i = 0; i < count; i++) {
    // When several characters melt into one glyph, the cluster names the first of them, so the
    // glyph takes that one's look and place in the text.
    int character = static_cast<int>(infos[i].cluster);
    Vector2 offset{length(places[i].x_offset), length(places[i].y_offset)};
    float advance = length(places[i].x_advance);
    shaped.push_back(
        {{paragraph.fonts[at], infos[i].codepoint, pen + offset, paragraph.textAt[static_cast<size_t>(character)],
          advance, paragraph.looks[static_cast<size_t>(character)]},
         character});
    pen.x += advance;
  }
  hb_buffer_destroy(buffer);
  return shaped;
}

struct LetterRun {
  int from, to;
  FriBidiLevel level;
};

std::vector<LetterRun> LetterRunsOf(const Paragraph& paragraph, int from, int to) {
  std::vector<LetterRun> runs;
  for (int i = from; i < to; i++) {
    auto at = static_cast<size_t>(i);
    // Direction, font and scale cut a run, since Shape takes them from the first character. Colour
    // and link don't, so letters still join across such a tag.
    bool goesOn = i > from && paragraph.levels[at] == paragraph.levels[at - 1] &&
                  paragraph.fonts[at] == paragraph.fonts[at - 1] &&
                  paragraph.looks[at].scale == paragraph.looks[at - 1].scale;
    if (goesOn)
      runs.back().to = i + 1;
    else
      runs.push_back({i, i + 1, paragraph.levels[at]});
  }
  return runs;
}

// From the order in which a line is read to that in which it stands: from the highest level down, all that is at least
// as high turns round.
void OrderForSight(std::vector<LetterRun>& runs) {
  int highest = 0;
  for (const LetterRun& run : runs) highest = std::max<int>(highest, run.level);
  // Runs A, B, C, D with levels 0, 1, 2, 1: level 2 turns C alone, then level 1 turns B C D into D
  // C B, and the line shows A D C B.
  for (int level = highest; level > 0; level--)
    for (auto start = runs.begin(); start != runs.end();) {
      start = std::find_if(start, runs.end(), [&](const LetterRun& run) { return run.level >= level; });
      auto end = std::find_if(start, runs.end(), [&](const LetterRun& run) { return run.level < level; });
      std::reverse(start, end);
      start = end;
    }
}

Paragraph Prepare(const std::string& text, size_t from, size_t to, const Ref<Font>& font, Markup& markup) {
  Paragraph paragraph;
  for (size_t at = from; at < to;) {
    // A tag gets no entry of its own; textAt simply jumps over its bytes.
    if (markup.Take(text, at)) continue;
    paragraph.looks.push_back(markup.Now());
    paragraph.textAt.push_back(static_cast<int>(at));
    paragraph.characters.push_back(NextCharacter(text, at));
    paragraph.fonts.push_back(HasNoFontOfItsOwn(paragraph.characters.back()) && !paragraph.fonts.empty()
                                  ? paragraph.fonts.back()
                                  : font->For(paragraph.characters.back()));
  }
  paragraph.lastScale = markup.Now().scale;
  auto count = static_cast<int>(paragraph.characters.size());
  paragraph.levels.resize(paragraph.characters.size());
  std::vector<FriBidiCharType> kinds(paragraph.characters.size());
  fribidi_get_bidi_types(paragraph.characters.data(), count, kinds.data());
  // Leaves it to the first letter with a clear direction whether the paragraph runs left or right.
  // If FriBidi fails, all levels become 0, which is left to right.
  FriBidiParType direction = FRIBIDI_PAR_ON;
  if (count > 0 &&
      fribidi_get_par_embedding_levels_ex(kinds.data(), nullptr, count, &direction, paragraph.levels.data()) == 0)
    std::fill(paragraph.levels.begin(), paragraph.levels.end(), FriBidiLevel{0});

  // Adds up by cluster: a character that had several glyphs gets the sum of their advances, and
  // one that melted into the glyph of another keeps 0.
  paragraph.widths.resize(paragraph.characters.size());
  for (const LetterRun& run : LetterRunsOf(paragraph, 0, count))
    for (const Shaped& each : Shape(paragraph, run.from, run.to))
      paragraph.widths[static_cast<size_t>(each.character)] += each.letter.advance;
  return paragraph;
}

std::vector<Paragraph> ParagraphsOf(const std::string& text, const Ref<Font>& font, float size) {
  // One Markup reads all paragraphs in order, so a tag that is open at a line break holds on in
  // the next paragraph.
  Markup markup(size);
  std::vector<Paragraph> paragraphs;
  // The <= matters: an empty text still gives one paragraph, and "a\n" gives two, the second
  // empty.
  for (size_t from = 0; from <= text.size();) {
    size_t to = std::min(text.find('\n', from), text.size());
    paragraphs.push_back(Prepare(text, from, to, font, markup));
    from = to + 1;
  }
  return paragraphs;
}

struct Line {
  const Paragraph* paragraph;
  int from, to;  // without the blanks at its end
  float width;
  bool cutsWord;  // at its end

  // That of its largest letter.
  float Scale() const {
    // An empty paragraph has no look to read, yet its line needs a height.
    if (paragraph->looks.empty()) return paragraph->lastScale;
    float largest = paragraph->looks[static_cast<size_t>(from)].scale;
    for (int i = from; i < to; i++) largest = std::max(largest, paragraph->looks[static_cast<size_t>(i)].scale);
    return largest;
  }
};

// East Asian texts have no blanks and may break anywhere.
bool BreaksAnywhere(uint32_t character) {
  // The gap in the range is for Hangul syllables, as Korean does set blanks between words.
  return character >= 0x2e80 && character < 0xfb00 && (character < 0xac00 || character > 0xd7af);
}

bool BeginsNoLine(uint32_t character) {
  return std::u32string_view(U"、。！？）」』ーっゃゅょッャュョ：!?:;%").find(character) != std::u32string_view::npos;
}

// French sets a blank before some marks, and the line must not break there either.
bool MayBreakBefore(const Paragraph& paragraph, int place) {
  auto at = static_cast<size_t>(place);
  const std::vector<FriBidiChar>& characters = paragraph.characters;
  // A break at a blank comes before it, and BreakInto then drops the blank. In "Quoi !" the blank
  // is followed by a mark, so the two stay with the word.
  if (characters[at] == ' ') return at + 1 == characters.size() || !BeginsNoLine(characters[at + 1]);
  // Looks at the character before, so the place must not be 0.
  return !BeginsNoLine(characters[at]) && (BreaksAnywhere(characters[at]) || BreaksAnywhere(characters[at - 1]));
}

// Japanese words end in hiragana, so one is seldom cut behind those, a mark or a blank.
bool MayEndPhraseBefore(const Paragraph& paragraph, int place) {
  auto at = static_cast<size_t>(place);
  FriBidiChar last = paragraph.characters[at - 1], next = paragraph.characters[at];
  auto isHiragana = [](FriBidiChar character) { return character >= 0x3040 && character < 0x30a0; };
  return next == ' ' || last == ' ' || (isHiragana(last) && !isHiragana(next)) ||
         std::u32string_view(U"、。！？）」』：").find(last) != std::u32string_view::npos;
}

// Fills each line as far as it goes, then returns to the last place that allows a break. With
// widths of 1 and room for 10, "hello brave new" overflows at the "e" of "brave", goes back to the
// blank at 5 and starts the next line at 6. An empty paragraph passes through once and gives one
// empty line.
void BreakInto(std::vector<Line>& lines, const Paragraph& paragraph, float most) {
  auto count = static_cast<int>(paragraph.characters.size());
  int start = 0;
  do {
    int end = count, canEnd = -1, phraseEnd = -1;
    float width = 0;
    bool cutsWord = false;
    for (int i = start; i < count; i++) {
      auto at = static_cast<size_t>(i);
      bool blank = paragraph.characters[at] == ' ';
      if (i > start && MayBreakBefore(paragraph, i)) {
        canEnd = i;
        // The end of a phrase counts only once the line is more than half full, lest it end far
        // too early.
        if (width > most / 2 && MayEndPhraseBefore(paragraph, i)) phraseEnd = i;
      }
      width += paragraph.widths[at];
      // Blanks may hang over the edge, as they are cut off below. The first character stays even
      // if it is too wide; otherwise the line would be empty and the loop would never end.
      if (blank || width <= most + 1e-4f || i == start) continue;
      cutsWord = canEnd <= start;  // one that is too long for a line
      end = cutsWord ? i : phraseEnd > start ? phraseEnd : canEnd;
      break;
    }
    // The blanks around a break belong to neither line: next skips those after it, and end draws
    // back over those before it.
    int next = end;
    while (next < count && next > start && paragraph.characters[static_cast<size_t>(next)] == ' ') next++;
    if (end == count) next = count;
    while (end > start && paragraph.characters[static_cast<size_t>(end - 1)] == ' ') end--;
    float shown = 0;
    // Counted again, for the running width may hold blanks or characters that went to the next
    // line.
    for (int i = start; i < end; i++) shown += paragraph.widths[static_cast<size_t>(i)];
    lines.push_back({&paragraph, start, end, shown, cutsWord});
    start = next;
  } while (start < count);
}

std::vector<Line> Break(const std::vector<Paragraph>& paragraphs, float most) {
  std::vector<Line> lines;
  for (const Paragraph& paragraph : paragraphs) BreakInto(lines, paragraph, most);
  return lines;
}

void Set(const Line& line, Vector2 start, float fontSize, std::vector<TextLayout::Letter>& letters) {
  // Runs are ordered line by line, so this can't happen before the breaks are known.
  std::vector<LetterRun> runs = LetterRunsOf(*line.paragraph, line.from, line.to);
  OrderForSight(runs);
  for (const LetterRun& run : runs) {
    float width = 0;
    for (Shaped& each : Shape(*line.paragraph, run.from, run.to)) {
      // Shape counts pens from 0 at font size 1; here they get the real size and the place of the
      // run. The width of each run moves the start of the next.
      each.letter.pen = start + each.letter.pen * fontSize;
      each.letter.advance *= fontSize;
      width += each.letter.advance;
      letters.push_back(each.letter);
    }
    start.x += width;
  }
}
}  // namespace

TextLayout::TextLayout(const std::string& text, const TextStyle& style, Rect box) : style(style), fontSize(style.size) {
  Ref<Font> font = style.font ? style.font : Font::Standard();
  if (!font) return;
  std::vector<Paragraph> paragraphs = ParagraphsOf(text, font, style.size);
  float lineHeight = font->LineHeight() * style.lineSpacing;
  std::vector<Line> lines;
  // Besides its answer, each try leaves its fontSize, lines and size behind, and the last try is
  // the one that gets drawn.
  auto fits = [&](float tried, bool mayCutWords) {
    fontSize = tried;
    // Widths are for size 1, so the room shrinks instead of the text growing: a box of 300 has
    // room for 10 at size 30. The paragraphs thus serve for any size tried. Without a bound, the
    // huge number keeps lines from breaking.
    lines = Break(paragraphs, style.wraps && box.width > 0 ? box.width / tried : 1e9f);
    size = {};
    for (const Line& line : lines)
      size = {std::max(size.x, line.width * tried), size.y + lineHeight * line.Scale() * tried};
    if (!mayCutWords && std::ranges::any_of(lines, &Line::cutsWord)) return false;
    // The small surplus forgives rounding.
    return (box.width <= 0 || size.x <= box.width * 1.001f) && (box.height <= 0 || size.y <= box.height * 1.001f);
  };
  // Shrinking comes before cutting words. Only if even the least size fails without cuts are they
  // allowed, and then the full size gets another chance first. A text that may not shrink keeps
  // the lines of the first try, even if they stand out of the box.
  if (!fits(style.size, false) && style.leastSize > 0 && style.leastSize < style.size) {
    bool mustCutWords = !fits(style.leastSize, false);
    if (!mustCutWords || !fits(style.size, true)) {
      float small = style.leastSize, large = style.size;
      // Halves the gap between a size taken as fitting and one that doesn't. From 10 to 30, eight
      // steps leave 20/256, or about 0.08.
      for (int i = 0; i < 8; i++) {
        float middle = (small + large) / 2;
        (fits(middle, mustCutWords) ? small : large) = middle;
      }
      // The last middle may have been too large, so the lines must be made again for the size that
      // was kept.
      fits(small, mustCutWords);
    }
  }

  lineCount = static_cast<int>(lines.size());
  // Negative when the lines are higher than the box; they then stand out below for Top, above for
  // Bottom and evenly for Middle. A box without height works the same way around its point.
  float free = box.height - size.y;
  float top = box.y + box.height -
              (style.anchor == TextAnchor::Top      ? 0
               : style.anchor == TextAnchor::Middle ? free / 2
                                                    : free);
  for (const Line& line : lines) {
    float room = box.width - line.width * fontSize;
    Vector2 start{box.x + (style.align == TextAlign::Left     ? 0
                           : style.align == TextAlign::Center ? room / 2
                                                              : room),
                  top - (font->Baseline() + (lineHeight - font->LineHeight()) / 2) * line.Scale() * fontSize};
    Set(line, start, fontSize, letters);
    top -= lineHeight * line.Scale() * fontSize;
  }
}

std::string TextLayout::LinkAt(Vector2 point) const {
  for (const Letter& letter : letters) {
    float height = fontSize * letter.look.scale;
    // At a height of 30, the field reaches from 9 below the pen to 30 above it. The first letter
    // hit decides, even if it has no link.
    if (Rect{letter.pen.x, letter.pen.y - height * 0.3f, letter.advance, height * 1.3f}.Contains(point))
      return letter.look.link;
  }
  return "";
}

void TextLayout::Draw(DrawList& list, DrawStyle drawStyle, const Matrix& toWorld, const Color& tint) const {
  auto drawAll = [&](const Color& color, float outline) {
    uint32_t usual = PackColor(color * tint);
    // No outline gives 128. The value falls as the outline grows, to 1 at Font::Reach, but is held
    // at 4 or more.
    auto edge = static_cast<uint8_t>(std::max(4.0f, 128 - outline / Font::Reach * 127));
    for (const Letter& letter : letters) {
      const Font::Glyph& glyph = letter.font->GlyphPicture(letter.glyph);
      if (!glyph.texture) continue;
      drawStyle.texture = glyph.texture;
      // A tag's colour fades with the text, but isn't tinted with it.
      bool isMarked = letter.look.color && outline == 0;
      uint32_t packed = isMarked ? PackColor(*letter.look.color * Color{1, 1, 1, color.a * tint.a}) : usual;
      auto corner = [&](float x, float y) {
        Vector2 place =
            letter.pen + (glyph.place.Min() + glyph.place.Size() * Vector2{x, y}) * (fontSize * letter.look.scale);
        return Vertex{toWorld * Vector3(place), glyph.part.Min() + glyph.part.Size() * Vector2{x, y}, packed, 0, edge};
      };
      list.AddQuad(drawStyle, {corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)});
    }
  };
  // All outlines lie behind all letters.
  if (style.outline > 0) drawAll(style.outlineColor, style.outline);
  drawAll(style.color, 0);
}

const TextLayout& KeptTextLayout::For(const std::string& newText, const TextStyle& newStyle, const Rect& newBox) {
  // The reference that For returns holds until a call with other values, which replaces the
  // layout.
  if (layout && text == newText && style == newStyle && box == newBox) return *layout;
  text = newText;
  style = newStyle;
  box = newBox;
  return layout.emplace(text, style, box);
}
