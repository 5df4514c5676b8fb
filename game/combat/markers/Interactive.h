#pragma once
#include "runtime/object/Component.h"

// Marks a prop of the background that answers a touch, and says in which light it may appear.
class Interactive : public Component {
 public:
  bool ShowInDayMode = true;
  bool ShowInDarkMode = true;
  bool ShowInDarkModeWithMarker = false;
  FIELDS(Interactive, Component, ShowInDayMode, ShowInDarkMode, ShowInDarkModeWithMarker)
};
