/*
 * Adds and removes waiting windows by tag, by predicate or by key.
 */
#include "game/ui/framework/windows/manager/WindowsQueue.h"

namespace UIWindowManager {

void WindowsQueue::Enqueue(const std::vector<Entry>& several) {
  for (const Entry& entry : several) Enqueue(entry);
}

void WindowsQueue::EnqueueByTags(const Entry& entry) {
  // Needs both a higher priority and a matching tag. At equal priority neither outranks the other,
  // and both wait.
  auto outranks = [](const Entry& one, const Entry& other) {
    WindowData own = one.Handler().DataCopy(), others = other.Handler().DataCopy();
    return own.Priority > others.Priority && own.HasTag(others.Tags);
  };
  // Checked before anything is removed, so a refused entry pushes nobody out.
  if (Any([&](const Entry& waiting) { return outranks(waiting, entry); })) return;
  RemoveAll([&](const Entry& waiting) { return outranks(entry, waiting); });
  Enqueue(entry);
}

int WindowsQueue::RemoveAll(const Predicate& predicate) {
  return entries.RemoveAll([&](const auto& pair) { return predicate(pair.second); });
}

int WindowsQueue::RemoveAll(const std::vector<int>& keys) {
  // Takes out every entry under a listed key, even several that share it.
  return entries.RemoveAll([&](const auto& pair) { return std::ranges::count(keys, pair.first) > 0; });
}

}  // namespace UIWindowManager
