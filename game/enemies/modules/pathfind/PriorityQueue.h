#pragma once
#include <algorithm>
#include <stdexcept>
#include <vector>

namespace Logic::Pathfind {

// Gives the item of the lowest priority first; among equals, the one that came first.
template <class T>
class PriorityQueue {
 public:
  int Count() const { return static_cast<int>(elements.size()); }
  void Enqueue(T item, float priority) { elements.emplace_back(std::move(item), priority); }

  T Dequeue() {
    if (elements.empty()) throw std::out_of_range("The queue is empty");
    auto best = std::ranges::min_element(elements, {}, &std::pair<T, float>::second);
    T item = std::move(best->first);
    elements.erase(best);
    return item;
  }

 private:
  std::vector<std::pair<T, float>> elements;
};

}  // namespace Logic::Pathfind
