/*
 * Measures the parts of a counter in the world and converts them to screen rectangles, along with
 * one rectangle around them all and a pivot. The constructor does all the measuring, so the result
 * is a snapshot that does not follow later movement. Afterwards only Offset and FlipBack change
 * it, and FlipBack moves things through Offset, so the parts keep their places relative to each
 * other.
 */
#include <set>

#include "game/core/extensions/CanvasExtensions.h"
#include "game/core/extensions/RectTransformExtensions.h"
#include "game/ui/framework/currency/adapters/UICurrensyPanelCrutchSettingsContainer.h"
#include "game/ui/framework/hands/FlipObject.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/input/Screen.h"

namespace UI::CurrencyPanelsCrutch {

// Where the parts of a counter are on the screen, in pixels.
class CurrencyPanelRectData {
 public:
  // The flipper may be null, which counts as not flipped.
  CurrencyPanelRectData(Canvas& parentCanvas, Ref<FlipObject> flipper,
                        const std::map<std::string, Ref<RectTransform>>& parts,
                        const std::set<std::string>& pivotDefiningRectangles = {});

  ::Rect Rect() const { return rect; }  // around all parts
  Vector2 Pivot() const { return pivot; }
  bool IsFlipped() const { return isFlipped; }
  ::Rect ScreenRect() const { return screenRect; }
  bool IsCanvasOverlayed() const { return isCanvasOverlayed; }
  // Null parts have no entry, so a name that was passed in may be absent.
  const std::map<std::string, ::Rect>& Rectangles() const { return rectangles; }

  void Offset(Vector2 screenSpaceOffset);
  void FlipBack();  // to where it would be if the screen were not mirrored

 private:
  ::Rect rect, screenRect;
  Vector2 pivot;
  bool isFlipped, isCanvasOverlayed;
  std::map<std::string, ::Rect> rectangles;
};

namespace {
::Rect WorldRectOfPart(const RectTransform& part) {
  const auto& settings = UICurrensyPanelCrutchSettingsContainer::Settings();
  Ref<Image> image = part.Get<Image>();
  // The override applies only to parts with an Image whose sprite the settings name; others keep
  // their own size.
  Vector2 size = image && settings.NeedOverrideSizeForIcon(image->sprite) ? settings.overrideSizeForIcon : part.Size();
  // The part's position is taken as its middle. A size of 100 by 50 at scale 2 gives a half of 100
  // by 50, so the rectangle reaches that far to each side.
  Vector2 half = size * Vector2(part.WorldScale()) * 0.5f, middle = part.Position();
  return ::Rect::Between(middle - half, middle + half);
}
}  // namespace

CurrencyPanelRectData::CurrencyPanelRectData(Canvas& parentCanvas, Ref<FlipObject> flipper,
                                             const std::map<std::string, Ref<RectTransform>>& parts,
                                             const std::set<std::string>& pivotDefiningRectangles)
    : screenRect{0, 0, static_cast<float>(Screen::width), static_cast<float>(Screen::height)},
      isFlipped(flipper && flipper->IsFlipped()),
      isCanvasOverlayed(parentCanvas.mode == CanvasMode::Over) {
  // Optional, so that the first part starts the union. Beginning with an empty rectangle would
  // draw in the origin: parts from 10 to 20 and from 30 to 50 would span 0 to 50 instead of 10 to
  // 50.
  std::optional<::Rect> whole, pivotal;
  for (const auto& [name, part] : parts) {
    if (!part) continue;
    ::Rect place = WorldRectOfPart(*part);
    rectangles[name] = ExWorldToScreenRect(parentCanvas, place);
    whole = Encapsulate(whole.value_or(place), place);
    if (pivotDefiningRectangles.contains(name)) pivotal = Encapsulate(pivotal.value_or(place), place);
  }
  ::Rect around = whole.value_or(::Rect());
  rect = ExWorldToScreenRect(parentCanvas, around);
  // Horizontally the middle of all parts counts, vertically that of the pivot-defining ones, or of
  // all if none of those is present. With everything between (0, 0) and (100, 40) and the defining
  // part between heights 10 and 20, the world point is (50, 15).
  pivot = ExWorldToScreenPoint(parentCanvas, Vector2{around.Center().x, pivotal.value_or(around).Center().y});
}

// Moves pivot, whole and parts together; the screen's rectangle stays.
void CurrencyPanelRectData::Offset(Vector2 screenSpaceOffset) {
  pivot += screenSpaceOffset;
  rect = WithPosition(rect, rect.Min() + screenSpaceOffset);
  for (auto& [name, part] : rectangles) part = WithPosition(part, part.Min() + screenSpaceOffset);
}

void CurrencyPanelRectData::FlipBack() {
  // Clears the mark as it reads it, so a second call does nothing.
  if (!std::exchange(isFlipped, false)) return;
  float edge = isCanvasOverlayed ? rect.x + rect.width : rect.x - rect.width;
  float distance = 2 * (screenRect.Center().x - edge);
  float span = (distance >= 0) != isCanvasOverlayed ? rect.width : -rect.width;
  Offset({distance - span, 0});
}

}  // namespace UI::CurrencyPanelsCrutch
