#pragma once
#include "runtime/object/Fields.h"

// How a window behaves towards others that want to open.
struct WindowData {
  INNER_ENUM(OtherWindowsInteractions, None, AllowOthersShowOverlayed)

  std::string resourcePath;  // the window's template
  int priority = 0;          // in a queue the smallest comes first
  OtherWindowsInteractions otherWindowsInteractions = OtherWindowsInteractions::None;
  RECORD(resourcePath, priority, otherWindowsInteractions)

  bool AllowOthersShowOverlayed() const {
    return otherWindowsInteractions == OtherWindowsInteractions::AllowOthersShowOverlayed;
  }
};
