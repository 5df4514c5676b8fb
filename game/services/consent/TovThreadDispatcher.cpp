/*
 * Moves work from any thread into the frame of a component that outlives its scene. Enqueue adds
 * to one locked queue and needs no instance, so work may be queued before the dispatcher exists;
 * OnFrame then runs it.
 */
#include "game/services/consent/TovThreadDispatcher.h"

#include <mutex>

#include "runtime/object/Scene.h"

namespace TovPlug {
namespace {
std::recursive_mutex queueLock;  // what runs may queue more
std::deque<std::function<void()>> executionQueue;
}  // namespace

TovThreadDispatcher& TovThreadDispatcher::Instance() {
  if (!instance) throw std::runtime_error("TovThreadDispatcher instance does not exist.");
  return *instance;
}

void TovThreadDispatcher::OnCreated() {
  if (instance) return;
  instance = this;
  Scenes::Keep(object);
}

void TovThreadDispatcher::Enqueue(std::function<void()> action) {
  std::lock_guard guard(queueLock);
  if (action) executionQueue.push_back(std::move(action));
}

void TovThreadDispatcher::Enqueue(Routine routine) {
  // std::function needs a copyable callable, so the routine is held through a shared pointer. It
  // is moved out when started and can run once.
  Enqueue([held = std::make_shared<Routine>(std::move(routine))] { Instance().StartRoutine(std::move(*held)); });
}

std::future<bool> TovThreadDispatcher::EnqueueAsync(std::function<void()> action) {
  // The packaged task catches what the action throws and hands it to the future, so it does not
  // escape into OnFrame. Waiting for that future on the dispatcher's own thread would block the
  // frame that has to fulfil it.
  auto task = std::make_shared<std::packaged_task<bool()>>([action] {
    action();
    return true;
  });
  std::future<bool> result = task->get_future();
  Enqueue([task] { (*task)(); });
  return result;
}

void TovThreadDispatcher::OnFrame() {
  std::lock_guard guard(queueLock);
  // Runs until the queue is empty, so what an action queues here still runs in this frame.
  while (!executionQueue.empty()) {
    // Taken out before it runs, so an action that throws is not repeated.
    std::function<void()> action = std::move(executionQueue.front());
    executionQueue.pop_front();
    action();
  }
}

}  // namespace TovPlug
