#include "runtime/graphics/text/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_MODULE_H
#include <hb-ft.h>

#include <cstring>
#include <filesystem>
#include <fstream>
#include <unordered_map>

#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Workshop.h"
#include "runtime/storage/DiskCache.h"
#include "runtime/storage/SaveFile.h"

namespace {
constexpr int asOutline = FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP;
// Letters are drawn this large and their distances reach this far, in pixels; All.frag counts with the same numbers.
constexpr int drawnSize = 64, reach = 8, pageSize = 1024;
static_assert(Font::ShaperUnits == drawnSize * 64 && Font::Reach * drawnSize == reach);

FT_Library NewLibrary() {
  FT_Library made = nullptr;
  if (FT_Init_FreeType(&made) != 0) throw std::runtime_error("no lettering");
  FT_Int spread = reach;
  FT_Property_Set(made, "bsdf", "spread", &spread);
  return made;
}

FT_Library Library() {
  static FT_Library library = NewLibrary();
  return library;
}

// Another one may draw other letters.
std::string LibraryVersion() {
  FT_Int major = 0, minor = 0, patch = 0;
  FT_Library_Version(Library(), &major, &minor, &patch);
  return std::to_string(major) + "." + std::to_string(minor) + "." + std::to_string(patch);
}

// Read when the first letter is missed. One that the device lacks is left out.
const std::vector<Ref<Font>>& SystemFonts() {
  static const std::vector<Ref<Font>> fonts = [] {
    std::vector<Ref<Font>> all;
    std::ifstream list(Content::Folder() / "Fonts/Fallbacks.txt");
    for (std::string file; std::getline(list, file);)
      if (!file.starts_with('#') && std::filesystem::exists(file)) all.push_back(Font::FromFile(file));
    return all;
  }();
  return fonts;
}
}  // namespace

// One letter, by a thread of the workshop. Each thread opens the file for itself, for the library's faces serve only
// one at a time.
struct Font::Drawn : Workshop::Task {
  Drawn(const std::string& file, uint32_t number) : file(file), number(number) {}

  std::string file;
  uint32_t number;
  bool isWanted = false;  // by a text that is shown, not only prepared
  bool isMade = false;    // else the library has refused
  // What has been made, as it lies on the disk: four numbers, and one byte for each pixel; nothing for a blank.
  struct Size {
    int left, bottom, width, height;
  } size{};
  std::vector<uint8_t> pixels;

  void Work() override {
    std::shared_ptr<DiskCache> kept = DiskCache::Shared();
    std::error_code ignored;
    std::string key = Md5(file + " " + std::to_string(std::filesystem::file_size(file, ignored)) + " " +
                          std::to_string(std::filesystem::last_write_time(file, ignored).time_since_epoch().count()) +
                          " " + std::to_string(number) + " " + LibraryVersion());
    isMade = kept && Read(kept->Find(key));
    if (isMade) return;
    isMade = Draw();
    if (!isMade || !kept) return;
    DiskCache::Bytes bytes(sizeof size + pixels.size());
    std::memcpy(bytes.data(), &size, sizeof size);
    std::ranges::copy(pixels, bytes.begin() + sizeof size);
    kept->Keep(key, bytes);
  }

  bool Read(std::optional<DiskCache::Bytes> found) {
    if (!found || found->size() < sizeof size) return false;
    std::memcpy(&size, found->data(), sizeof size);
    pixels.assign(found->begin() + sizeof size, found->end());
    return pixels.size() == static_cast<size_t>(size.width * size.height);
  }

  // False when the library refuses. A blank is drawn, too.
  bool Draw() {
    DrawingCosts::Making making(DrawingWork::Letter, std::to_string(number));
    struct Close {
      void operator()(FT_Face face) const { FT_Done_Face(face); }
      void operator()(FT_Library library) const { FT_Done_FreeType(library); }
    };
    thread_local std::unique_ptr<FT_LibraryRec_, Close> library(NewLibrary());
    thread_local std::unordered_map<std::string, std::unique_ptr<FT_FaceRec_, Close>> faces;
    std::unique_ptr<FT_FaceRec_, Close>& face = faces[file];
    if (!face) {
      FT_Face opened = nullptr;
      if (FT_New_Face(library.get(), file.c_str(), 0, &opened) != 0) return false;
      face.reset(opened);
      FT_Set_Pixel_Sizes(opened, 0, drawnSize);
    }
    FT_GlyphSlot slot = face->glyph;
    if (FT_Load_Glyph(face.get(), number, asOutline) != 0) return false;
    if (slot->outline.n_points == 0) return true;
    // Distances from its picture, not from its outline: the strokes of Hindi and Arabic letters cross, and leave light
    // specks there. The library's own remedy ("overlaps") reads freed memory.
    for (FT_Render_Mode step : {FT_RENDER_MODE_NORMAL, FT_RENDER_MODE_SDF})
      if (FT_Render_Glyph(slot, step) != 0) return false;
    int width = static_cast<int>(slot->bitmap.width), height = static_cast<int>(slot->bitmap.rows);
    size = {slot->bitmap_left, slot->bitmap_top - height, width, height};
    for (int y = height - 1; y >= 0; y--)
      pixels.insert(pixels.end(), slot->bitmap.buffer + y * slot->bitmap.pitch,
                    slot->bitmap.buffer + y * slot->bitmap.pitch + width);
    return true;
  }
};

struct Font::Data {
  std::string file;
  FT_Face face = nullptr;
  hb_font_t* shaper = nullptr;
  float capitals = 0;
  std::unordered_map<uint32_t, Glyph> glyphs;
  std::unordered_map<uint32_t, std::shared_ptr<Drawn>> coming;
  std::vector<std::unique_ptr<Texture>> pages;
  int x = 0, y = 0, rowHeight = 0;  // where the next letter goes on the last page

  ~Data() {
    hb_font_destroy(shaper);
    FT_Done_Face(face);
  }

  // Letters stand in rows, as they come.
  void MakeRoom(int width, int height) {
    if (x + width > pageSize) x = 0, y += rowHeight, rowHeight = 0;
    if (pages.empty() || y + height > pageSize) {
      pages.push_back(std::make_unique<Texture>(pageSize, pageSize, std::vector<uint8_t>(pageSize * pageSize),
                                                Texture::Format::Distance));
      x = y = rowHeight = 0;
    }
    rowHeight = std::max(rowHeight, height);
  }

  const Glyph& Take(uint32_t number, const Drawn& drawn) {
    Glyph& glyph = glyphs[number];
    auto [left, bottom, width, height] = drawn.size;
    if (drawn.pixels.empty()) return glyph;
    MakeRoom(width + 1, height + 1);
    glyph.texture = pages.back().get();
    glyph.texture->Write(x, y, width, height, drawn.pixels.data());
    auto share = [](int x, int y, int wide, int high, float whole) {
      return Rect{static_cast<float>(x) / whole, static_cast<float>(y) / whole, static_cast<float>(wide) / whole,
                  static_cast<float>(high) / whole};
    };
    glyph.place = share(left, bottom, width, height, drawnSize);
    glyph.part = share(x, y, width, height, pageSize);
    x += width + 1;
    return glyph;
  }
};

const bool Font::known = Content::AddKind({&Font::StaticType(), "Fonts", {".ttf", ".otf"}, &Font::Read});

Font::Font() = default;
Font::~Font() = default;

Asset* Font::Read(const std::filesystem::path& file, const std::string&) {
  auto font = std::make_unique<Font>();
  font->data = std::make_unique<Data>();
  Data& data = *font->data;
  data.file = file;
  if (FT_New_Face(Library(), file.c_str(), 0, &data.face) != 0 || FT_Set_Pixel_Sizes(data.face, 0, drawnSize) != 0)
    throw ContentError(file.string() + ": no font that can be scaled");
  data.shaper = hb_ft_font_create_referenced(data.face);
  hb_ft_font_set_load_flags(data.shaper, asOutline);
  if (FT_Load_Char(data.face, 'H', asOutline) == 0)
    data.capitals = static_cast<float>(data.face->glyph->metrics.horiBearingY) / ShaperUnits;
  return font.release();
}

Ref<Font> Font::Standard() { return Content::Load<Font>("NotoSansDisplay-Black"); }

Ref<Font> Font::FromFile(const std::filesystem::path& file) {
  Asset* font = nullptr;
  Guarded("font", [&] { font = Read(file, ""); });
  return static_cast<Font*>(font);
}

bool Font::Has(char32_t letter) const { return FT_Get_Char_Index(data->face, letter) != 0; }

Ref<Font> Font::For(char32_t letter) {
  if (Has(letter)) return this;
  for (const std::vector<Ref<Font>>* others : {&std::as_const(fallbacks), &SystemFonts()})
    for (const Ref<Font>& other : *others)
      if (other && other->Has(letter)) return other;
  return this;
}

hb_font_t* Font::Shaper() const { return data->shaper; }
float Font::LineHeight() const { return static_cast<float>(data->face->size->metrics.height) / ShaperUnits; }
float Font::Baseline() const { return (LineHeight() + data->capitals) / 2; }

const Font::Glyph& Font::PictureOf(char32_t letter) const {
  return GlyphPicture(FT_Get_Char_Index(data->face, letter));
}

const Font::Glyph& Font::GlyphPicture(uint32_t number) const {
  static const Glyph blank;
  auto known = data->glyphs.find(number);
  if (known != data->glyphs.end()) return known->second;
  std::shared_ptr<Drawn>& order = data->coming[number];
  bool isWanted = !Workshop::Ahead::isNow, isNew = !order;
  if (isNew) order = std::make_shared<Drawn>(data->file, number);
  // One that was only prepared still stands behind all edges.
  if (isNew || (isWanted && !order->isWanted))
    Workshop::Threads().Add(order, isWanted ? Workshop::Urgency::Now : Workshop::Urgency::Soon);
  order->isWanted |= isWanted;
  if (!isWanted || !Workshop::WaitFor(*order)) return blank;
  std::shared_ptr<Drawn> drawn = order;
  data->coming.erase(number);
  return drawn->isMade ? data->Take(number, *drawn) : blank;  // the next frame tries again
}
