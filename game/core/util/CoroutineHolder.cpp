/*
 * Makes each of the two shared hosts at the first call, and a new one whenever its reference is
 * found empty.
 */
#include "game/core/util/CoroutineHolder.h"

#include "game/core/extensions/ComponentsExtensions.h"
#include "runtime/object/Scene.h"

namespace {
Ref<CoroutineHolder> persistent, oneScene;

Ref<CoroutineHolder> Make() { return SceneObject::Create("CoroutineHolder").Add<CoroutineHolder>(); }
}  // namespace

Ref<CoroutineHolder> CoroutineHolder::Persistant() {
  if (!persistent) {
    persistent = Make();
    // Without this the object would go with the scene it was made in.
    Scenes::Keep(persistent->object);
  }
  return persistent;
}

Ref<CoroutineHolder> CoroutineHolder::OneScene() {
  if (!oneScene) oneScene = Make();
  return oneScene;
}

::PreFixedUpdater& CoroutineHolder::PreFixedUpdater() { return GetOrAddComponent<::PreFixedUpdater>(object); }
