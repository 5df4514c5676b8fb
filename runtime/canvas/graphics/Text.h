#pragma once
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/canvas/layout/LayoutElement.h"
#include "runtime/canvas/layout/Margins.h"
#include "runtime/graphics/text/TextLayout.h"

// A lettering in the element's rectangle; its sizes are units of the canvas. It may stand on an image of the same
// object, as on buttons.
class Text : public Graphic, public ILayoutElement {
 public:
  std::string text;
  TextStyle style;
  Margins margins;
  FIELDS(Text, Graphic, text, style, margins)
  Text() { catchesTouches = false; }

  // As it stands in the rectangle: the places of its letters, its lines.
  const TextLayout& Layout() const { return shown.For(text, style, margins.Inside(rect.Area())); }

  LengthWish Wish(Axis axis) const override;
  void Draw(DrawList& list, const DrawStyle& style, const Color& color) const override;

 private:
  mutable KeptTextLayout shown, measuredAcross, measuredDown;
};
