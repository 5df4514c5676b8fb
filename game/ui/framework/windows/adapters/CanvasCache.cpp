#include "game/ui/framework/windows/adapters/CanvasCache.h"

#include "runtime/canvas/Canvas.h"

namespace UIWindowManager::Adapters {

void CanvasCache::Initialize() { canvas = Get<Canvas>(); }

void CanvasCache::SetOverrideSorting(bool overrides) {
  if (std::exchange(overrideSorting, overrides) != overrides) Apply();
}

void CanvasCache::SetSortingOrder(int order) {
  if (std::exchange(sortingOrder, order) != order) Apply();
}

void CanvasCache::Apply() {
  if (!canvas || !object.IsActive()) return;
  canvas->order = sortingOrder;
  const std::string& layer = RuntimeSortingLayerName.empty() ? sortingLayerName : RuntimeSortingLayerName;
  if (!layer.empty()) canvas->sortingLayer = layer;
  if (!canvas->IsRoot()) canvas->overridesSorting = overrideSorting;
}

}  // namespace UIWindowManager::Adapters
