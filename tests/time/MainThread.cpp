/*
 * Posts calls from another thread and checks that they run in order on the thread that runs the
 * loop, in its next frame.
 */
#include "runtime/time/MainThread.h"

#include <gtest/gtest.h>

#include <thread>

#include "runtime/Log.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"

namespace {
TEST(MainThread, GetsTheAnswersOfOtherThreadsInTheNextFrame) {
  ExpectError("no answer");
  std::vector<int> answers;
  std::thread::id answeredOn;
  std::thread([&] {
    for (int i = 0; i < 3; i++) MainThread::Run([&, i] { answers.push_back(i); });
    MainThread::Run([] { throw std::runtime_error("no answer"); });
    MainThread::Run([&] {
      answeredOn = std::this_thread::get_id();
      // Posted while the frame's calls are being run, this one has to wait for the frame after.
      MainThread::Run([&] { answers.push_back(3); });
    });
  }).join();
  EXPECT_TRUE(answers.empty());

  int errors = Log::errorCount;
  Loop::Frame(1 / 60.0f);
  EXPECT_EQ(answers, (std::vector<int>{0, 1, 2}));
  EXPECT_EQ(answeredOn, std::this_thread::get_id());
  // The exception costs one logged error, and the call behind it still runs.
  EXPECT_EQ(Log::errorCount, errors + 1);
  Loop::Frame(1 / 60.0f);
  EXPECT_EQ(answers.size(), 4u);
}
}  // namespace
