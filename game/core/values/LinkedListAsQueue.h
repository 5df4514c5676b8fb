#pragma once
#include <list>
#include <stdexcept>

// A queue out of whose middle an item may leave as well.
template <class T>
class LinkedListAsQueue : public std::list<T> {
 public:
  using std::list<T>::list;

  void Enqueue(T item) { this->push_back(std::move(item)); }
  const T& Peek() const {
    if (this->empty()) throw std::out_of_range("the queue is empty");
    return this->front();
  }
  T Dequeue() {
    T first = Peek();
    this->pop_front();
    return first;
  }
};
