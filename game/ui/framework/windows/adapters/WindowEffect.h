#pragma once
#include "game/core/pools/IPoolable.h"
#include "game/ui/framework/windows/sorting/ISortingOrderRange.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"

namespace UIWindowManager::Adapters {

// Keeps an effect just above its window; without one, above whatever is topmost.
class WindowEffect : public Component, public IPoolable, public ISortingOrderRange {
 public:
  FIELDS(WindowEffect, Component)

  void SetParent(Ref<ISortingOrderRange> newParent);

  WindowSortingOrderSetter& SortingOrder() override;
  SceneObject& RootObject() const override { return object; }

  void InitOnGotFromPool() override { Got(); }
  void DisposeOnReturnedToPool() override;

  void OnCreated() override { SortingOrder(); }
  void OnEnabled() override { UpdateSorting(); }
  void OnDisabled() override;
  void OnDestroyed() override { SortingOrder().Dispose(); }

 private:
  void UpdateSorting();

  Ref<ISortingOrderRange> parent;
  std::optional<WindowSortingOrderSetter> orderSetter;
};

}  // namespace UIWindowManager::Adapters
