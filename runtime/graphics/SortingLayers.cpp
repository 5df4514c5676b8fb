#include "runtime/graphics/SortingLayers.h"

#include <nlohmann/json.hpp>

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
  const std::vector<std::string>& names = Names();
  auto found = std::find(names.begin(), names.end(), name);
  if (found != names.end()) return static_cast<int>(found - names.begin());
  SortingLayerNames().Check(name);
  return 0;
}

Vocabulary& SortingLayerNames() {
  static Vocabulary layers("sorting layer", [] { return SortingLayers::Names(); });
  return layers;
}
