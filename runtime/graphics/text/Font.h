#pragma once
#include <memory>

#include "runtime/content/Asset.h"
#include "runtime/content/FilePath.h"

class Texture;
struct hb_font_t;

// A font file of content/Fonts. Its letters are kept as distances to their edges, so one picture serves every size and
// outline. All lengths are shares of the font size.
class Font : public Asset {
 public:
  std::vector<Ref<Font>> fallbacks;  // asked in turn for letters that this one lacks
  FIELDS(Font, Asset, fallbacks)
  Font();
  ~Font() override;

  // The game's own.
  static Ref<Font> Standard();
  // Any font file, such as one of the device's; none when it can't be read.
  static Ref<Font> FromFile(const std::filesystem::path& file);

  bool Has(char32_t letter) const;  // itself, without its fallbacks
  // The first that has the letter: this one, its fallbacks, those of Fonts/Fallbacks.txt; this one when none has.
  Ref<Font> For(char32_t letter);

  float LineHeight() const;
  // From the top of a line down to where its letters stand: capitals are in the middle of the line.
  float Baseline() const;

  // One form of a letter, by its number in the font. It shows nothing until it has been drawn.
  struct Glyph {
    Texture* texture = nullptr;  // none for blanks
    Rect place;                  // from the pen, with room for outlines
    Rect part;                   // of the texture
  };
  const Glyph& GlyphPicture(uint32_t number) const;
  const Glyph& PictureOf(char32_t letter) const;  // its usual form
  static constexpr float Reach = 0.125f;          // how far from the edge the distances go: the widest outline

  hb_font_t* Shaper() const;  // its lengths are ShaperUnits a font size
  static constexpr float ShaperUnits = 64 * 64;

 private:
  static Asset* Read(const std::filesystem::path& file, const std::string& part);
  static const bool known;
  struct Drawn;
  struct Data;
  std::unique_ptr<Data> data;
};
