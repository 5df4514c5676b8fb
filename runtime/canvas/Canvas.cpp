/*
 * Keeps a list of the enabled canvases, fits them to the screen and draws them. In the layout
 * phase UpdateAll sizes the root canvases and then runs the layouts. When drawing, DrawCanvases
 * takes the sorted canvases and lets those draw whose view is the camera at hand. Draw goes
 * through EachShown, which walks the tree and hands over each graphic with the fading and clipping
 * gathered on the way down.
 */
#include "runtime/canvas/Canvas.h"

#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/canvas/graphics/RectMask.h"
#include "runtime/canvas/layout/Layout.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/DrawList.h"
#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/SortingLayers.h"
#include "runtime/input/Screen.h"
#include "runtime/time/Loop.h"

namespace {
std::vector<Canvas*> canvases;  // those that are enabled

// What a component of an element is to its canvas.
enum class Part { Other, Canvas, Group, Mask, Graphic };
// Climbs from the component's own type to its bases, so that a class derived from Graphic counts
// as a graphic.
Part PartOf(const Component& component) {
  for (const Type* type = &component.GetType(); type; type = type->base) {
    if (type == &Graphic::StaticType()) return Part::Graphic;
    if (type == &Canvas::StaticType()) return Part::Canvas;
    if (type == &CanvasGroup::StaticType()) return Part::Group;
    if (type == &RectMask::StaticType()) return Part::Mask;
  }
  return Part::Other;
}

// Rectangles that lie apart give an empty one, not one of negative size: 0 to 10 and 20 to 30 come
// to 20 to 20. Draw skips what has such a clip.
std::optional<Rect> Intersection(const std::optional<Rect>& outer, const Rect& inner) {
  if (!outer) return inner;
  Vector2 low{std::max(outer->x, inner.x), std::max(outer->y, inner.y)};
  Vector2 high{std::min(outer->Max().x, inner.Max().x), std::min(outer->Max().y, inner.Max().y)};
  return Rect::Between(low, {std::max(low.x, high.x), std::max(low.y, high.y)});
}
}  // namespace

Canvas::Canvas() : rect(RectTransform::Of(transform)) {}

void Canvas::OnCreated() { FillScreen(); }
// UpdateAll passes over disabled canvases, so the screen may have changed size since this one was
// last fitted.
void Canvas::OnEnabled() {
  canvases.push_back(this);
  FillScreen();
}
void Canvas::OnDisabled() { std::erase(canvases, this); }

Ref<Canvas> Canvas::Of(const Component& element) { return element.GetAbove<Canvas>(); }

// Goes on to the very top, so the last canvas found wins, even above others in between.
Canvas& Canvas::Root() {
  Canvas* top = this;
  for (const Transform* at = transform.Above(); at; at = at->Above())
    if (Ref<Canvas> canvas = at->Get<Canvas>()) top = canvas.Get();
  return *top;
}

// The smaller ratio wins, so that the whole reference resolution fits. A screen of 3200 by 900
// gives the lesser of 2 and 1, and the canvas becomes 3200 by 900 units.
float Canvas::ScaleFactor() const {
  if (scaleFactor > 0) return scaleFactor;
  return std::min(static_cast<float>(Screen::width) / referenceResolution.x,
                  static_cast<float>(Screen::height) / referenceResolution.y);
}

// Zero or less goes back to the reference resolution.
void Canvas::SetScaleFactor(float factor) {
  scaleFactor = factor;
  FillScreen();
}

// The root decides for all canvases below it; their own mode and camera do not count here.
Ref<Camera> Canvas::View() {
  Canvas& root = Root();
  if (root.mode == CanvasMode::Over) return nullptr;
  return root.camera ? root.camera : Camera::Main();
}

void Canvas::FillScreen() {
  // A canvas in the world or below another one stays where its transform puts it.
  if (mode == CanvasMode::World || !IsRoot()) return;
  Vector2 pixels{static_cast<float>(Screen::width), static_cast<float>(Screen::height)};
  float factor = ScaleFactor();
  Ref<::Camera> view = View();
  // Without a camera, units are pixels: at 1920 by 1080 and a factor of 1.2 it lies at 960, 540,
  // measures 1600 by 900 and is scaled by 1.2. With a camera of 100 pixels per unit the scale is
  // 0.012.
  if (!view) return Lie(pixels / 2, {}, pixels / factor, factor);
  // On the plane of the game, so that things can fly from one to the other.
  Lie(view->ScreenToWorld(pixels / 2), view->transform.Rotation(), pixels / factor, factor / view->PixelsPerUnit());
}

void Canvas::Lie(Vector3 place, const Quaternion& rotation, Vector2 size, float scale) {
  // Every write puts the whole tree's places out of date.
  if (rect.Size() == size && rect.Position() == place && rect.Rotation() == rotation && rect.LocalScale().x == scale)
    return;
  rect.SetAnchors({}, {});
  // With the pivot in the middle, the place given, which is the middle of the screen, becomes the
  // middle of the canvas.
  rect.SetPivot({0.5f, 0.5f});
  rect.SetSize(size);
  rect.SetLocalScale({scale, scale, scale});
  rect.SetRotation(rotation);
  rect.SetPosition(place);
}

Vector3 Canvas::PixelToWorld(Vector2 pixel) {
  Ref<::Camera> view = View();
  return view ? view->ScreenToWorld(pixel) : Vector3(pixel);
}
Vector2 Canvas::WorldToPixel(Vector3 place) {
  Ref<::Camera> view = View();
  return view ? view->WorldToScreen(place) : Vector2(place);
}

// Matters to a canvas that overrides the sorting: it is in the list by itself, yet has to vanish
// with a disabled canvas above it.
bool Canvas::IsShown() const {
  for (const Transform* at = transform.Above(); at; at = at->Above())
    if (Ref<Canvas> above = at->Get<Canvas>(); above && !above->Enabled()) return false;
  return true;
}

// Compared from the left: the camera's order, then the sorting layer, then the canvas's own order.
// Without a camera the first number is the greatest there is, which puts the canvas over those
// seen through one.
std::array<int, 3> Canvas::DrawingOrder() {
  Ref<::Camera> view = View();
  return {view ? view->order : std::numeric_limits<int>::max(), SortingLayers::Number(sortingLayer), order};
}

std::vector<Ref<Canvas>> Canvas::InDrawingOrder() {
  std::vector<std::pair<std::array<int, 3>, Ref<Canvas>>> sorted;
  for (Canvas* canvas : canvases)
    if (canvas->SortsForItself() && canvas->IsShown()) sorted.push_back({canvas->DrawingOrder(), canvas});
  // Stable, so that among equals the one enabled later is drawn later, on top.
  std::stable_sort(sorted.begin(), sorted.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
  std::vector<Ref<Canvas>> inOrder;
  for (const auto& [order, canvas] : sorted) inOrder.push_back(canvas);
  return inOrder;
}

// Visits an element before those below it, so children are drawn over their parents. What is
// gathered from above is passed by value, and so one branch does not affect its siblings.
void Canvas::EachShown(const std::function<void(const Shown&)>& visit) {
  struct Above {
    Canvas& canvas;
    CanvasGroup::Sum group;
    std::optional<::Rect> clip;
  };
  auto show = [&](auto& self, Transform& at, Above above) -> void {
    if (!at.object.ActiveSelf()) return;
    Canvas* canvas = nullptr;
    bool masks = false;
    Graphic* graphic = nullptr;  // hardly any element has two
    size_t graphics = 0;
    for (Component* component : at.object.Components()) {
      Part part = PartOf(*component);
      // Noted before the test for being enabled, because a disabled canvas has to hide what is
      // below it.
      if (part == Part::Canvas) canvas = static_cast<Canvas*>(component);
      if (!component->Enabled()) continue;
      if (part == Part::Group) above.group = static_cast<CanvasGroup*>(component)->AddTo(above.group);
      masks |= part == Part::Mask;
      if (part == Part::Graphic && graphics++ == 0) graphic = static_cast<Graphic*>(component);
    }
    // One that overrides the sorting gets its own turn from InDrawingOrder and would be drawn
    // twice if it were visited here.
    if (canvas && canvas != this && (!canvas->Enabled() || canvas->overridesSorting)) return;
    Above here{canvas ? *canvas : above.canvas, above.group, above.clip};
    if (graphics == 1) visit({*graphic, here.canvas, here.group, here.clip});
    if (graphics > 1)
      for (Component* component : at.object.Components())
        if (component->Enabled() && PartOf(*component) == Part::Graphic)
          visit({*static_cast<Graphic*>(component), here.canvas, here.group, here.clip});
    // Set after the element's own graphics were visited: a mask clips what is below it, not what
    // is beside it on its object.
    if (masks) here.clip = Intersection(here.clip, static_cast<RectTransform&>(at).Bounds());
    for (Transform* child : at.Below()) self(self, *child, here);
  };
  Ref<Transform> parent = transform.Parent();
  // Groups above this canvas still fade it, but masks above it do not clip it, as the walk begins
  // without a clip.
  show(show, transform, {*this, parent ? CanvasGroup::Of(*parent) : CanvasGroup::Sum{}, std::nullopt});
}

void Canvas::Draw(DrawList& list) {
  list.leastPixelsPerUnit = Root().ScaleFactor();  // a window grows from nothing to the canvas's own scale
  DrawStyle style;
  style.layer = SortingLayers::Number(sortingLayer);
  style.order = order;
  EachShown([&](const Shown& shown) {
    Color color = shown.graphic.color * shown.graphic.tint;
    color.a *= shown.group.alpha;
    if (color.a <= 0) return;
    style.material = shown.graphic.material.Get();
    // The style is shared by all graphics of the walk, so the clip of the one before has to be
    // cleared.
    style.clip = {};
    if (shown.clip) {
      if (shown.clip->width <= 0 || shown.clip->height <= 0) return;
      // Clips are gathered in the world but applied in pixels, so both corners go through the
      // view.
      style.clip =
          ::Rect::Around(std::array<Vector3, 2>{WorldToPixel(shown.clip->Min()), WorldToPixel(shown.clip->Max())});
    }
    shown.graphic.Draw(list, style, color);
  });
}

// Canvases come first, because layouts divide the space that these sizes give.
void Canvas::UpdateAll() {
  for (Canvas* canvas : canvases) canvas->FillScreen();
  Layout::UpdateAll();
}

namespace {
// Without a camera this draws the canvases that have no view, and layers are not asked about.
void DrawCanvases(DrawList& list, const Camera* camera) {
  for (const Ref<Canvas>& canvas : Canvas::InDrawingOrder())
    if (canvas->View().Get() == camera && (!camera || camera->layers.Has(canvas->object.Layer()))) canvas->Draw(list);
}

// Setting these constants is what registers both hooks.
const bool canvasesUpdate = Loop::Hook(Loop::Phase::Layout, &Canvas::UpdateAll);
const bool canvasesDraw = Drawing::Hook(&DrawCanvases);
}  // namespace
