#pragma once
#include "runtime/object/Component.h"

// Least form: there are no bonus levels to tell of.
class MainMapBonusMarker : public Component {
  FIELDS(MainMapBonusMarker, Component)

 public:
  void CheckStateMarker() {}
};
