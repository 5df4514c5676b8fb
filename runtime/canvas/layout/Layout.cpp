/*
 * Runs the active layouts in turn, first for widths and then for heights. UpdateAll takes all of
 * them and Rebuild those below one element; each asks its subclass to Arrange and writes the
 * result if it differs from the last one. WishOf is the other direction: it gathers what an
 * element's components ask for.
 */
#include "runtime/canvas/layout/Layout.h"

#include "runtime/Log.h"

Layout::Layout() : rect(RectTransform::Of(transform)) {}

std::vector<Layout*>& Layout::Active() {
  static std::vector<Layout*> active;
  return active;
}

void Layout::OnEnabled() {
  // With nothing remembered, the next update writes its placings again even if they are the same.
  for (std::vector<Placing>& each : written) each.clear();
  Active().push_back(this);
}
void Layout::OnDisabled() { std::erase(Active(), this); }

void Layout::UpdateAll() { Update(Active()); }

void Layout::Rebuild(RectTransform& top) {
  std::vector<Layout*> below;
  for (Layout* layout : Active()) {
    if (!layout->transform.IsBelow(top)) continue;
    for (std::vector<Placing>& each : layout->written) each.clear();
    below.push_back(layout);
  }
  Update(below);
}

int Layout::Turn() const {
  int depth = 1;
  for (const Transform* above = transform.Parent().Get(); above; above = above->Parent().Get()) depth++;
  // Negative depths sort first and deepest first: self-sizing layouts at depths 3 and 2 get -3 and
  // -2, then the others follow from the top down, so that a parent has set its children before
  // they divide their own space.
  return SizesItself() ? -depth : depth;
}

void Layout::Update(std::vector<Layout*> layouts) {
  std::vector<std::pair<int, Layout*>> inTurn;
  for (Layout* layout : layouts) inTurn.push_back({layout->Turn(), layout});
  std::stable_sort(inTurn.begin(), inTurn.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
  for (Axis axis : {Axis::Across, Axis::Down})
    for (auto& [turn, layout] : inTurn) Guarded("layout", [&, layout = layout] { layout->Update(axis); });
}

void Layout::Update(Axis axis) {
  std::vector<Placing> placings = Arrange(axis);
  std::vector<Placing>& before = written[static_cast<size_t>(axis)];
  // Compared with what was last written, not with where the elements are now.
  if (placings == before) return;
  before = placings;
  for (const Placing& each : placings) {
    if (each.start)
      each.element->SetFromEdge(axis, *each.start, each.length);
    else
      each.element->SetSize(axis, each.length);
  }
}

LengthWish Layout::WishOf(const RectTransform& element, Axis axis) {
  LengthWish sum;
  int priorities[3] = {-1, -1, -1};
  for (Component* component : element.object.Components()) {
    // Switched off components have no say.
    auto* part = component->Enabled() ? dynamic_cast<ILayoutElement*>(component) : nullptr;
    if (!part) continue;
    LengthWish wish = part->Wish(axis);
    int priority = part->WishPriority();
    // Each of the three numbers is decided by itself: a higher priority replaces, an equal one
    // keeps the larger. A text's best of 80 gives way to a LayoutElement's 50, but stands if that
    // one holds -1.
    auto add = [&](float& most, float wished, int& known) {
      if (wished < 0 || priority < known) return;
      most = priority > known ? wished : std::max(most, wished);
      known = priority;
    };
    add(sum.least, wish.least, priorities[0]);
    add(sum.best, wish.best, priorities[1]);
    add(sum.share, wish.share, priorities[2]);
  }
  sum.least = std::max(sum.least, 0.0f);
  // Must follow the line above, so that best is at least the final least.
  sum.best = std::max(sum.best, sum.least);
  sum.share = std::max(sum.share, 0.0f);
  return sum;
}
