#pragma once
#include <memory>
#include <string>
#include <vector>

#include "runtime/math/Vector.h"

struct SDL_Surface;

// Pixels that were drawn, to be cut, put together and saved.
class Photo {
 public:
  // What is drawn on at this moment.
  static Photo OfTarget(int width, int height);
  // Side by side and in rows, each scaled to this width.
  static Photo Grid(const std::vector<Photo>& cells, int columns, int cellWidth);
  static Photo Load(const std::string& file);

  Photo Cut(Rect pixels) const;  // counted from the lower left corner
  void Save(const std::string& file) const;

 private:
  Photo(int width, int height);
  std::shared_ptr<SDL_Surface> surface;
};
