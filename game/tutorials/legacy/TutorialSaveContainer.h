#pragma once
#include "runtime/object/Fields.h"

// The tutorial windows that are done, as a saved game keeps them.
struct TutorialSaveContainer {
  std::vector<int> state;  // one for each key
  std::vector<std::string> key;
  int owlFlyCounter = 0;
  RECORD(state, key, owlFlyCounter)
};
