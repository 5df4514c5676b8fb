/*
 * Turns a band number and a side into a stretch in the world that enemies can aim at. GetZone sums
 * up band widths to local edges, scales them by the tank's width and places them around an origin,
 * which is the parent part or the left edge of the screen.
 */
#include "game/modes/tank/enemies/TankModeTargetZones.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/object/Search.h"

Ref<TankModeTankFacade> TankModeTargetZones::Tank() {
  // Looked up on first need and then kept; while none is found, each call searches again.
  if (!tankFacade) tankFacade = GetAbove<TankModeTankFacade>();
  return tankFacade;
}

float TankModeTargetZones::BaseWidth() { return Tank() ? Tank()->Size().x : baseWidth; }

void TankModeTargetZones::OverrideZonesParams(TargetType type, std::vector<RangedFloat> rangedFloats) {
  targetType = type;
  zoneRange = std::move(rangedFloats);
}

Vector2 TankModeTargetZones::EdgesOf(const std::vector<RangedFloat>& ranges, ZoneType zoneId, bool isLeft) {
  float inner = 0, outer = 0;
  // Bands lie end to end, so each starts where the one before it stops. With minValue -1 and -2,
  // the second band on the left gives {-3, -1}. The list needs an entry for each band up to
  // zoneId, or at() throws.
  for (size_t band = 0; band <= static_cast<size_t>(zoneId); band++) {
    inner = outer;
    outer += isLeft ? ranges.at(band).minValue : ranges.at(band).maxValue;
  }
  return {outer, inner};
}

TankModeTargetZones::Zone TankModeTargetZones::GetZone(ZoneType zoneId, bool isLeft, float zoneScaler) {
  auto isEmpty = [](Vector2 edges) { return edges.SquaredLength() < 1e-10f; };
  Vector2 edges = GetSideZoneLocalBounds(zoneId, isLeft, zoneScaler);
  // The scaler belongs to the side that was asked for, so the band borrowed from the other side
  // keeps its full size.
  if (isEmpty(edges)) edges = GetSideZoneLocalBounds(zoneId, !isLeft, 1);
  if (isEmpty(edges)) Dev::Logger::LogError("A target zone is empty on both sides", object);
  return ZoneAt(Origin() + Vector2{0, zoneYOffset}, edges, BaseWidth());
}

Vector2 TankModeTargetZones::Origin() const {
  if (!parentPart) return {};
  Vector2 origin = parentPart->transform.Position();
  // Only x moves to the edge of the screen; the height remains that of the part.
  if (targetType == TargetType::LeftScreenBound) origin.x = InfoGameplayController::instance->HorizontalExtendLeft();
  return origin;
}
