#pragma once
#include <algorithm>

#include "runtime/object/Fields.h"

// Of the windows that wait in one queue and share a tag, only those of the largest priority number stay.
// An empty tag is shared with nobody.
using WindowTag = std::string;

// How a window behaves towards others that want to open.
struct WindowData {
  INNER_ENUM(OtherWindowsInteractions, None, AllowOthersShowOverlayed)

  std::string ResourcePath;  // the window's template
  int Priority = 0;          // in a queue the smallest comes first
  OtherWindowsInteractions OtherWindowsInteraction = OtherWindowsInteractions::None;
  std::vector<WindowTag> Tags = {};
  RECORD(ResourcePath, Priority, OtherWindowsInteraction, Tags)

  bool AllowOthersShowOverlayed() const {
    return OtherWindowsInteraction == OtherWindowsInteractions::AllowOthersShowOverlayed;
  }
  bool HasTag(const std::vector<WindowTag>& anyOf) const {
    return std::ranges::any_of(anyOf,
                               [this](const WindowTag& tag) { return !tag.empty() && std::ranges::count(Tags, tag); });
  }
  WindowData MakeCopy() const { return *this; }
};
