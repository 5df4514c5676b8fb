#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/core/values/RangedFloat.h"

// Least form: holds the bands around the tank that enemies aim at; it lays none out yet.
class TankModeTargetZones : public Component {
 public:
  Ref<WeaponPart> parentPart;
  std::vector<RangedFloat> zoneRange;  // red, yellow, green; in widths of the tank
  float zoneYOffset = -3.5f;
  FIELDS(TankModeTargetZones, Component, parentPart, zoneRange, zoneYOffset)
};
