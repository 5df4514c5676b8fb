#pragma once
#include <algorithm>
#include <climits>
#include <iterator>
#include <ranges>
#include <stdexcept>
#include <vector>

#include "runtime/math/Random.h"

// Questions to any container, and draws from it. What gives several elements gives them as a new list.

template <class Sequence>
using ElementOf = std::iter_value_t<Sequence>;

template <class Sequence, class Item>
bool Contains(const Sequence& sequence, const Item& item) {
  return std::find(std::begin(sequence), std::end(sequence), item) != std::end(sequence);
}

// Gives the item back by its own class, which the list may not know.
template <class List, class Item>
Item AddAndGet(List& list, Item item) {
  list.push_back(item);
  return item;
}

// False when it is there already.
template <class List>
bool AddUnique(List& list, const typename List::value_type& value) {
  if (Contains(list, value)) return false;
  list.push_back(value);
  return true;
}

// How many were new.
template <class List>
int AddUnique(List& list, const std::vector<typename List::value_type>& values) {
  int added = 0;
  for (const auto& value : values) added += AddUnique(list, value);
  return added;
}

template <class List, class Predicate>
int RemoveAll(List& list, Predicate predicate) {
  auto kept = std::remove_if(list.begin(), list.end(), predicate);
  int removed = static_cast<int>(std::distance(kept, list.end()));
  list.erase(kept, list.end());
  return removed;
}

template <class Sequence, class Action>
void ForEach(Sequence&& sequence, Action action) {
  std::for_each(std::begin(sequence), std::end(sequence), action);
}

// Calls the action on each element just before a loop over the result gets it, and not before.
template <class Sequence, class Action>
auto ForEachDelayed(Sequence& sequence, Action action) {
  return std::views::transform(
      sequence, [action](auto& element) -> auto& {
        action(element);
        return element;
      });
}

template <class Sequence, class Predicate>
std::vector<ElementOf<Sequence>> Where(const Sequence& sequence, Predicate predicate) {
  std::vector<ElementOf<Sequence>> passed;
  std::copy_if(std::begin(sequence), std::end(sequence), std::back_inserter(passed), predicate);
  return passed;
}

// Without the references that are empty.
template <class Sequence>
std::vector<ElementOf<Sequence>> NotNull(const Sequence& references) {
  return Where(references, [](const auto& reference) { return static_cast<bool>(reference); });
}

// The first one of each key.
template <class Sequence, class Selector>
std::vector<ElementOf<Sequence>> DistinctBy(const Sequence& source, Selector keySelector) {
  std::vector<std::decay_t<std::invoke_result_t<Selector, const ElementOf<Sequence>&>>> seen;
  return Where(source, [&](const auto& element) { return AddUnique(seen, keySelector(element)); });
}

// Exactly so many, from the end backwards, filled up with empty values.
template <class Sequence>
std::vector<ElementOf<Sequence>> TakeLastOrDefault(const Sequence& source, int count) {
  std::vector<ElementOf<Sequence>> last(std::rbegin(source), std::rend(source));
  last.resize(static_cast<size_t>(std::max(count, 0)));
  return last;
}

enum class SortLikeException { MissingFirst, MissingLast };

// In the order in which what the selector gives stands in another list; equals keep their order.
template <class Sequence, class Like, class Selector>
std::vector<ElementOf<Sequence>> SortLike(const Sequence& collection, const Like& like, Selector selector,
                                          SortLikeException exception) {
  auto rank = [&](const auto& element) -> long {
    auto found = std::find(std::begin(like), std::end(like), selector(element));
    if (found == std::end(like) && exception == SortLikeException::MissingFirst) return -1;
    return std::distance(std::begin(like), found);
  };
  std::vector<ElementOf<Sequence>> sorted(std::begin(collection), std::end(collection));
  std::stable_sort(sorted.begin(), sorted.end(), [&](const auto& a, const auto& b) { return rank(a) < rank(b); });
  return sorted;
}

template <class Sequence, class Selector>
int MaxOrDefault(const Sequence& sequence, Selector selector, int defaultValue = 0) {
  int largest = INT_MIN;
  for (const auto& element : sequence) largest = std::max<int>(largest, selector(element));
  return std::empty(sequence) ? defaultValue : largest;
}

template <class Sequence, class Selector>
int MinOrDefault(const Sequence& sequence, Selector selector, int defaultValue = 0) {
  return -MaxOrDefault(
      sequence, [&](const auto& element) { return -selector(element); }, -defaultValue);
}

// 0 for an empty one.
template <class Sequence>
int RandomIndex(const Sequence& sequence, Random& random = Random::Shared()) {
  return random.Range(0, static_cast<int>(std::size(sequence)));
}

namespace detail {
template <class Sequence>
auto PlaceIn(Sequence& sequence, int index) {
  if (std::empty(sequence)) throw std::out_of_range("the collection is empty");
  return std::next(std::begin(sequence), index);
}

template <class List>
ElementOf<List> PopAt(List& list, int index) {
  auto place = PlaceIn(list, index);
  ElementOf<List> element = std::move(*place);
  list.erase(place);
  return element;
}
}  // namespace detail

// These four throw when there is nothing to take.
template <class Sequence>
ElementOf<Sequence> RandomElement(const Sequence& sequence, Random& random = Random::Shared()) {
  return *detail::PlaceIn(sequence, RandomIndex(sequence, random));
}
template <class List>
ElementOf<List> PopFirst(List& list) {
  return detail::PopAt(list, 0);
}
template <class List>
ElementOf<List> PopLast(List& list) {
  return detail::PopAt(list, static_cast<int>(list.size()) - 1);
}
template <class List>
ElementOf<List> PopRandom(List& list) {
  return detail::PopAt(list, RandomIndex(list));
}

template <class Sequence>
ElementOf<Sequence> RandomOrDefault(const Sequence& sequence) {
  return std::empty(sequence) ? ElementOf<Sequence>{} : RandomElement(sequence);
}
template <class List>
ElementOf<List> PopFirstOrDefault(List& list) {
  return list.empty() ? ElementOf<List>{} : PopFirst(list);
}
template <class List>
ElementOf<List> PopLastOrDefault(List& list) {
  return list.empty() ? ElementOf<List>{} : PopLast(list);
}
template <class List>
ElementOf<List> PopRandomOrDefault(List& list) {
  return list.empty() ? ElementOf<List>{} : PopRandom(list);
}

// Not the library's own, whose draws differ from one platform to the next.
template <class List>
void Shuffle(List& list, Random& random = Random::Shared()) {
  for (int left = static_cast<int>(std::size(list)); left > 1; left--)
    std::iter_swap(std::begin(list) + random.Range(0, left), std::begin(list) + (left - 1));
}

namespace DictionaryExtensions {
// Its pairs in another order, by a source of chance of its own.
template <class Dictionary>
auto Shuffle(const Dictionary& source) {
  std::vector<std::pair<typename Dictionary::key_type, typename Dictionary::mapped_type>> pairs(source.begin(),
                                                                                                source.end());
  Random own(static_cast<uint64_t>(Random::Shared().Range(0, INT_MAX)));
  ::Shuffle(pairs, own);
  return pairs;
}
}  // namespace DictionaryExtensions

// Goes round and round through its elements: while (loop.MoveNext()) Use(loop.Current());
template <class T>
class LoopEnumerator {
 public:
  LoopEnumerator() = default;
  explicit LoopEnumerator(std::vector<T> elements) : elements(std::move(elements)) {}

  // False only when there are none.
  bool MoveNext() {
    if (elements.empty()) return false;
    current = (current + 1) % static_cast<int>(elements.size());
    return true;
  }
  const T& Current() const { return elements.at(static_cast<size_t>(current)); }
  void Reset() { current = -1; }

 private:
  std::vector<T> elements;
  int current = -1;
};

template <class Sequence>
LoopEnumerator<ElementOf<Sequence>> AsLoopCollection(const Sequence& sequence) {
  return LoopEnumerator(std::vector<ElementOf<Sequence>>(std::begin(sequence), std::end(sequence)));
}
