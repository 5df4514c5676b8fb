#pragma once
#include "runtime/object/Component.h"

class MapIslandData;

namespace MainMap {
// Least form: there is no download to show at the end of a strip.
class UnderConstructionEpisode : public Component {
  FIELDS(UnderConstructionEpisode, Component)

 public:
  void ActivateLoadObject(Ref<MapIslandData>) {}
};
}  // namespace MainMap
