/*
 * Shows a countdown as hours, minutes and seconds, with a line of text that depends on whether
 * time is left. Show asks the module for the current value, and while the block is enabled each
 * timer tick brings a new one. Both go through ShowTimeLeft, so the clock and the description
 * change together.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/currencyshop/blocks/DonationPanelContentBlock.h"
#include "runtime/calendar/TimeSpan.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

// Tickets for the endless mode, and the time until they are full by themselves.
class DonationPanelTicketContentBlock : public DonationPanelContentBlock {
 public:
  Ref<Text> description, timeLeftText;
  FIELDS(DonationPanelTicketContentBlock, DonationPanelContentBlock, description, timeLeftText)

  void Show() override;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void ShowTimeLeft(int seconds);
};

void DonationPanelTicketContentBlock::OnEnabled() {
  EndlessAccessModule::onTicketTimerTick.Add(this, &Self::ShowTimeLeft);
}

void DonationPanelTicketContentBlock::OnDisabled() {
  EndlessAccessModule::onTicketTimerTick.Remove(this, &Self::ShowTimeLeft);
}

void DonationPanelTicketContentBlock::Show() {
  DonationPanelContentBlock::Show();
  ShowTimeLeft(EndlessAccessModule::RequestTimerTimeLeft());
}

void DonationPanelTicketContentBlock::ShowTimeLeft(int seconds) {
  // A negative count is treated as zero; 3725 seconds read 01:02:05.
  TimeSpan left = TimeSpan::FromSeconds(std::max(seconds, 0));
  timeLeftText->text = Format("{0:00}:{1:00}:{2:00}", left.Hours(), left.Minutes(), left.Seconds());
  // At zero the clock is hidden and only the description remains.
  timeLeftText->object.SetActive(seconds > 0);
  description->text = LocalizationManager::GetTextByKey(seconds > 0 ? "TicketRechargeLeft" : "TicketRechargeEnd");
}
