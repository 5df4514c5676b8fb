#pragma once
#include "runtime/object/Component.h"

namespace Logic::Global::GameEvents {
// Least form: marks the place of a present on the event's map.
class PresentBoxOnMap : public Component {
  FIELDS(PresentBoxOnMap, Component)
};
}  // namespace Logic::Global::GameEvents
