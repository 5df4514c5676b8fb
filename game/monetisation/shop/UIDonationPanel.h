#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

namespace UICanvas::Window {

// Least form: remembers on which page it is to open.
class UIDonationPanel : public AAutoOpenWindow {
 public:
  std::string initialPanelType = "Gold";
  FIELDS(UIDonationPanel, AAutoOpenWindow, initialPanelType)

  void OnDonationPanelOpen(Ref<SceneObject> opener) { mainCanvas = opener; }
  void Initialize(const std::string& panelType) { initialPanelType = panelType; }
  bool doNotDestroyOnClose = false;
  void SetDoNotDestroyOnClose(bool stays) { doNotDestroyOnClose = stays; }
};

}  // namespace UICanvas::Window
