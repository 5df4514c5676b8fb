#pragma once
#include "runtime/content/Asset.h"
#include "runtime/object/SceneObject.h"

// What comes and goes behind the fight in one season, and how many seconds pass before each.
class BackgroundInteractiveData : public Asset {
 public:
  static constexpr const char* PathBeforeSeason = "Data/BackgroundInteractive/BackgroundInteractive";

  std::vector<Ref<SceneObject>> interactive;
  float minDelayShowFirstObject = 5, maxDelayShowFirstObject = 10;
  float minDelayShowNextObject = 5, maxDelayShowNextObject = 10;
  FIELDS(BackgroundInteractiveData, Asset, interactive, minDelayShowFirstObject, maxDelayShowFirstObject,
         minDelayShowNextObject, maxDelayShowNextObject)
};
