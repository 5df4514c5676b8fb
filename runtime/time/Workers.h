#pragma once
#include <array>
#include <atomic>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

// Threads that last, for what takes too long for the one that plays: to start a thread takes a good part of a frame.
// When they end, what they have not begun is left undone.
class Workers {
 public:
  enum class Urgency { Now, Soon, Sometime };

  class Task {
   public:
    virtual ~Task() = default;
    // Whatever it has written may be read from then on.
    bool IsDone() const { return state == State::Done; }

   private:
    friend class Workers;
    virtual void Work() = 0;
    enum class State { Waiting, Begun, Done };
    std::atomic<State> state = State::Waiting;
  };

  explicit Workers(size_t count);
  ~Workers();
  // A task may be added again, with more urgency.
  void Add(const std::shared_ptr<Task>& task, Urgency urgency = Urgency::Now);
  // False when the time is over before the task.
  bool WaitFor(const Task& task, std::chrono::steady_clock::time_point end);
  // At once, by the thread that asks, unless another has begun: then it waits.
  void Finish(Task& task);

 private:
  void Run(std::stop_token stop, Urgency least);
  std::shared_ptr<Task> Next(Urgency least);
  bool Do(Task& task);

  std::mutex lock;
  std::condition_variable_any added, finished;
  std::array<std::deque<std::shared_ptr<Task>>, 3> waiting;  // by urgency
  std::vector<std::jthread> threads;                         // the last, for they use the others
};
