#pragma once
#include "runtime/graphics/renderers/Renderer.h"
#include "runtime/graphics/text/TextLayout.h"

// A text that stands in the world. Its sizes are units.
class TextRenderer : public Renderer {
 public:
  std::string text;
  TextStyle style;
  Vector2 box;  // around the object's place; 0: unbounded
  FIELDS(TextRenderer, Renderer, text, style, box)
  TextRenderer() { style.size = 1; }

  Rect Bounds() const override;
  void Draw(DrawList& list) const override;

 private:
  const TextLayout& Layout() const { return shown.For(text, style, {-box.x / 2, -box.y / 2, box.x, box.y}); }
  mutable KeptTextLayout shown;
};
