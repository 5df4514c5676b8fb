#pragma once
#include "game/ui/framework/currency/ACurrencyPanel.h"

// The counter of the endless mode's tickets. It fills up as the next one comes, and a tap offers more.
class UITicketIndicator : public ACurrencyPanel {
 public:
  Ref<Image> progress;
  FIELDS(UITicketIndicator, ACurrencyPanel, progress)

  void CheckModeLock();
  void RefreshTicketCount(int currentCount);
  void TicketTimerTickHandler(int fullGenerationTimeLeft);
  void OnTicketUsed(int usedCount);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  void InternalOnButtonClickedHandler(ClickedEventArgs& args) override;
  std::string FormatCurrencyAmount(float amount) const override;

 private:
  Tween progresbarFiller;
};
