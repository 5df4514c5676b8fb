#pragma once
#include "game/modes/endless/EndlessAccessModule.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UI::SingleMode {
// Writes on a button how many tickets a run costs.
class UITicketButton : public Component {
 public:
  Ref<Text> countText;
  FIELDS(UITicketButton, Component, countText)

  void OnCreated() override { countText->text = Format("-{0}", EndlessAccessModule::instance->TicketsPerEnter()); }
};
}  // namespace UI::SingleMode
