/*
 * In each frame ranks the active items by how they lie to the view and reports the best one's
 * index when it changes. ScrollToItem starts a half-second tween that brings an item just into
 * view, and a drag kills that tween. Items are measured in the viewport's own coordinates.
 */
#include "game/ui/framework/layout/ControllableScroll.h"

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/ScrollView.h"

namespace {
// Items in view come first, then those nearer to the middle.
std::pair<bool, float> RankInView(const Rect& item, const Rect& view) {
  float slack = view.width / 20, middle = view.Center().x;
  bool isOutside = item.x < view.x - slack || item.Max().x > view.Max().x + slack;
  // An item across the middle gets 0, others the gap to their nearer edge: middle 50 and an item
  // from 60 to 80 give 10.
  return {isOutside, std::max({0.0f, item.x - middle, middle - item.Max().x})};
}

float ShiftIntoView(const Rect& item, const Rect& view) {
  if (item.Max().x > view.Max().x) return view.Max().x - item.Max().x;
  return std::max(0.0f, view.x - item.x);
}
}  // namespace

void ControllableScroll::OnCreated() { Canvas::UpdateAll(); }

void ControllableScroll::SetClosestToCenter(int index) {
  if (std::exchange(closestToCenter, index) != index) ActiveItemIntexChanged(index);
}

void ControllableScroll::ScrollToItem(const Transform& item) {
  ScrollToItem(item.Parent().Get() == scroll->content.Get() ? item.SiblingIndex() : -1);
}

void ControllableScroll::ScrollToItem(int blockIndex) {
  RectTransform& content = *scroll->content;
  if (content.ChildCount() == 0) return;
  // An item from elsewhere arrives as -1 and is clamped to the first child.
  Rect item = SeenFromView(*content.Child(std::clamp(blockIndex, 0, content.ChildCount() - 1)));
  Rect view = Viewport().Area();
  float width = SeenFromView(content).width, from = scroll->Position().x;
  // The position runs from 0 to 1 over the hidden width: view 100, content 300 and an item 50 past
  // the right edge give -50 / -200 = 0.25.
  float way = Approximately(view.width, width) ? 1 : ShiftIntoView(item, view) / (view.width - width);

  tween.Kill();
  scroll->SetVelocity({});
  tween = TweenValue(from, from + way, 0.5f, [this](float x) { scroll->SetPosition({x, scroll->Position().y}); });
  tween.Clock(Clock::Real).Owner(this).OnEnd([this, blockIndex] { SetClosestToCenter(blockIndex); });
}

void ControllableScroll::OnFrame() {
  std::vector<Ref<Transform>> items = scroll->content->Children();
  std::erase_if(items, [](const Ref<Transform>& item) { return !item->object.ActiveSelf(); });
  auto rank = [&, view = Viewport().Area()](const Ref<Transform>& item) {
    return RankInView(SeenFromView(*item), view);
  };
  // The index counts inactive siblings too, like the one ScrollToItem takes.
  if (!items.empty()) SetClosestToCenter(std::ranges::min(items, {}, rank)->SiblingIndex());
}

RectTransform& ControllableScroll::Viewport() const {
  return scroll->viewport ? *scroll->viewport : RectTransform::Of(scroll->transform);
}

// The interface of a right-handed player's fight is turned round, so right is not where the world's x grows.
Rect ControllableScroll::SeenFromView(Transform& item) const {
  std::array<Vector3, 4> corners = RectTransform::Of(item).Corners();
  for (Vector3& corner : corners) corner = Viewport().ToLocal(corner);
  return Rect::Around(corners);
}
