#pragma once
#include <optional>

#include "game/ui/framework/windows/WindowData.h"

class Type;

namespace UIWindowManager {
namespace Windows {
class AWindowBase;
}
template <class T>
class TWindowHandler;

// Names a window of whatever class by its template. It copies like a text, and two of one path mean the same window.
class IWindowHandler {
 public:
  IWindowHandler() = default;  // of no window
  explicit operator bool() const { return className; }
  bool operator==(const IWindowHandler& other) const { return resourcesPath == other.resourcesPath; }

  const std::string& ResourcesPath() const { return resourcesPath; }
  const Type& WindowType() const;  // the class that the template must carry
  WindowData DataCopy() const;
  TWindowHandler<Windows::AWindowBase> AsBase() const;

 protected:
  using ClassName = const std::string& (*)();
  IWindowHandler(std::string resourcesPath, ClassName className, std::optional<WindowData> data)
      : resourcesPath(std::move(resourcesPath)), className(className), data(std::move(data)) {}

 private:
  std::string resourcesPath;
  ClassName className = nullptr;
  std::optional<WindowData> data;  // in place of what the data holder says
};

// The handler of a window of class T, which only has to be declared.
template <class T>
class TWindowHandler : public IWindowHandler {
 public:
  explicit TWindowHandler(std::string resourcesPath, std::optional<WindowData> data = {})
      : IWindowHandler(std::move(resourcesPath), &TypeName<T>, std::move(data)) {}

  TWindowHandler WithOwerridedData(const WindowData& overridedData) const {
    return TWindowHandler(ResourcesPath(), overridedData);
  }
};

}  // namespace UIWindowManager

using UIWindowManager::IWindowHandler;
using UIWindowManager::TWindowHandler;
