#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class DonationPanel;
namespace UIWindowManager::Adapters::Animations::Implementation {
class InstantHide;
}

namespace UICanvas::Window {

// The window around the currency shop. The shop's scene keeps one for good, and opens its panel itself.
class UIDonationPanel : public AAutoOpenWindow {
 public:
  using InstantHide = UIWindowManager::Adapters::Animations::Implementation::InstantHide;

  Ref<DonationPanel> panel;
  Ref<Image> backImage;  // may be missing
  std::string initialPanelType = "Gold";
  FIELDS(UIDonationPanel, AAutoOpenWindow, panel, backImage, initialPanelType)

  void Initialize(const std::string& panelType) { initialPanelType = panelType; }
  // For a level's display, which hides its canvas and gets it back when the shop closes.
  void OnDonationPanelOpen(Ref<SceneObject> opener);
  void OnButtonDonationPanelClose();
  void Show() { ManualActivation(); }
  void Hide() { HideWindow(true); }
  void SetBackFade();

  InstantHide& HideAnimation();
  bool DoNotDestroyOnClose() const { return doNotDestroyOnClose; }
  void SetDoNotDestroyOnClose(bool stays);

  Ref<Image> Background() const override;
  void OnButtonClickCloseWindow() override { OnButtonDonationPanelClose(); }

  void OnCreated() override;
  void OnStart() override;
  void OnDestroyed() override;

 protected:
  void InternalBack() override { OnButtonDonationPanelClose(); }

 private:
  void OnShopOpening();
  Routine GiveWay();
  void OnShopClosed();
  void OnPanelClosed();
  void RestoreOpener();

  Ref<SceneObject> mainPanel;
  bool isBannerShownWas = false, doNotDestroyOnClose = false;
};

}  // namespace UICanvas::Window
