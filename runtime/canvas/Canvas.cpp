#include "runtime/canvas/Canvas.h"

#include "runtime/canvas/Graphic.h"
#include "runtime/canvas/Layout.h"
#include "runtime/canvas/RectMask.h"
#include "runtime/input/Screen.h"

namespace {
std::vector<Canvas*> canvases;  // those that are enabled

std::optional<Rect> Intersection(const std::optional<Rect>& outer, const Rect& inner) {
  if (!outer) return inner;
  Vector2 low{std::max(outer->x, inner.x), std::max(outer->y, inner.y)};
  Vector2 high{std::min(outer->Max().x, inner.Max().x), std::min(outer->Max().y, inner.Max().y)};
  return Rect::Between(low, {std::max(low.x, high.x), std::max(low.y, high.y)});
}
}  // namespace

Canvas::Canvas() : rect(RectTransform::Of(transform)) {}

void Canvas::OnCreated() { FillScreen(); }
void Canvas::OnEnabled() {
  canvases.push_back(this);
  FillScreen();
}
void Canvas::OnDisabled() { std::erase(canvases, this); }

Ref<Canvas> Canvas::Of(const Component& element) { return element.GetAbove<Canvas>(); }

Canvas& Canvas::Root() {
  Canvas* top = this;
  for (Transform* at = transform.Parent().Get(); at; at = at->Parent().Get())
    if (Ref<Canvas> canvas = at->Get<Canvas>()) top = canvas.Get();
  return *top;
}

float Canvas::ScaleFactor() const {
  if (scaleFactor > 0) return scaleFactor;
  return std::min(static_cast<float>(Screen::width) / referenceResolution.x, static_cast<float>(Screen::height) / referenceResolution.y);
}

void Canvas::SetScaleFactor(float factor) {
  scaleFactor = factor;
  FillScreen();
}

void Canvas::FillScreen() {
  if (mode == CanvasMode::World || !IsRoot()) return;
  Vector2 pixels{static_cast<float>(Screen::width), static_cast<float>(Screen::height)};
  float factor = ScaleFactor();
  Vector3 scale{factor, factor, factor};
  if (rect.Size() == pixels / factor && rect.Position() == Vector3(pixels / 2) && rect.LocalScale() == scale) return;
  rect.SetAnchors({}, {});
  rect.SetPivot({0.5f, 0.5f});
  rect.SetSize(pixels / factor);
  rect.SetPosition(pixels / 2);
  rect.SetLocalScale(scale);
}

Vector3 Canvas::PixelToWorld(Vector2 pixel) { return pixel; }
Vector2 Canvas::WorldToPixel(Vector3 place) { return place; }

bool Canvas::IsShown() const {
  for (const Transform* at = transform.Parent().Get(); at; at = at->Parent().Get())
    if (Ref<Canvas> above = at->Get<Canvas>(); above && !above->Enabled()) return false;
  return true;
}

std::vector<Ref<Canvas>> Canvas::InDrawingOrder() {
  std::vector<Ref<Canvas>> sorted;
  for (Canvas* canvas : canvases)
    if (canvas->SortsForItself() && canvas->IsShown()) sorted.push_back(canvas);
  std::stable_sort(sorted.begin(), sorted.end(), [](const Ref<Canvas>& a, const Ref<Canvas>& b) { return a->order < b->order; });
  return sorted;
}

void Canvas::EachShown(const std::function<void(const Shown&)>& visit) {
  struct Above {
    Canvas& canvas;
    CanvasGroup::Sum group;
    std::optional<::Rect> clip;
  };
  auto show = [&](auto& self, Transform& at, Above above) -> void {
    if (!at.object.ActiveSelf()) return;
    Graphic* graphic = nullptr;
    Canvas* canvas = nullptr;
    bool masks = false;
    for (Component* component : at.object.Components()) {
      const Type& type = component->GetType();
      if (type.Is(Canvas::StaticType())) canvas = static_cast<Canvas*>(component);
      else if (!component->Enabled()) continue;
      else if (type.Is(Graphic::StaticType())) graphic = static_cast<Graphic*>(component);
      else if (type.Is(CanvasGroup::StaticType())) above.group = static_cast<CanvasGroup*>(component)->AddTo(above.group);
      else if (type.Is(RectMask::StaticType())) masks = true;
    }
    if (canvas && canvas != this && (!canvas->Enabled() || canvas->overridesSorting)) return;
    Above here{canvas ? *canvas : above.canvas, above.group, above.clip};
    if (graphic) visit({*graphic, here.canvas, here.group, here.clip});
    if (masks) here.clip = Intersection(here.clip, static_cast<RectTransform&>(at).Bounds());
    for (int i = 0; i < at.ChildCount(); i++) self(self, *at.Child(i), here);
  };
  Ref<Transform> parent = transform.Parent();
  show(show, transform, {*this, parent ? CanvasGroup::Of(*parent) : CanvasGroup::Sum{}, std::nullopt});
}

void Canvas::UpdateAll() {
  for (Canvas* canvas : canvases) canvas->FillScreen();
  Layout::UpdateAll();
}
