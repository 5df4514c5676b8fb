#pragma once
#include "runtime/graphics/DrawList.h"
#include "runtime/graphics/text/Font.h"
#include "runtime/graphics/text/Markup.h"

ENUM(TextAlign, Left, Center, Right)
ENUM(TextAnchor, Top, Middle, Bottom)

struct TextStyle {
  Ref<Font> font;       // none: the game's own
  float size = 30;      // in the units of whoever draws it
  float leastSize = 0;  // above 0, the text shrinks down to it until it fits its box
  Color color;
  Color outlineColor{0.165f, 0.137f, 0.125f, 1};
  float outline = 0;  // how far it stands out, in shares of the size, up to Font::Reach; buttons have 0.07
  TextAlign align = TextAlign::Center;
  TextAnchor anchor = TextAnchor::Middle;
  bool wraps = true;
  float lineSpacing = 1;
  RECORD(font, size, leastSize, color, outlineColor, outline, align, anchor, wraps, lineSpacing)
  bool operator==(const TextStyle&) const = default;
};

// A text set in lines, with the tags that Markup knows. It needs no surface, but time: whoever shows it for long has a
// KeptTextLayout.
class TextLayout {
 public:
  TextLayout() = default;
  // Into a box; one without width or height does not bound it there, and the text is aligned to that point.
  TextLayout(const std::string& text, const TextStyle& style, Rect box);

  Vector2 Size() const { return size; }  // of the lines, without outlines
  float FontSize() const { return fontSize; }
  int LineCount() const { return lineCount; }

  struct Letter {
    Ref<Font> font;
    uint32_t glyph;
    Vector2 pen;  // where it stands on its line
    int textAt;   // the byte of the text that it begins with
    float advance;
    Markup::Look look;
  };
  const std::vector<Letter>& Letters() const { return letters; }

  // The id of the link whose letter stands at this point of the box; empty when there is none.
  std::string LinkAt(Vector2 point) const;

  void Draw(DrawList& list, DrawStyle style, const Matrix& toWorld, const Color& tint = Color::White) const;

 private:
  TextStyle style;
  std::vector<Letter> letters;
  Vector2 size;
  float fontSize = 0;
  int lineCount = 0;
};

// Makes its layout anew only when something has changed.
class KeptTextLayout {
 public:
  const TextLayout& For(const std::string& text, const TextStyle& style, const Rect& box);

 private:
  std::string text;
  TextStyle style;
  Rect box;
  std::optional<TextLayout> layout;
};
