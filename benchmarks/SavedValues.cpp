#include <benchmark/benchmark.h>

#include "runtime/storage/Saved.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
void SavedValueWrittenThrough(benchmark::State& state) {
  TemporaryFolder folder;
  Saved::Open(folder.path);
  std::vector<std::string> keys;
  for (int i = 0; i < 1000; i++) keys.push_back("Some.Saved.Key" + std::to_string(i));
  int value = 0;
  for (auto _ : state) {
    value++;
    Saved::SetInt(keys[static_cast<size_t>(value) % keys.size()], value);
    Saved::Flush();
  }
  Saved::Open("");
  state.counters["most"] = 0.1;
}
BENCHMARK(SavedValueWrittenThrough)->Iterations(1000);
}  // namespace
