#pragma once
#include <string>
#include <vector>

#include "runtime/object/Vocabulary.h"

// The layers in which everything is drawn, from back to front. content/SortingLayers.json names them.
class SortingLayers {
 public:
  static int Number(const std::string& name);  // one that is not there is reported, and counts as the first
  static const std::vector<std::string>& Names();
};

Vocabulary& SortingLayerNames();
using SortingLayerName = NameIn<SortingLayerNames>;
