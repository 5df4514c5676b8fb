/*
 * Finds the scalable fonts in the system's font folders and tells which letters each one has. Both
 * methods go through one helper, which starts FreeType, hands the opened face to a callback and
 * shuts FreeType down again, so nothing may keep the face beyond that call.
 */
#include "runtime/graphics/text/InstalledFont.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include <algorithm>
#include <filesystem>
#include <functional>

namespace {
void LookIntoFontFile(const std::string& path, const std::function<void(FT_Face)>& look) {
  FT_Library engine = nullptr;
  if (FT_Init_FreeType(&engine) != 0) return;
  FT_Face face = nullptr;
  if (FT_New_Face(engine, path.c_str(), 0, &face) == 0 && FT_IS_SCALABLE(face) && face->family_name) look(face);
  // This also frees the face, which belongs to the library.
  FT_Done_FreeType(engine);
}
}  // namespace

std::vector<InstalledFont> InstalledFont::All() {
  std::vector<InstalledFont> all;
  for (const char* folder : {"/system/fonts", "/System/Library/Fonts", "/usr/share/fonts"}) {
    std::error_code absent;
    for (const auto& file : std::filesystem::recursive_directory_iterator(
             folder, std::filesystem::directory_options::skip_permission_denied, absent))
      LookIntoFontFile(file.path(), [&](FT_Face face) { all.push_back({face->family_name, file.path()}); });
  }
  std::ranges::sort(all, {}, &InstalledFont::path);
  return all;
}

size_t InstalledFont::TakeLetters(std::u32string& letters) const {
  size_t taken = 0;
  LookIntoFontFile(path, [&](FT_Face face) {
    // FreeType answers 0 for a character that the font lacks.
    taken = std::erase_if(letters, [face](char32_t letter) { return FT_Get_Char_Index(face, letter) != 0; });
  });
  return taken;
}
