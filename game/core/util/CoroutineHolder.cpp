#include "game/core/util/CoroutineHolder.h"

#include "runtime/Log.h"
#include "runtime/object/Scene.h"

namespace {
Ref<CoroutineHolder> persistent, oneScene;

Ref<CoroutineHolder> Make() { return SceneObject::Create("CoroutineHolder").Add<CoroutineHolder>(); }
}  // namespace

Ref<CoroutineHolder> CoroutineHolder::Persistant() {
  if (!persistent) {
    persistent = Make();
    Scenes::Keep(persistent->object);
  }
  return persistent;
}

Ref<CoroutineHolder> CoroutineHolder::OneScene() {
  if (!oneScene) oneScene = Make();
  return oneScene;
}

void CoroutineHolder::OnPhysicsStep() {
  for (size_t i = 0; i < actions.size(); i++) Guarded("before the physics step", std::function(actions[i]));
  actions.clear();
}
