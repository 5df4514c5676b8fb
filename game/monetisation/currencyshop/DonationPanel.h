#pragma once
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/currency/ACurrencyPanel.h"

enum class PurchaseType : int;
class Canvas;
class ComplexContentFitter;
class ControllableScroll;
class DonationPanelContentBlock;
class UITabControl;

// The currency shop: a strip of blocks that scrolls sideways, under a tab for each.
class DonationPanel : public Component, public GamePurchaseManager::IRewardedCallback {
 public:
  static inline Ref<DonationPanel> instance;  // the one that is open

  Ref<Canvas> donateCanvas;
  Ref<Button> exitButton;
  Ref<UITabControl> tabControl;
  std::vector<Ref<DonationPanelContentBlock>> contentBlocks;  // as the tabs stand: jewels first, then gold
  Ref<ControllableScroll> scroll;
  Ref<ComplexContentFitter> fitter;
  FIELDS(DonationPanel, Component, donateCanvas, exitButton, tabControl, contentBlocks, scroll, fitter)

  Event<> Opened, Closed;

  void InitializePanel();  // once, before it first opens
  void DisableAtStart() { SetPanelState(false, true); }

  // On the block of that id, or on the first.
  void ShowDonationPanel(const std::string& panelType, std::function<void()> openCallback = {},
                         std::function<void()> closeCallback = {});
  void ShowDonationPanelItemPreview(PurchaseType type, std::function<void()> callback = {});
  void CloseDonationPanel();
  bool IsPanelEnabled() const;
  void OnTabButtonClicked(int tabIndex);

  void AdRewarded() override;
  void RewardVideoCallback(bool /*result*/) {}

  void OnDestroyed() override;

 private:
  void SetPanelState(bool state, bool targetObject);
  void ShowBlocks();
  void LeadToTab(Ref<ACurrencyPanel> counter, int tabIndex);
  int IndexOfBlock(const std::string& id) const;

  bool firstEnablePassed = false;
  std::function<void()> closeCallback;
};
