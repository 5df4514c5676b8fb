/*
 * Makes one child image at the start, then fits it each frame to the present layout of the text,
 * so that it follows changes of words, size and colour.
 */
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"

class Sprite;

// Draws a line under some letters of its object's text.
class Underline : public Component {
 public:
  int underlineStart = 0, underlineEnd = 0;
  Ref<Sprite> imageSprite;
  FIELDS(Underline, Component, underlineStart, underlineEnd, imageSprite)

  void OnStart() override;
  void OnFrame() override;

 private:
  Ref<Image> line;
};

void Underline::OnStart() {
  RectTransform& place = RectTransform::Create("Underline", transform);
  Vector2 pivot = RectTransform::Of(transform).Pivot();
  // Anchored at the pivot of the text, so that the places set in OnFrame count from there.
  place.SetAnchors(pivot, pivot);
  place.SetSize({0, 0});
  line = place.object.Add<Image>();
  line->sprite = imageSprite;
}

void Underline::OnFrame() {
  const Text& text = *Get<Text>();
  const TextLayout& layout = text.Layout();
  // The line runs up to the pen of the letter at underlineEnd, so that letter must exist too.
  // Otherwise the line stays as it was, at first with no size.
  if (underlineStart < 0 || underlineStart >= underlineEnd || underlineEnd >= std::ssize(layout.Letters())) return;
  Vector2 from = layout.Letters()[underlineStart].pen, to = layout.Letters()[underlineEnd].pen;
  // A text 60 high in 2 lines gives a thickness of 2, laid 4 below the pen.
  float thickness = layout.Size().y / static_cast<float>(layout.LineCount()) / 15;
  line->rect.SetPlace({(from.x + to.x) / 2, from.y - 2 * thickness});
  line->rect.SetSize({std::fabs(to.x - from.x), thickness});
  line->color = text.color;
}
