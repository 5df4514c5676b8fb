/*
 * Changes a list of listeners by filling a new one and swapping it in; adding also drops listeners
 * whose object is gone.
 */
#include "runtime/object/Event.h"

#include <algorithm>

EventBase::~EventBase() = default;

void EventBase::Push(Listener* added) {
  std::shared_ptr<Listener> listener(added);
  auto next = std::make_shared<List>();
  if (listeners)
    std::copy_if(listeners->begin(), listeners->end(), std::back_inserter(*next),
                 [](const auto& old) { return !old->Gone(); });
  next->push_back(std::move(listener));
  listeners = std::move(next);
}

bool EventBase::RemoveLast(const Listener& gone) {
  if (!listeners) return false;
  auto next = std::make_shared<List>(*listeners);
  auto found = std::find_if(next->rbegin(), next->rend(), [&](const auto& listener) { return listener->Equals(gone); });
  if (found == next->rend()) return false;
  (*found)->Removed();
  // The base of a reverse iterator lies one past its element, so the next one's base is the
  // element itself.
  next->erase(std::next(found).base());
  listeners = std::move(next);
  return true;
}
