#pragma once
#include "runtime/content/Asset.h"

// The scenes that the game begins with, as content/FirstScenes.json names them. The first leads on by itself, over as
// many others as it takes to set up what lives for the whole run; at the last the game has started.
class FirstScenes : public Asset {
 public:
  std::string first, last;
  FIELDS(FirstScenes, Asset, first, last)

  static void Enter();
  static bool AreOver();
};
