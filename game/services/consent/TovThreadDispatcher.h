#pragma once
#include <future>

#include "runtime/object/Component.h"

namespace TovPlug {
// Runs in its next frame, and in their order, what any thread has queued.
class TovThreadDispatcher : public Component {
  FIELDS(TovThreadDispatcher, Component)

 public:
  static TovThreadDispatcher& Instance();  // throws when there is none
  static bool Exists() { return static_cast<bool>(instance); }

  static void Enqueue(std::function<void()> action);
  static void Enqueue(Routine routine);
  // True once the action has run, or what it threw.
  static std::future<bool> EnqueueAsync(std::function<void()> action);

  void OnCreated() override;
  void OnFrame() override;

 private:
  static inline Ref<TovThreadDispatcher> instance;
};
}  // namespace TovPlug
