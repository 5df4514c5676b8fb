#pragma once
#include "game/core/values/RangedFloat.h"
#include "runtime/object/Component.h"

enum class ZoneType : int;
class TankModeTankFacade;
class WeaponPart;

// The three bands on both sides of the tank that enemies aim at: red is the nearest, then come yellow and green.
class TankModeTargetZones : public Component {
 public:
  using ZoneType = ::ZoneType;
  INNER_ENUM(ZoneSide, Both = 0, Left = 1, Right = 2)
  INNER_ENUM(TargetType, PlayerTank = 0, LeftScreenBound = 1)

  // A level stretch. Its left bound is the outer one, on either side.
  struct Zone {
    Vector2 leftBound, rightBound;

    Vector2 RandomPoint() const { return {Random::Shared().Range(leftBound.x, rightBound.x), leftBound.y}; }
  };

  struct ZoneScalers {
    float groundUnits = 0.65f;  // or they would shoot at their own wheels
    RECORD(groundUnits)
  };

  Ref<WeaponPart> parentPart;  // the origin
  float baseWidth = 12;        // without a tank
  // For each band, how wide it is to the left and to the right, in widths of the tank.
  std::vector<RangedFloat> zoneRange;
  float zoneYOffset = -3.5f;
  ZoneScalers frontZoneScalers;
  TargetType targetType = TargetType::PlayerTank;
  FIELDS(TankModeTargetZones, Component, parentPart, baseWidth, zoneRange, zoneYOffset, frontZoneScalers, targetType)

  Ref<TankModeTankFacade> Tank();
  float BaseWidth();
  const ZoneScalers& FrontZoneScalers() const { return frontZoneScalers; }
  void OverrideZonesParams(TargetType type, std::vector<RangedFloat> rangedFloats);

  // The outer and the inner edge, in widths from the origin.
  Vector2 GetSideZoneLocalBounds(ZoneType zoneId, bool isLeft, float zoneScaler) const {
    return EdgesOf(zoneRange, zoneId, isLeft) * zoneScaler;
  }
  // A band that this side lacks is taken from the other.
  Zone GetZone(ZoneType zoneId, bool isLeft, float zoneScaler);

  static Vector2 EdgesOf(const std::vector<RangedFloat>& ranges, ZoneType zoneId, bool isLeft);
  static Zone ZoneAt(Vector2 origin, Vector2 edges, float width) {
    return {{origin.x + edges.x * width, origin.y}, {origin.x + edges.y * width, origin.y}};
  }

 private:
  Vector2 Origin() const;

  Ref<TankModeTankFacade> tankFacade;
};
