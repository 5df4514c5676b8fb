/*
 * Prints a tab-separated line for each text and picture in view, first those of the canvases in
 * drawing order, then those of renderers in the world. PrintInterface filters the graphics of one
 * canvas and turns their rects into pixels, while LogShown handles the renderers itself. Both end
 * in Print, so the columns stay the same: path, place, colour and content.
 */
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/Control.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/text/TextRenderer.h"
#include "runtime/input/Screen.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Places.h"

namespace ShownCommands {

std::string InHex(const Color& color) {
  std::string text;
  // Clamping keeps each part at two digits even when a colour goes beyond 1. A part of 0.5 gives
  // 127.5, is rounded to 128 and printed as 80.
  for (float part : {color.r, color.g, color.b, color.a})
    text += Format("{0:X2}", static_cast<int>(std::lround(std::clamp(part, 0.0f, 1.0f) * 255)));
  return text;
}

void Print(const SceneObject& object, const std::string& place, const std::string& color, const std::string& content) {
  std::printf("shown\t%s\t%s\t%s\t%s\n", Places::PathOf(object).c_str(), place.c_str(), color.c_str(), content.c_str());
}

// An empty result makes PrintInterface skip the graphic: that is an empty text, or something
// neither Text nor Image. An image without a sprite is "plain", and a filled one shows its share,
// so a fill of 0.25 adds " 25%".
std::string ContentOf(const Graphic& graphic) {
  if (auto* text = dynamic_cast<const Text*>(&graphic)) return text->text.empty() ? "" : InQuotes(text->text);
  auto* image = dynamic_cast<const Image*>(&graphic);
  if (!image) return "";
  std::string fill = image->style == ImageStyle::Filled ? Format(" {0}%", std::lround(image->fill * 100)) : "";
  return (image->sprite ? image->sprite->Name() : "plain") + fill;
}

void PrintInterface(Canvas& canvas) {
  canvas.EachShown([&](const Canvas::Shown& shown) {
    Color color = shown.graphic.color * shown.graphic.tint;
    // The group's fading counts towards what is seen, so a solid graphic in a group faded to 0 is
    // left out below.
    color.a *= shown.group.alpha;
    std::string content = ContentOf(shown.graphic);
    if (color.a < 0.01f || content.empty()) return;
    std::array<Vector3, 4> corners = shown.graphic.rect.Corners();
    std::array<Vector3, 2> ends{canvas.WorldToPixel(corners[0]), canvas.WorldToPixel(corners[2])};
    Rect place = Rect::Around(ends);
    if (!place.Overlaps({0, 0, static_cast<float>(Screen::width), static_cast<float>(Screen::height)})) return;
    Ref<Control> control = shown.graphic.object.GetAbove<Control>();
    if (control && !control->interactable) content += " (dead)";
    Print(shown.graphic.object,
          Format("{0} {1} {2} {3}", std::lround(place.x), std::lround(place.y), std::lround(place.width),
                 std::lround(place.height)),
          InHex(color), content);
  });
}

void LogShown(Line&) {
  Director::Start();
  std::printf("shown:\n");
  // Has to come before the loop, because the places printed there are computed from the canvases
  // as they stand.
  Canvas::UpdateAll();
  for (const Ref<Canvas>& canvas : Canvas::InDrawingOrder()) PrintInterface(*canvas);
  detail::VisitActiveRoots([&](SceneObject& root) {
    for (const Ref<Renderer>& renderer : root.GetAllBelow<Renderer>()) {
      if (!renderer->Enabled() || !renderer->IsSeen()) continue;
      // World objects have "world" where the interface has pixels. Renderers of other kinds, and
      // sprite renderers without a sprite, are passed over.
      if (auto* text = dynamic_cast<TextRenderer*>(renderer.Get()))
        Print(renderer->object, "world", InHex(text->color), InQuotes(text->text));
      else if (auto* sprite = dynamic_cast<SpriteRenderer*>(renderer.Get()); sprite && sprite->sprite)
        Print(renderer->object, "world", InHex(sprite->color), sprite->sprite->Name());
    }
    return true;
  });
}

const bool known = Commands::Add(
    "What is shown",
    {{"log shown", "", "each text and picture in view: path, pixels, colour, content, dead or not", &LogShown}});

}  // namespace ShownCommands
