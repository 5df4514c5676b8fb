/*
 * Carries bytes through a lossless picture. Pack fills them up with zeros to a square, and Unpack
 * cuts that filling off again by the count in front. Both use the same pixel format, without which
 * the bytes would change places.
 */
#include <SDL_image.h>

#include "runtime/storage/SaveFile.h"

namespace {
using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

Surface Checked(SDL_Surface* surface) {
  if (!surface) throw std::runtime_error(SDL_GetError());
  return Surface(surface, &SDL_FreeSurface);
}
}  // namespace

std::string SaveFile::Pack(const std::string& bytes) {
  // Four bytes for the count, and three to round up. 10 bytes need (10 + 4 + 3) / 4 = 4 pixels, so
  // a side of 2 and two zeros at the end; no bytes at all still need one pixel.
  size_t pixelCount = (bytes.size() + 4 + 3) / 4;
  size_t side = static_cast<size_t>(std::ceil(std::sqrt(static_cast<double>(pixelCount))));
  std::string pixels;
  for (int i = 0; i < 4; i++) pixels += static_cast<char>(bytes.size() >> (8 * i));
  pixels += bytes;
  pixels.resize(side * side * 4);

  int width = static_cast<int>(side);
  // The surface uses the memory of pixels without copying it, so pixels must stay unchanged and
  // outlive it.
  Surface surface =
      Checked(SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), width, width, 32, width * 4, SDL_PIXELFORMAT_ARGB32));
  std::string png(pixels.size() * 2 + 65536, '\0');  // more than the worst that packing can make of it
  SDL_RWops* target = SDL_RWFromMem(png.data(), static_cast<int>(png.size()));
  // The 0 leaves target open, so that its position, which is the size of the PNG, can still be
  // asked.
  bool written = target && IMG_SavePNG_RW(surface.get(), target, 0) == 0;
  Sint64 size = target ? SDL_RWtell(target) : 0;
  if (target) SDL_RWclose(target);
  if (!written) throw std::runtime_error(SDL_GetError());
  png.resize(static_cast<size_t>(size));
  return png;
}

std::string SaveFile::Unpack(const std::string& png) {
  std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> source(
      SDL_RWFromConstMem(png.data(), static_cast<int>(png.size())), &SDL_RWclose);
  Surface read = Checked(IMG_LoadPNG_RW(source.get()));
  // The loader chooses a format by the file, so the pixels are brought back to the one that Pack
  // used.
  Surface surface = Checked(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_ARGB32, 0));
  std::string pixels;
  // Row by row, since pitch may be larger than the four bytes for each pixel of the width.
  for (int y = 0; y < surface->h; y++)
    pixels.append(static_cast<const char*>(surface->pixels) + static_cast<ptrdiff_t>(y) * surface->pitch,
                  static_cast<size_t>(surface->w) * 4);
  uint32_t count = 0;
  for (size_t i = 0; i < 4; i++) count |= static_cast<uint32_t>(static_cast<uint8_t>(pixels[i])) << (8 * i);
  if (count > INT32_MAX) throw std::runtime_error("a negative count of bytes");
  return pixels.substr(4, count);
}
