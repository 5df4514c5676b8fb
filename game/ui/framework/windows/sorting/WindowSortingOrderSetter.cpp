/*
 * Collects the canvases, renderers, sorting groups, masks and nested window groups under a root
 * into one list, and moves them through the sorting orders as a block. An entry remembers the
 * orders it came with plus the shift since, and the block's bounds are computed from those
 * remembered values. UpdateSortingOrder changes the shift; Compress and Restore write to the
 * elements alone, so a later UpdateSortingOrder starts again from the remembered orders. After
 * AddInnerRenderers the bounds are stale until RecalculateCurrentOrders or UpdateSortingOrder
 * runs.
 */
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"

#include "game/ui/framework/windows/adapters/CanvasCache.h"
#include "game/ui/framework/windows/sorting/WindowSortingGroup.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/renderers/SortingGroup.h"
#include "runtime/graphics/renderers/SpriteMask.h"

namespace UIWindowManager {

namespace {
using Adapters::CanvasCache;

// The casts are unchecked, so a table has to be paired with elements of its own type. CachedTarget
// keeps a pointer to the table, which must therefore outlive it.
template <class T>
constexpr SortingOrderAccessors orderField{[](Component& it) { return static_cast<T&>(it).order; },
                                           [](Component& it, int order) { static_cast<T&>(it).order = order; }};
constexpr SortingOrderAccessors cacheOrders{
    [](Component& it) { return static_cast<CanvasCache&>(it).SortingOrder(); },
    [](Component& it, int order) { static_cast<CanvasCache&>(it).SetSortingOrder(order); }};
// A mask covers a span: after is its lower end and order its upper, and both move by the same
// amount.
constexpr SortingOrderAccessors maskOrders{[](Component& it) { return static_cast<SpriteMask&>(it).after; },
                                           [](Component& it, int order) { static_cast<SpriteMask&>(it).after = order; },
                                           orderField<SpriteMask>.getMin, orderField<SpriteMask>.setMin};
// Reading a nested group's orders builds its setter if it has none yet. The maximum is not
// written, because moving the lower end carries the whole group.
constexpr SortingOrderAccessors nestedGroupOrders{
    [](Component& it) { return static_cast<WindowSortingGroup&>(it).SortingOrder().LowerSortingOrder(); },
    [](Component& it, int order) { static_cast<WindowSortingGroup&>(it).SortingOrder().UpdateSortingOrder(order); },
    [](Component& it) { return static_cast<WindowSortingGroup&>(it).SortingOrder().UpperSortingOrder(); }};

// One that masks all orders does so wherever its block is, and would stretch that over all of them.
bool HasOwnRange(const SpriteMask& mask) { return mask.after > INT16_MIN && mask.order < INT16_MAX; }
}  // namespace

WindowSortingOrderSetter::WindowSortingOrderSetter(SceneObject& root) : root(root) {
  if (Ref<Canvas> canvas = root.Get<Canvas>()) sources.emplace_back(*canvas, orderField<Canvas>);
  AddInnerRenderers(root);
  RecalculateCurrentOrders();
}

void WindowSortingOrderSetter::AddInnerRenderers(SceneObject& top) {
  if (!root) return;
  for (const Ref<CanvasCache>& cache : top.GetAllBelow<CanvasCache>(Inactive::Include))
    if (cache->OverrideSorting() && BelongsToRoot(*cache)) sources.emplace_back(*cache, cacheOrders);
  for (const Ref<Renderer>& renderer : top.GetAllBelow<Renderer>(Inactive::Include))
    if (!renderer->GetType().Is(SpriteMask::StaticType()) && BelongsToRoot(*renderer))
      sources.emplace_back(*renderer, orderField<Renderer>);
  for (const Ref<SortingGroup>& unit : top.GetAllBelow<SortingGroup>(Inactive::Include))
    if (BelongsToRoot(*unit)) sources.emplace_back(*unit, orderField<SortingGroup>);
  for (const Ref<SpriteMask>& mask : top.GetAllBelow<SpriteMask>(Inactive::Include))
    if (HasOwnRange(*mask) && BelongsToRoot(*mask)) sources.emplace_back(*mask, maskOrders);
  for (const Ref<WindowSortingGroup>& group : top.GetAllBelow<WindowSortingGroup>(Inactive::Include)) {
    // The search also returns the root's own group, and listing it would make the setter ask
    // itself for its orders.
    if (&group->object == root.Get()) continue;
    // A group comes again whenever it is enabled, and where it stood before counts no more.
    std::erase_if(sources, [&](const CachedTarget& source) { return source.Is(*group); });
    sources.emplace_back(*group, nestedGroupOrders);
  }
}

// What lies in a group of its own is moved by that group.
bool WindowSortingOrderSetter::BelongsToRoot(const Component& element) const {
  Ref<WindowSortingGroup> group = element.GetAbove<WindowSortingGroup>();
  return !group || &group->object == root.Get();
}

void WindowSortingOrderSetter::RecalculateCurrentOrders() {
  lastMinSortingOrder = lastMaxSortingOrder = 0;
  if (sources.empty()) return;
  lastMinSortingOrder = std::ranges::min_element(sources, {}, &CachedTarget::CachedMin)->CachedMin();
  lastMaxSortingOrder = std::ranges::max_element(sources, {}, &CachedTarget::CachedMax)->CachedMax();
}

// With remembered orders 3 and 7, a request for 20 gives a shift of 17 and leaves 20 and 24.
void WindowSortingOrderSetter::UpdateSortingOrder(int minSortingOrder) {
  RecalculateCurrentOrders();
  int shift = minSortingOrder - lastMinSortingOrder;
  lastMinSortingOrder += shift;
  lastMaxSortingOrder += shift;
  for (CachedTarget& source : sources) source.AddSortingOrder(shift);
}

void WindowSortingOrderSetter::Compress(int minSortingOrder, int sortingOrderSpacing) {
  lastMinSortingOrder = minSortingOrder;
  std::optional<int> previous;
  int order = minSortingOrder;
  // Live orders 3, 3, 7, 12 with a start of 100 and a spacing of 10 become 100, 100, 110, 120.
  for (const CachedTarget& target : TargetsFromTheLowest()) {
    if (previous && *previous != target.MinOrder()) order += sortingOrderSpacing;
    // Read before the element is moved, since the next one is compared by the old orders.
    previous = target.MinOrder();
    target.SetMinOrder(order);
  }
}

void WindowSortingOrderSetter::Restore() {
  for (const CachedTarget& target : TargetsFromTheLowest()) target.Restore();
}

std::vector<CachedTarget> WindowSortingOrderSetter::TargetsFromTheLowest() const {
  std::vector<CachedTarget> targets = sources;
  // Has to precede the sort, which reads the orders from the elements themselves.
  std::erase_if(targets, std::not_fn(&CachedTarget::Exists));
  std::ranges::stable_sort(targets, {}, &CachedTarget::MinOrder);
  return targets;
}

void WindowSortingOrderSetter::Dispose() {
  // Without a root AddInnerRenderers returns at once, so a disposed setter stays empty.
  root = nullptr;
  sources.clear();
}

}  // namespace UIWindowManager
