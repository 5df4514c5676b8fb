#pragma once
#include "game/core/caching/ResourcesPath.h"

// What a cached path of any kind can do.
class IDisposablePath {
 public:
  virtual ~IDisposablePath();
  virtual void Dispose() const = 0;
};

// Keeps what it has loaded until it is disposed.
template <class T>
class CachedResourcesPath : public ResourcesPath<T>, public IDisposablePath {
 public:
  using ResourcesPath<T>::ResourcesPath;

  Ref<T> LoadFromResources() const override {
    if (!cache) cache = ResourcesPath<T>::LoadFromResources();
    return cache;
  }
  void Dispose() const override { cache = nullptr; }

 private:
  mutable Ref<T> cache;
};

namespace CachedResourcesPathExtensions {
// From now on the path is disposed whenever a scene change is asked for, for as long as it exists.
void SubscribeToAutoDispose(const IDisposablePath& path);

template <class Path>
void SubscribeToAutoDispose(const std::vector<Path>& paths) {
  for (const Path& path : paths) SubscribeToAutoDispose(path);
}
}  // namespace CachedResourcesPathExtensions
