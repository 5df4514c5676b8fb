#pragma once
namespace UIWindowManager::Windows {

// A window that shows itself when it starts, unless it is told to wait.
class IAutoOpenedWindow {
 public:
  virtual ~IAutoOpenedWindow() = default;
  // It opens even while the scene changes.
  virtual bool AllowFadeWhenLoading() = 0;
  virtual void SetAllowFadeWhenLoading(bool allow) = 0;
  // It stays unseen until ManualActivation.
  virtual bool AllowManualActivation() = 0;
  virtual void SetAllowManualActivation(bool allow) = 0;
  virtual void ManualActivation() = 0;
  virtual void SetAutoActivationState(bool state) = 0;  // true makes it wait
};

}  // namespace UIWindowManager::Windows

using UIWindowManager::Windows::IAutoOpenedWindow;
