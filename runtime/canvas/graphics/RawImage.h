#pragma once
#include "runtime/canvas/graphics/Graphic.h"

class Texture;

// A texture as it is, such as what a camera has drawn, or a part of it.
class RawImage : public Graphic {
 public:
  ::Rect part{0, 0, 1, 1};  // in shares of the texture
  FIELDS(RawImage, Graphic, part)

  std::shared_ptr<Texture> texture;

  void Draw(DrawList& list, const DrawStyle& style, const Color& color) const override;
};
