#include "runtime/time/Workers.h"

#include "runtime/Log.h"
#include "runtime/time/MainThread.h"

// Of several, the first is always free for what can't wait. What has time is done by two at most: each needs room for
// what it works on.
Workers::Workers(size_t count) {
  for (size_t i = 0; i < count; i++) {
    Urgency least = i + 2 < count ? Urgency::Soon : Urgency::Sometime;
    if (i == 0 && count > 1) least = Urgency::Now;
    threads.emplace_back([this, least](std::stop_token stop) { Run(stop, least); });
  }
}

Workers::~Workers() {
  for (std::jthread& thread : threads) thread.request_stop();
}

void Workers::Add(const std::shared_ptr<Task>& task, Urgency urgency) {
  bool isFirst;
  {
    std::lock_guard guard(lock);
    isFirst = waiting[static_cast<size_t>(urgency)].empty();
    waiting[static_cast<size_t>(urgency)].push_back(task);
  }
  // One alone could be the thread that leaves it to the others.
  if (urgency != Urgency::Now) return added.notify_all();
  // To wake a thread takes longer than to add a task. So the first to wake finds those that came meanwhile, and wakes
  // the next.
  if (isFirst) added.notify_one();
}

std::shared_ptr<Workers::Task> Workers::Next(Urgency least) {
  for (size_t i = 0; i <= static_cast<size_t>(least); i++) {
    if (waiting[i].empty()) continue;
    std::shared_ptr<Task> next = std::move(waiting[i].front());
    waiting[i].pop_front();
    return next;
  }
  return nullptr;
}

void Workers::Run(std::stop_token stop, Urgency least) {
  std::unique_lock guard(lock);
  std::shared_ptr<Task> next;
  while (added.wait(guard, stop, [&] { return (next = Next(least)) != nullptr; }) && !stop.stop_requested()) {
    bool leavesMore = !waiting[static_cast<size_t>(Urgency::Now)].empty();
    guard.unlock();
    if (leavesMore) added.notify_one();
    Do(*next);
    next = nullptr;
    guard.lock();
  }
}

bool Workers::Do(Task& task) {
  auto waits = Task::State::Waiting;
  if (!task.state.compare_exchange_strong(waits, Task::State::Begun)) return false;
  try {
    task.Work();
  } catch (const std::exception& exception) {
    MainThread::Run([problem = std::string(exception.what())] { Log::Error(problem); });
  }
  {
    std::lock_guard guard(lock);
    task.state = Task::State::Done;
  }
  finished.notify_all();
  return true;
}

bool Workers::WaitFor(const Task& task, std::chrono::steady_clock::time_point end) {
  if (task.IsDone()) return true;
  std::unique_lock guard(lock);
  return finished.wait_until(guard, end, [&] { return task.IsDone(); });
}

void Workers::Finish(Task& task) {
  if (Do(task) || task.IsDone()) return;
  std::unique_lock guard(lock);
  finished.wait(guard, [&] { return task.IsDone(); });
}
