#pragma once
#include "game/devtools/authoring/TrackPart.h"

namespace QuickTerrain2D {
class QuickTerrain;
}

namespace TankMode {

// A road of pieces, laid end to end.
class Track : public Component {
 public:
  Ref<QuickTerrain2D::QuickTerrain> terrain;
  FIELDS(Track, Component, terrain)

  Ref<QuickTerrain2D::QuickTerrain> Terrain() const { return terrain; }
  void RestuckParts() {
    for (const Ref<TrackPart>& part : GetAllBelow<TrackPart>()) part->StuckWithPrevious();
  }
  OPERATIONS(Component, RestuckParts)
};

}  // namespace TankMode
