/*
 * Keeps items in a multimap ordered by an int key, so that iteration, Keys, Values and Dequeue all
 * follow the same order.
 */
#pragma once
#include <map>
#include <ranges>

// The smallest key comes first; of equal ones, that which came first.
template <class T>
class SortedQueue {
 public:
  using Pair = std::pair<const int, T>;

  void Enqueue(int key, T item) { pairs.emplace(key, std::move(item)); }
  // The queue must not be empty. Extracting the node, unlike reading through an iterator, lets the
  // item be moved out together with its key.
  std::pair<int, T> Dequeue() {
    auto head = pairs.extract(pairs.begin());
    return {head.key(), std::move(head.mapped())};
  }
  // The predicate gets the whole pair, key and item; the result is the number removed.
  template <class Predicate>
  int RemoveAll(Predicate predicate) {
    return static_cast<int>(std::erase_if(pairs, predicate));
  }
  void Clear() { pairs.clear(); }

  int Count() const { return static_cast<int>(pairs.size()); }
  // A view into the queue, not a copy: it must not outlive the queue.
  auto Keys() const { return std::views::keys(pairs); }
  auto Values() const { return std::views::values(pairs); }
  auto begin() const { return pairs.begin(); }
  auto end() const { return pairs.end(); }

 private:
  std::multimap<int, T> pairs;
};
