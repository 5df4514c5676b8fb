#pragma once
#include "runtime/content/Asset.h"

// Sounds that are turned up and down together: effects, music. A record of content; what it says holds until it is
// changed.
class AudioGroup : public Asset {
 public:
  float decibels = 0;
  FIELDS(AudioGroup, Asset, decibels)

  float Factor() const { return std::pow(10.0f, decibels / 20); }
};
