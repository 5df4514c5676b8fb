#pragma once
#include "runtime/object/Component.h"

namespace UIWindowManager {

// How the orders of one kind of element are read and written. Most kinds have a single order, and no highest to write.
struct SortingOrderAccessors {
  int (*getMin)(Component&);
  void (*setMin)(Component&, int);
  int (*getMax)(Component&) = getMin;
  void (*setMax)(Component&, int) = [](Component&, int) {};
};

// One element of a block, with the orders that the block has given it. Those still count once it is destroyed.
class CachedTarget {
 public:
  CachedTarget(Component& target, const SortingOrderAccessors& orders)
      : target(target), orders(&orders), initialMin(MinOrder()), initialMax(MaxOrder()) {}

  bool Exists() const { return static_cast<bool>(target); }
  bool Is(const Component& element) const { return target.Get() == &element; }
  int CachedMin() const { return initialMin + shift; }
  int CachedMax() const { return initialMax + shift; }
  void AddSortingOrder(int additionalSortingOrder) {
    if (!target) return;
    shift += additionalSortingOrder;
    Write(CachedMin(), CachedMax());
  }

  // These go to the element itself, and leave what is cached alone.
  int MinOrder() const { return orders->getMin(*target); }
  int MaxOrder() const { return orders->getMax(*target); }
  void SetMinOrder(int layer) const { Write(layer, layer + MaxOrder() - MinOrder()); }
  void Restore() const { Write(initialMin, initialMax); }

 private:
  void Write(int min, int max) const {
    orders->setMax(*target, max);
    orders->setMin(*target, min);
  }

  Ref<Component> target;
  const SortingOrderAccessors* orders;
  int initialMin, initialMax;
  int shift = 0;
};

}  // namespace UIWindowManager
