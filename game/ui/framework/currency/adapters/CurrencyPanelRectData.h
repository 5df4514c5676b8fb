#pragma once
#include <set>

#include "runtime/canvas/RectTransform.h"

class Canvas;
class FlipObject;

namespace UI::CurrencyPanelsCrutch {

// Where the parts of a counter are on the screen, in pixels.
class CurrencyPanelRectData {
 public:
  CurrencyPanelRectData(Canvas& parentCanvas, Ref<FlipObject> flipper,
                        const std::map<std::string, Ref<RectTransform>>& parts,
                        const std::set<std::string>& pivotDefiningRectangles = {});

  ::Rect Rect() const { return rect; }  // around all parts
  Vector2 Pivot() const { return pivot; }
  bool IsFlipped() const { return isFlipped; }
  ::Rect ScreenRect() const { return screenRect; }
  bool IsCanvasOverlayed() const { return isCanvasOverlayed; }
  const std::map<std::string, ::Rect>& Rectangles() const { return rectangles; }

  void Offset(Vector2 screenSpaceOffset);
  void FlipBack();  // to where it would be if the screen were not mirrored

 private:
  ::Rect rect, screenRect;
  Vector2 pivot;
  bool isFlipped, isCanvasOverlayed;
  std::map<std::string, ::Rect> rectangles;
};

}  // namespace UI::CurrencyPanelsCrutch
