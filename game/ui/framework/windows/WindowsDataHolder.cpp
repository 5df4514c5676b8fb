#include "game/ui/framework/windows/WindowsDataHolder.h"

#include "runtime/content/Content.h"

WindowData WindowsDataHolder::Of(const std::string& resourcePath) {
  Ref<WindowsDataHolder> holder = Content::Load<WindowsDataHolder>("Data/WindowManager/WindowsDataHolder");
  for (const WindowData& data : holder->windows)
    if (data.resourcePath == resourcePath) return data;
  return {resourcePath};
}
