#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/Component.h"

// Least form: it has nothing to show yet, and closes as soon as it has opened.
class DonationPanel : public Component {
  FIELDS(DonationPanel, Component)

 public:
  static inline Ref<DonationPanel> instance;

  void InitializePanel() {}
  void DisableAtStart() {}
  void ShowDonationPanel(const std::string&, std::function<void()> openCallback, std::function<void()> closeCallback) {
    if (openCallback) openCallback();
    if (closeCallback) closeCallback();
  }
  void ShowDonationPanelItemPreview(PurchaseType, std::function<void()> callback) {
    ShowDonationPanel("Special", {}, callback);
  }
  void CloseDonationPanel() {}
  bool IsPanelEnabled() const { return false; }
  void RewardVideoCallback(bool) {}
};
