/*
 * Holds pictures in SDL surfaces of one format, whether they come from OpenGL, from a file or from
 * other pictures. Each method that makes a picture goes through the constructor, which throws a
 * Failure for an empty size. Rows lie from the top down, so what counts from below is turned over
 * on the way in. Copies of a Still share their pixels.
 */
#include "tools/source/director/eyes/Still.h"

#include <GLES3/gl3.h>
#include <SDL_image.h>

#include <filesystem>

#include "tools/source/director/Script.h"

Still::Still(int width, int height)
    : surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_XBGR8888), &SDL_FreeSurface) {
  if (!surface || width < 1 || height < 1) throw Failure("there is nothing to show");
}

Still Still::OfTarget(int width, int height) {
  Still still(width, height);
  auto* pixels = static_cast<uint32_t*>(still.surface->pixels);
  // OpenGL gives the lowest row first. The loop below swaps rows from both ends, and with an odd
  // height the middle one stays.
  glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
  for (int y = 0; y < height / 2; y++)
    std::swap_ranges(pixels + y * width, pixels + (y + 1) * width, pixels + (height - 1 - y) * width);
  return still;
}

Still Still::Grid(const std::vector<Still>& cells, int columns, int cellWidth) {
  constexpr int gap = 2;
  // The first cell sets the proportions for all, so there must be one, and the others are
  // stretched to fit.
  int cellHeight = cellWidth * cells.front().surface->h / cells.front().surface->w;
  // Rounded up: 7 cells in 3 columns need 3 rows. No gap follows the last column or row.
  int count = static_cast<int>(cells.size()), rows = (count + columns - 1) / columns;
  Still grid(columns * (cellWidth + gap) - gap, rows * (cellHeight + gap) - gap);
  for (int i = 0; i < count; i++) {
    SDL_Rect place{i % columns * (cellWidth + gap), i / columns * (cellHeight + gap), cellWidth, cellHeight};
    SDL_SoftStretchLinear(cells[static_cast<size_t>(i)].surface.get(), nullptr, grid.surface.get(), &place);
  }
  return grid;
}

Still Still::Load(const std::string& file) {
  std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> read(IMG_Load(file.c_str()), &SDL_FreeSurface);
  if (!read) throw Failure(std::string("no picture: ") + SDL_GetError());
  Still still(read->w, read->h);
  SDL_BlitSurface(read.get(), nullptr, still.surface.get(), nullptr);
  return still;
}

Still Still::Cut(Rect pixels) const {
  // SDL counts from the top. In a picture 100 high, a part from 10 to 30 begins at row 70.
  SDL_Rect part{static_cast<int>(pixels.x), surface->h - static_cast<int>(pixels.Max().y),
                static_cast<int>(pixels.width), static_cast<int>(pixels.height)};
  Still cut(part.w, part.h);
  SDL_BlitSurface(surface.get(), &part, cut.surface.get(), nullptr);
  return cut;
}

void Still::Save(const std::string& file) const {
  std::filesystem::path folder = std::filesystem::path(file).parent_path();
  if (!folder.empty()) std::filesystem::create_directories(folder);
  if (IMG_SavePNG(surface.get(), file.c_str()) != 0) throw Failure("no picture '" + file + "': " + SDL_GetError());
}
