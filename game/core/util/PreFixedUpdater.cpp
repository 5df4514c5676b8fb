/*
 * Runs the queue by index, since an action may enqueue more and move the storage.
 */
#include "game/core/util/PreFixedUpdater.h"

#include "runtime/Log.h"

void PreFixedUpdater::OnPhysicsStep() {
  for (size_t i = 0; i < actions.size(); i++)
    if (std::function<void()> action = std::move(actions[i])) Guarded("before the physics step", action);
  actions.clear();
}
