#pragma once
#include "runtime/object/Type.h"

// What UIBase tells the windows and displays that its buttons lead to. They derive from it, so it knows only this.

class IDialogWindow {
 public:
  virtual ~IDialogWindow() = default;
  virtual void SetDialogInfo(const std::string& title, const std::string& description, std::function<void()> accept,
                             std::function<void()> discard) = 0;
};
INTERFACE(IDialogWindow)

class IGoToShopWindow {
 public:
  virtual ~IGoToShopWindow() = default;
  virtual void SetupWindow(std::function<void()> agree, std::function<void()> discard) = 0;
};
INTERFACE(IGoToShopWindow)

class IPauseWindow {
 public:
  enum class Buttons { Back, Play, Restart };

  virtual ~IPauseWindow() = default;
  virtual void SetButtonActive(Buttons button, bool status) = 0;
};
INTERFACE(IPauseWindow)

// A map comes only with the next scene, and reads this then.
struct MapArrival {
  static inline bool forceShowBonusWindow = false;  // the player comes back from a bonus level
};
