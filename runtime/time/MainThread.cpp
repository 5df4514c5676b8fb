#include "runtime/time/MainThread.h"

#include <mutex>

#include "runtime/Log.h"
#include "runtime/time/Loop.h"

namespace {
struct Answers {
  std::mutex lock;
  std::vector<std::function<void()>> waiting;
};
// Never destroyed: a thread may still answer while the program ends.
Answers& All() {
  static auto* answers = new Answers();
  return *answers;
}

void RunAll() {
  std::vector<std::function<void()>> now;
  {
    std::lock_guard guard(All().lock);
    now.swap(All().waiting);
  }
  for (const std::function<void()>& answer : now) Guarded("answer of another thread", answer);
}
const bool answersHooked = Loop::Hook(Loop::Phase::Answers, &RunAll);
}  // namespace

void MainThread::Run(std::function<void()> answer) {
  std::lock_guard guard(All().lock);
  All().waiting.push_back(std::move(answer));
}
