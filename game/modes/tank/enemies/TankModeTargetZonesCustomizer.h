#pragma once
#include "game/modes/tank/enemies/TankModeTargetZones.h"
#include "runtime/object/Transform.h"

// On an enemy that brings a layout of the target zones of its own. That holds for all, until another is brought.
class TankModeTargetZonesCustomizer : public Component {
 public:
  float zoneYOffset = -3.5f;  // of the preview
  std::vector<RangedFloat> zoneRange;
  TankModeTargetZones::TargetType targetType = TankModeTargetZones::TargetType::LeftScreenBound;
  FIELDS(TankModeTargetZonesCustomizer, Component, zoneYOffset, zoneRange, targetType)

  Vector2 GetSideZoneLocalBounds(ZoneType zoneId, bool isLeft) const {
    return TankModeTargetZones::EdgesOf(zoneRange, zoneId, isLeft);
  }

  // A preview, beside the enemy itself.
  TankModeTargetZones::Zone GetZone(ZoneType zoneId, bool isLeft) const {
    Vector2 origin = Vector2(transform.Position()) + Vector2{offsetForRenderLeftBorder, zoneYOffset};
    return TankModeTargetZones::ZoneAt(origin, GetSideZoneLocalBounds(zoneId, isLeft), playerWidth);
  }

  // No band reaches over to the other side.
  void OnCreated() override {
    for (RangedFloat& range : zoneRange) range = {std::min(range.minValue, 0.0f), std::max(range.maxValue, 0.0f)};
  }

 private:
  static constexpr float playerWidth = 12, offsetForRenderLeftBorder = -20;
};
