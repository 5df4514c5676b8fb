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
}  // namespace

const bool MainThread::hooked = Loop::Hook(Loop::Phase::Answers, &MainThread::RunAll);

void MainThread::Run(std::function<void()> answer) {
  std::lock_guard guard(All().lock);
  All().waiting.push_back(std::move(answer));
}

void MainThread::RunAll() {
  std::vector<std::function<void()>> now;
  {
    std::lock_guard guard(All().lock);
    now.swap(All().waiting);
  }
  for (const std::function<void()>& answer : now) Guarded("answer of another thread", answer);
}
