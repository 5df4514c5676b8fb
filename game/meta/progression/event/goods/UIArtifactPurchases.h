#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class UIPriceButton;

namespace Logic::Global::GameEvents {
class ArtifactModel;

// The offers of artifacts. The event is over, so their buttons stay grey.
class UIArtifactPurchases : public AAutoOpenWindow {
 public:
  std::vector<Ref<UIPriceButton>> buyButtons;  // in the order of the offers
  FIELDS(UIArtifactPurchases, AAutoOpenWindow, buyButtons)

  static void ShowWindowAnalytics(const std::string& source);
  void OnButtonClickPackInfo(int buttonNum);
  void OnBuyButtonClick(const ArtifactModel& model, const Transform& origin);
  OPERATIONS(AAutoOpenWindow, OnButtonClickPackInfo)

  void OnCreated() override;

 private:
  Routine KeepButtonsDisabled();

  std::vector<Ref<ArtifactModel>> artifacts;
};
}  // namespace Logic::Global::GameEvents
