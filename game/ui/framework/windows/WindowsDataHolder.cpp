#include "game/ui/framework/windows/WindowsDataHolder.h"

#include "runtime/content/Content.h"

WindowsDataHolder& WindowsDataHolder::Instance() { return *Content::Load<WindowsDataHolder>(RESOURCES_PATH); }

WindowData WindowsDataHolder::operator[](const std::string& resourcePath) const {
  auto found = std::ranges::find(windows, resourcePath, &WindowData::ResourcePath);
  return found != windows.end() ? *found : WindowData{resourcePath};
}

void WindowsDataHolder::SetWindowData(const WindowData& data) {
  auto found = std::ranges::find(windows, data.ResourcePath, &WindowData::ResourcePath);
  if (found != windows.end())
    *found = data;
  else
    windows.push_back(data);
}
