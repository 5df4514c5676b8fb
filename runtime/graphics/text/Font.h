#pragma once
#include <memory>

#include "runtime/content/Asset.h"

class Texture;

// A font file of content/Fonts. Its letters are kept as distances to their edges, so one picture serves every size and outline.
class Font : public Asset {
 public:
  std::vector<Ref<Font>> fallbacks;  // asked in turn for letters that this one lacks
  FIELDS(Font, Asset, fallbacks)
  Font();
  ~Font() override;

  // The game's own.
  static Ref<Font> Standard();
  static Ref<Font> FromFile(const std::string& file);  // none when it can't be read

  bool Has(char32_t letter) const;  // itself, without its fallbacks

  // All lengths are shares of the font size.
  float Ascent() const;
  float Descent() const;  // below the line, positive
  float LineHeight() const;

  // One letter form, by its number in the font.
  struct Glyph {
    Texture* texture = nullptr;  // none for blanks
    Rect place;                  // from the pen, with room for outlines
    Rect part;                   // of the texture
  };
  const Glyph& GlyphPicture(uint32_t number);  // for drawing only
  // How far from the edge distances go: the widest outline.
  static constexpr float Reach = 0.125f;

  struct Data;
  Data& Face() const { return *data; }

 private:
  std::unique_ptr<Data> data;
};
