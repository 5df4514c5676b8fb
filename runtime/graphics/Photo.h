#pragma once
#include <cstdint>
#include <string>
#include <vector>

// A picture in memory.
struct Photo {
  int width = 0, height = 0;
  std::vector<uint32_t> pixels;  // rows from the top; the bytes are red, green, blue and alpha

  Photo Resized(int newWidth, int newHeight) const;  // each pixel is the nearest one of this
  std::string ToPng() const;                         // throws when it can't be written
};
