#pragma once
#include "runtime/content/Asset.h"
#include "runtime/time/Gradient.h"

// The glow of the sun from day to night, for each season.
class GradientsData : public Asset {
 public:
  static constexpr const char* PackagedAt = "Data/GradientsData/GradientsData";

  Gradient summerSunGlowColor, autumnSunGlowColor, winterSunGlowColor, springSunGlowColor, desertSunGlowColor;
  FIELDS(GradientsData, Asset, summerSunGlowColor, autumnSunGlowColor, winterSunGlowColor, springSunGlowColor,
         desertSunGlowColor)
};
