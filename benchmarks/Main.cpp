#include <benchmark/benchmark.h>

#include <cstdio>
#include <vector>

namespace {
// A line a figure, the median of several runs unless it asks for one. A benchmark names its bound in the counter
// "most": milliseconds for one round, or whatever it counts itself as "figure".
class BoundReporter : public benchmark::BenchmarkReporter {
 public:
  bool ReportContext(const Context&) override { return true; }
  void ReportRuns(const std::vector<Run>& runs) override {
    for (const Run& run : runs) {
      if (run.aggregate_name != "median" && run.repetitions > 1 && !run.error_occurred) continue;
      auto own = run.counters.find("figure");
      auto bound = run.counters.find("most");
      double figure = own == run.counters.end() ? run.real_accumulated_time * 1000 / static_cast<double>(run.iterations)
                                                : own->second.value;
      double most = bound == run.counters.end() ? 0 : bound->second.value;
      bool good = !run.error_occurred && figure <= most;
      std::printf("%-8s %-44s %9.4f%s, at most %g\n", good ? "ok" : "TOO SLOW", run.run_name.function_name.c_str(),
                  figure, own == run.counters.end() ? " ms" : "", most);
      if (run.error_occurred) std::printf("         %s\n", run.error_message.c_str());
      allGood = allGood && good;
    }
  }
  bool allGood = true;
};
}  // namespace

int main(int count, char** arguments) {
  std::vector<char*> all(arguments, arguments + count);
  char repetitions[] = "--benchmark_repetitions=5";
  all.insert(all.begin() + 1, repetitions);
  count++;
  benchmark::Initialize(&count, all.data());
  BoundReporter reporter;
  benchmark::RunSpecifiedBenchmarks(&reporter);
  return reporter.allGood ? 0 : 1;
}
