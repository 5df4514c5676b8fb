#pragma once
#include "game/ui/framework/windows/WindowData.h"
#include "runtime/content/Asset.h"

// What content says of all windows together.
class WindowsDataHolder : public Asset {
 public:
  static constexpr const char* RESOURCES_PATH = "Data/WindowManager/WindowsDataHolder";

  std::vector<WindowData> windows;
  FIELDS(WindowsDataHolder, Asset, windows)

  static WindowsDataHolder& Instance();

  // A window that isn't listed has priority 0 and no tags, and lets none open over it.
  WindowData operator[](const std::string& resourcePath) const;
  void SetWindowData(const WindowData& data);
};
