#pragma once
#include "runtime/bundles/Bundle.h"

// Nothing without the bundle, or when that lacks it.
template <class T>
Ref<T> AssetOfBundle(const Bundle* bundle, const std::string& name) {
  return bundle ? bundle->LoadAsset<T>(name) : nullptr;
}
