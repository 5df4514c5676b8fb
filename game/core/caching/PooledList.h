#pragma once
#include <deque>
#include <utility>
#include <vector>

// A list on loan. It goes back with its memory when it is released, at the latest when the loan itself ends: so also
// when a routine that holds it is stopped.
template <class T>
class PooledList {
 public:
  struct Buffer {
    int id = 0;
    std::vector<T> list;
  };
  using Pool = std::deque<Buffer>;

  PooledList(Buffer buffer, Pool& pool) : buffer(std::move(buffer)), pool(&pool) {}
  PooledList(PooledList&& other) noexcept : buffer(std::move(other.buffer)), pool(std::exchange(other.pool, nullptr)) {}
  ~PooledList() { Release(); }

  int Id() const { return buffer.id; }
  std::vector<T>& List() { return buffer.list; }

  void Release() {
    if (pool) std::exchange(pool, nullptr)->push_back(std::move(buffer));
  }

 private:
  Buffer buffer;
  Pool* pool;
};
