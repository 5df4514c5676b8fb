#pragma once
#include "game/monetisation/currencyshop/blocks/DonationPanelContentBlock.h"

class Text;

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
