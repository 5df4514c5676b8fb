#pragma once
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/QueuedWindowHandler.h"
#include "game/ui/framework/windows/manager/SortedQueue.h"

namespace UIWindowManager {

// The windows that wait in one scene, or for one: by the priority number that each had when it came.
class WindowsQueue {
 public:
  using Entry = QueuedWindowHandler;
  using Predicate = std::function<bool(const Entry&)>;

  void Enqueue(const Entry& entry) { entries.Enqueue(entry.Handler().DataCopy().Priority, entry); }
  void Enqueue(const std::vector<Entry>& several);
  void Enqueue(const WindowsQueue& other) { Enqueue(other.Handlers()); }
  template <class T>
  void Enquque(const TWindowHandler<T>& windowHandler, WindowInitializator<T> initializator,
               std::function<bool()> validator, bool keepInqueueUntilShown) {
    auto show = [=] { WindowManager::CreateWindowImmediate(windowHandler, initializator); };
    Enqueue(Entry(windowHandler, show, std::move(validator), keepInqueueUntilShown));
  }
  // Of those that share a tag, only the ones of the largest number stay; that may cost the new one its place.
  void EnqueueByTags(const Entry& entry);

  // Neither of an empty queue.
  Entry Dequeue() { return entries.Dequeue().second; }
  const Entry& Peek() const { return entries.begin()->second; }

  int Count() const { return entries.Count(); }
  bool Any() const { return Count() > 0; }
  bool Any(const Predicate& predicate) const { return std::ranges::any_of(entries.Values(), predicate); }
  std::vector<Entry> Handlers() const { return {entries.Values().begin(), entries.Values().end()}; }
  // With each number and entry; an action that answers ends the walk by false.
  template <class Action>
  void ForEach(Action action) const {
    for (const auto& [priority, entry] : entries) {
      if constexpr (std::is_void_v<decltype(action(priority, entry))>)
        action(priority, entry);
      else if (!action(priority, entry))
        return;
    }
  }

  // Each says how many went.
  int RemoveAll(const Predicate& predicate);
  int RemoveAll(const std::vector<int>& keys);
  void Clear() { entries.Clear(); }

 private:
  SortedQueue<Entry> entries;
};

}  // namespace UIWindowManager
