#pragma once
#include <benchmark/benchmark.h>

#include <filesystem>
#include <functional>
#include <optional>
#include <type_traits>
#include <vector>

#include "tools/source/player/Road.h"

// The whole game from a fresh save, without display. It keeps much in static places, so each run is a process of its
// own. No benchmark plays any of it beside them: the threads that it starts would be missing in later runs.
namespace NewGame {

// Processor time of the game's thread, so that a busy machine counts little, without the graphics driver's part.
using Milliseconds = double;
Milliseconds Now();

// To the main menu, past the terms and the first level, which would wait for a newcomer.
void Start();
Milliseconds PlayFrame();
std::vector<Milliseconds> PlayUntil(const std::function<bool()>& isOver);
std::vector<Milliseconds> PlaySeconds(int seconds);

// Any level, open on the map or not. Then its scene loads, and the player's machine arrives.
void AskForLevel(AutoPlay::Road road, int number);
bool HasPlayerArrived();

// In a folder of saved values that is there already, it is a later launch.
bool RunApart(const std::function<void()>& play, void* result, size_t size, const std::filesystem::path& folder);

// Nothing when the game did not play to its end.
template <class Result>
std::optional<Result> Measure(const std::function<Result()>& play, const std::filesystem::path& folder = {}) {
  static_assert(std::is_trivially_copyable_v<Result>);
  Result result{};
  if (!RunApart([&] { result = play(); }, &result, sizeof result, folder)) return std::nullopt;
  return result;
}

void Report(benchmark::State& state, std::optional<double> figure, double most);

}  // namespace NewGame
