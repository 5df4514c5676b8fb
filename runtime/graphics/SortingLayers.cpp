/*
 * Reads the layer names once and turns a name into its place in the drawing order. An unreadable
 * file leaves the list empty, and then every name counts as layer 0.
 */
#include "runtime/graphics/SortingLayers.h"

#include <nlohmann/json.hpp>
#include <unordered_map>

#include "runtime/Log.h"
#include "runtime/content/Reader.h"

const std::vector<std::string>& SortingLayers::Names() {
  static const std::vector<std::string> names = [] {
    std::vector<std::string> read;
    Guarded("SortingLayers.json", [&] {
      read = ContentReader::Parse(Content::Folder() / "SortingLayers.json").get<std::vector<std::string>>();
    });
    return read;
  }();
  return names;
}

int SortingLayers::Number(const std::string& name) {
  // Every renderer asks in every frame.
  static const std::unordered_map<std::string, int> numbers = [] {
    std::unordered_map<std::string, int> all;
    // A repeated name keeps its first number and uses up none: A, B, A, C become 0, 1 and 2 for C.
    for (const std::string& each : Names()) all.emplace(each, static_cast<int>(all.size()));
    return all;
  }();
  if (auto found = numbers.find(name); found != numbers.end()) return found->second;
  SortingLayerNames().Check(name);
  return 0;
}

Vocabulary& SortingLayerNames() {
  static Vocabulary layers("sorting layer", [] { return SortingLayers::Names(); });
  return layers;
}
