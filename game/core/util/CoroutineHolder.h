#pragma once
#include "game/core/util/PreFixedUpdater.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

// Runs the routines of whoever is no component itself: InvokeDelayed(CoroutineHolder::OneScene(), 2, ...)
class CoroutineHolder : public Component {
 public:
  FIELDS(CoroutineHolder, Component)

  static Ref<CoroutineHolder> Persistant();  // for the whole run
  static Ref<CoroutineHolder> OneScene();    // until the present scene ends

  Event<> Destroying;

  ::PreFixedUpdater& PreFixedUpdater();

  void OnDestroyed() override { Destroying(); }
};
