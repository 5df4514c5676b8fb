/*
 * Scales a picture by picking the nearest pixels, and packs one as PNG bytes in memory with
 * SDL_image.
 */
#include "runtime/graphics/Photo.h"

#include <SDL_image.h>
#include <stdexcept>

Photo Photo::Resized(int newWidth, int newHeight) const {
  if (pixels.empty() || newWidth <= 0 || newHeight <= 0) return {};
  Photo copy{newWidth, newHeight, {}};
  // Samples lie at the middle of each new pixel: from 4 wide to 2, x = 0 and 1 take columns 1 and
  // 3.
  for (int y = 0; y < newHeight; y++)
    for (int x = 0; x < newWidth; x++)
      copy.pixels.push_back(
          pixels.at((2 * y + 1) * height / (2 * newHeight) * width + (2 * x + 1) * width / (2 * newWidth)));
  return copy;
}

std::string Photo::ToPng() const {
  constexpr size_t roomForHeaders = 4096;
  std::string png(pixels.size() * 6 + roomForHeaders, '\0');
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint32_t*>(pixels.data()), width, height, 32,
                                                            width * 4, SDL_PIXELFORMAT_RGBA32);
  SDL_RWops* out = SDL_RWFromMem(png.data(), static_cast<int>(png.size()));
  bool written = surface && IMG_SavePNG_RW(surface, out, 0) == 0;
  // The stream's position is the length written, so it is read before closing.
  png.resize(SDL_RWtell(out));
  SDL_RWclose(out);
  SDL_FreeSurface(surface);
  if (!written) throw std::runtime_error(SDL_GetError());
  return png;
}
