/*
 * Checks the order in which a single worker takes tasks, and that the calling thread can do a
 * waiting task itself. In both tests a first task blocks the worker, so that the others stay
 * queued until it is let go.
 */
#include "runtime/time/Workers.h"

#include <semaphore>

namespace {
using namespace std::chrono_literals;

struct Job : Workers::Task {
  explicit Job(std::function<void()> job) : job(std::move(job)) {}
  void Work() override { job(); }
  std::function<void()> job;
};
std::shared_ptr<Job> Make(std::function<void()> job) { return std::make_shared<Job>(std::move(job)); }

TEST(Workers, DoWhatIsUrgentFirstAndEachTaskOnce) {
  std::binary_semaphore begun(0), goOn(0);
  std::string done;
  auto first = Make([&] { begun.release(), goOn.acquire(); });
  auto later = Make([&] { done += 'l'; }), soon = Make([&] { done += 's'; }), now = Make([&] { done += 'n'; });
  Workers workers(1);
  workers.Add(first);
  // Only when the worker is inside the first task is it certain that later ones will queue.
  begun.acquire();
  workers.Add(later, Workers::Urgency::Sometime);
  workers.Add(soon, Workers::Urgency::Soon);
  workers.Add(now, Workers::Urgency::Now);
  // Adding a queued task again raises its urgency but doesn't run it twice, hence one "s", behind
  // the "n".
  workers.Add(soon, Workers::Urgency::Now);
  EXPECT_FALSE(workers.WaitFor(*later, std::chrono::steady_clock::now() + 1ms));
  goOn.release();
  EXPECT_TRUE(workers.WaitFor(*later, std::chrono::steady_clock::time_point::max()));
  EXPECT_EQ(done, "nsl");
}

TEST(Workers, LeaveATaskToWhoeverNeedsItAtOnce) {
  std::binary_semaphore begun(0), goOn(0);
  auto first = Make([&] { begun.release(), goOn.acquire(); });
  std::thread::id by;
  auto needed = Make([&] { by = std::this_thread::get_id(); });
  Workers workers(1);
  workers.Add(first);
  begun.acquire();
  workers.Add(needed);
  // The worker is still blocked, so merely waiting here would never end.
  workers.Finish(*needed);
  EXPECT_EQ(by, std::this_thread::get_id());
  goOn.release();
}
}  // namespace
