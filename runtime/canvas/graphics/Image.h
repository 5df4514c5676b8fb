#pragma once
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/canvas/layout/LayoutElement.h"

class Sprite;

ENUM(ImageStyle, Simple, Sliced, Tiled, Filled)
ENUM(FillWay, Across, Up, Round)

// A sprite in the element's rectangle; without one it is plain colour. A unit of the canvas is a pixel of the drawing.
class Image : public Graphic, public ILayoutElement {
 public:
  Ref<Sprite> sprite;
  ImageStyle style = ImageStyle::Simple;  // Sliced: the borders keep their size while the middle stretches
  bool keepsAspect = false;

  // Of a filled one: how much is seen, from the left, from below, or round the middle from the top.
  float fill = 1;
  FillWay fillWay = FillWay::Across;
  bool fillsBackwards = false;  // from the right, from above, against the clock
  FIELDS(Image, Graphic, sprite, style, keepsAspect, fill, fillWay, fillsBackwards)

  LengthWish Wish(Axis axis) const override;
  void Draw(DrawList& list, const DrawStyle& style, const Color& color) const override;

 private:
  ::Rect Place() const;
  void DrawFilled(DrawList& list, DrawStyle drawStyle, const Color& color) const;
};
