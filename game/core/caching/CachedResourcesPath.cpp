/*
 * Holds the paths to be disposed on a scene request in one shared set, which a path enters by
 * subscribing and leaves in its destructor.
 */
#include "game/core/caching/CachedResourcesPath.h"

#include "game/core/scenes/LoadingScreen.h"

namespace {
// Never destroyed: paths in static places may end after it would.
std::set<const IDisposablePath*>& SubscribedPaths() {
  static auto* paths = new std::set<const IDisposablePath*>;
  return *paths;
}

void DisposeSubscribedPaths(const std::string& /*sceneName*/) {
  // Dispose must not subscribe or destroy a path, as that would change the set during this walk.
  for (const IDisposablePath* path : SubscribedPaths()) path->Dispose();
}
}  // namespace

IDisposablePath::~IDisposablePath() { SubscribedPaths().erase(this); }

void CachedResourcesPathExtensions::SubscribeToAutoDispose(const IDisposablePath& path) {
  // Removed before it is added, so that many subscriptions still leave one handler.
  LoadingScreen::SceneLoadingRequested.Remove(&DisposeSubscribedPaths);
  LoadingScreen::SceneLoadingRequested.Add(&DisposeSubscribedPaths);
  SubscribedPaths().insert(&path);
}
