#pragma once
#include "runtime/object/Ref.h"

// The same object as another of its classes or interfaces; empty when it is none of that kind.
template <class To, class From>
Ref<To> RefAs(Ref<From> object) {
  return dynamic_cast<To*>(object.Get());
}
