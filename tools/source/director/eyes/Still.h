#pragma once
#include <memory>
#include <string>
#include <vector>

#include "runtime/math/Vector.h"

struct SDL_Surface;

// Pixels that were drawn, to be cut, put together and saved.
class Still {
 public:
  // What is drawn on at this moment.
  static Still OfTarget(int width, int height);
  // Side by side and in rows, each scaled to this width.
  static Still Grid(const std::vector<Still>& cells, int columns, int cellWidth);
  static Still Load(const std::string& file);

  Still Cut(Rect pixels) const;  // counted from the lower left corner
  void Save(const std::string& file) const;

 private:
  Still(int width, int height);
  std::shared_ptr<SDL_Surface> surface;
};
