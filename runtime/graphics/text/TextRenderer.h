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
  const TextLayout& Layout() const;
  mutable TextLayout layout;
  mutable std::string laidOut;
  mutable TextStyle laidOutStyle;
  mutable Vector2 laidOutBox;
};
