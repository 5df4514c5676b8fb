#pragma once
#include "game/ui/framework/windows/WindowData.h"
#include "runtime/content/Asset.h"

// What content says of all windows together. One that isn't listed has the values above.
class WindowsDataHolder : public Asset {
 public:
  std::vector<WindowData> windows;
  FIELDS(WindowsDataHolder, Asset, windows)

  static WindowData Of(const std::string& resourcePath);
};
