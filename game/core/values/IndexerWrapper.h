#pragma once
#include <vector>

#include "runtime/object/Ref.h"

class IHasUIDGetter {
 public:
  virtual ~IHasUIDGetter() = default;
  virtual int Uid() const = 0;
};

class IHasSlotGetter {
 public:
  virtual ~IHasSlotGetter() = default;
  virtual int SlotId() const = 0;
};

// Reads somebody's list of references or pointers by a key in place of the position. The list must outlive it.
template <class T, auto key>
class IndexerWrapper {
 public:
  explicit IndexerWrapper(const std::vector<T>& elements) : elements(&elements) {}

  // The first that has this key, or an empty one.
  T operator[](int wanted) const {
    for (const T& element : *elements)
      if (element && ((*element).*key)() == wanted) return element;
    return T{};
  }
  int Count() const { return static_cast<int>(elements->size()); }
  const std::vector<T>& GetAll() const { return *elements; }

 private:
  const std::vector<T>* elements;
};

template <class T>
using IndexerWrapperByUID = IndexerWrapper<T, &IHasUIDGetter::Uid>;
template <class T>
using IndexerWrapperBySlot = IndexerWrapper<T, &IHasSlotGetter::SlotId>;

template <class T>
IndexerWrapperByUID<T> ByUid(const std::vector<T>& elements) {
  return IndexerWrapperByUID<T>(elements);
}
